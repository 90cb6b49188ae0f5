#pragma once
#include "core/mvc/IController.h"
#include "game/features/kits/KitsRecord.h"

class KitsGoalItem;

// The bonus bags that the server hands out one after another. A button on the HUD leads to them until the
// player has had the items of the newest bag.
class KitBonusController : public IController {
public:
    KitBonusController();

    std::vector<Ref<KitsRecord>> kits; // the newest comes last

    // ---- What the server says

    void onKitsList(const std::vector<Ref<KitsRecord>>& list);
    void onKitInfo(const Ref<KitsRecord>& kit); // the player has been given another bag
    void onKitStatus(int goalId, int status);

    void clear() override { kits.clear(); }

private:
    void showIcon(bool show);

    const Ref<KitsGoalItem> icon_;
};
