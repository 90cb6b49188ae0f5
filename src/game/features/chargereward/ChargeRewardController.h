#pragma once
#include "core/mvc/IController.h"
#include "game/features/chargereward/ChargeRewardTier.h"

#include <map>

class TopFunctionButton;

// Rewards for all that a player has paid so far, in tiers that are claimed one after another. A button on the HUD leads
// to them.
class ChargeRewardController : public IController {
public:
    ChargeRewardController();

    std::map<int, ChargeRewardTier> tiers; // all that the server has told of, by their numbers
    int pageCount = 0;                     // how many tiers there are
    int claimPage = 0;                     // the tier that is claimed next; 0 before the server has told of any

    void removeEffect(); // the button glows no more, since the player has opened the window

    // ---- What the server says

    void onTierInfo(int count, const ChargeRewardTier& tier);
    void tierClaimed(int page);
    void closeReward();

    void clear() override;

private:
    void hideIcon();

    const Ref<TopFunctionButton> icon_;
};
