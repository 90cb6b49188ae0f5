#pragma once
#include "core/ui/core/WindowPanel.h"

#include <vector>

class ScrollList;
struct PlayerGuideEntryRecord;

// The player's battle force above a list of buttons, one for each way to raise it.
class BattleForceGuideWindow : public WindowPanel {
public:
    BattleForceGuideWindow();

    void setBattleForce(int force);
    void refreshAll(const std::vector<PlayerGuideEntryRecord>& entries); // without any, the last ones stay
    Callback<void(int funcId)> entryCallback;                            // the player wants to follow an advice

private:
    const Ref<ScrollList> entries_;
    Ref<BaseTextField> force_;
};
