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

    std::map<int, ChargeRewardTier> tiers; // those that the server has told of, by their pages
    int pageCount = 0;                     // of all tiers
    int claimPage = 0;                     // the one that is claimed next; 0 before the server has told of any

    void removeEffect(); // the player has seen what glows

    // ---- What the server says

    void onTierInfo(int count, const ChargeRewardTier& tier);
    void tierClaimed(int page);
    void closeReward();

    void clear() override;

private:
    void hideIcon();

    const Ref<TopFunctionButton> icon_;
};
