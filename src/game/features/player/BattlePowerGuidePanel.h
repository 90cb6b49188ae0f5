#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/player/PlayerGuideEntryRecord.h"

#include <vector>

class BattleForceGuideWindow;

// Tells the player how strong he is, and what would make him stronger.
class BattlePowerGuidePanel : public WindowView {
public:
    BattlePowerGuidePanel();

    std::vector<PlayerGuideEntryRecord> guideList; // the server's last advice

private:
    void onShow() override;
    void showBattleForce();
    void onClick(int funcId);

    const Ref<BattleForceGuideWindow> window_;
};
