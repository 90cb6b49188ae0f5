#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/newactivity/NewActivityRecord.h"

class GridList;
class NewActivityRewardRow;
class NewActivitySection;
class ScrollList;
class SkinBitmap;

// On the left are the titles of the activities; on the right stands when the chosen activity takes place, what it is
// about, and what there is to win.
class NewActivityWindow : public WindowPanel {
public:
    NewActivityWindow();

    void updateList(const std::vector<Ref<NewActivityRecord>>& activities); // chooses the first activity
    void showActivityInfo(const NewActivityRecord& activity);
    void markClaimed(int entryId);

    Callback<void(int activityId)> tabCallback; // the player has chosen another activity
    Callback<void(int activityId, int entryId)> buttonCallback;

private:
    void showTitle(const std::string& title);
    void showEntries(const std::vector<NewActivityEntryRecord>& entries);
    void addBelow(DisplayObject& part, double x, double gap = 0);

    const Ref<GridList> tabScroll_;
    const Ref<SkinBitmap> titleBG_;
    const Ref<BaseTextField> titleTF_;
    const Ref<ScrollList> contentBox_;
    const Ref<NewActivitySection> timeItem_, describeItem_, activeTipItem_;
    const Ref<NewActivitySection> bonusContainer_; // the head above the rewards
    const Ref<Sprite> jiangliItemSp_;              // the rewards, one row below the other
    std::vector<Ref<NewActivityRewardRow>> rows_;
    int shownId_ = 0;       // the activity on the right: still the former one until the server answers
    double contentEnd_ = 0; // the lower end of what is on the right so far
};
