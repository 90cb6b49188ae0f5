#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/mission/MissionController.h"

class MissionEntryItem;
class ScrollList;
class TabBar;

// The window with the lists of normal and elite missions, and a button that leads to the levy of taxes.
class MissionMapWindow : public WindowPanel {
public:
    MissionMapWindow();

    void setMissions(const MissionController::Missions& missions);
    void updateCell(const MissionRecord& mission); // draws it again, if it is there
    void selectIndex(int index);                   // 0 the normal missions, 1 the elite ones
    void setTaxVisible(bool visible);

    Callback<void(int kind)> kindCallback; // another list has been chosen
    Callback<void()> taxCallback;

private:
    static constexpr int COLUMNS = 4;

    const Ref<TabBar> tabs_;
    const Ref<Sprite> taxLayout_ = make<Sprite>();
    const Ref<ScrollList> list_;
    std::vector<Ref<MissionEntryItem>> entries_;
};
