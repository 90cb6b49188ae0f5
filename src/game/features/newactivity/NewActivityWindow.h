#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/newactivity/NewActivityRecord.h"

class GridList;
class NewActivityRewardRow;
class NewActivitySection;
class ScrollList;
class SkinBitmap;

// The titles of the activities on the left; on the right when the chosen one takes place, what it is about, and what it
// rewards.
class NewActivityWindow : public WindowPanel {
public:
    NewActivityWindow();

    void updateList(const std::vector<Ref<NewActivityRecord>>& activities); // chooses the first
    void showActivityInfo(const NewActivityRecord& activity);
    void markClaimed(int entryId);
    void clear(); // for the next player

    Callback<void(int activityId)> tabCallback; // another one has been chosen
    Callback<void(int activityId, int entryId)> buttonCallback;

private:
    void showTitle(const std::string& title);
    void showEntries(const std::vector<NewActivityRecord::Entry>& entries);
    void addBelow(DisplayObject& part, double x, double gap = 0);

    const Ref<GridList> tabScroll_;
    const Ref<SkinBitmap> titleBG_;
    const Ref<BaseTextField> titleTF_;
    const Ref<ScrollList> contentBox_;
    const Ref<NewActivitySection> timeItem_, describeItem_, activeTipItem_;
    const Ref<NewActivitySection> bonusContainer_; // the head of the rewards
    const Ref<Sprite> jiangliItemSp_;              // and the rewards
    std::vector<Ref<NewActivityRewardRow>> rows_;
    int shownId_ = 0;       // the activity on the right, while the chosen one is still on its way
    double contentEnd_ = 0; // where the next part goes
};
