/*
 * Lists the activities on the left and lays out the details of one of them on the right. A tap on
 * a title only reports its id through tabCallback; the right side changes when the owner calls
 * showActivityInfo with the full record. That method fills the parts first and then stacks them
 * from the top, with contentEnd_ as the running lower end. Reward rows are kept in rows_ and used
 * again for the next activity, and their claims go out together with shownId_.
 */
#include "game/features/newactivity/NewActivityWindow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/newactivity/NewActivityRewardRow.h"
#include "game/features/newactivity/NewActivitySection.h"
#include "game/features/newactivity/NewActivityTabButton.h"

namespace {

constexpr double TIPS_GAP = 15;

std::string dateText(int seconds) {
    // The record has seconds and the formatter takes milliseconds. The conversion to double comes
    // before the multiplication, because 1,700,000,000 * 1000 would overflow an int.
    return StringUtil::getYearAndMonthAndDateAndHour(double(seconds) * 1000);
}

Ref<NewActivitySection> rewardHead() {
    const Ref<NewActivitySection> head = make<NewActivitySection>("newactivity_award", false);
    // Measured before the first line is added, so that the line begins right below the heading.
    double y = head->height();
    head->addLine(y);
    const Ref<SkinBitmap> ground = make<SkinBitmap>("newactivity_zhuangshi");
    ground->setWidth(NewActivitySection::WIDTH);
    // A line is 2 high, so the ground starts where the first line ends.
    ground->setPosition(-NewActivitySection::INDENT, y + 2);
    head->add(ground);
    head->addLine(ground->y() + ground->height());
    head->add(make<StyledLabel>("newactivity_tiaojianTF", "newactivity_tiaojanTF"));
    head->add(make<StyledLabel>("newactivity_awardContentTF", "newactivity_lingcontentTF"));
    head->add(make<StyledLabel>("newactivity_caozuoTF", "newactivity_caozuoTF"));
    return head;
}

} // namespace

NewActivityWindow::NewActivityWindow()
    : tabScroll_(make<GridList>(&GridList::row<NewActivityTabButton>, "newactivity_tabBar", true)),
      titleBG_(make<SkinBitmap>("newactivity_zoubg", "newactivity_titleBG")),
      titleTF_(BaseTextField::styled("newactivity_titleTF")),
      contentBox_(make<ScrollList>("newactivity_contentBox", this)),
      timeItem_(make<NewActivitySection>("newactivity_timeTF", true)),
      describeItem_(make<NewActivitySection>("newactivity_describeTF", true)),
      activeTipItem_(make<NewActivitySection>("newactivity_activeTips", true)), bonusContainer_(rewardHead()),
      jiangliItemSp_(make<Sprite>()) {
    panelId = PanelIds::NEW_ACTIVITY;
    addFrame(*this, "newactivity_leftframe");
    addFrame(*this, "newactivity_rightframe");
    tabScroll_->clickItemCallBack = {
        this, [this](GridListItem& tab) { tabCallback(static_cast<NewActivityRecord*>(tab.data())->activityId); }};
    // The cast in the callback above holds because updateList puts nothing but NewActivityRecord
    // into this list.
    add(tabScroll_);
    add(titleBG_);
    add(titleTF_);
    // The box got this window as its parent while the members were being made, before the frames
    // and the title ground were added, and would otherwise lie below them.
    contentBox_->bringToFront();
}

void NewActivityWindow::updateList(const std::vector<Ref<NewActivityRecord>>& activities) {
    // The choice and the old rows go first, so that nothing of the former list is left among the
    // new titles.
    tabScroll_->deselect();
    tabScroll_->recycleItems();
    for (const Ref<NewActivityRecord>& activity : activities)
        tabScroll_->addItem(activity, false);
    tabScroll_->reorderItems();
}

// All texts and rewards are set before the first addBelow, because stacking reads the height of
// each part and a later change would make parts overlap or leave gaps.
void NewActivityWindow::showActivityInfo(const NewActivityRecord& activity) {
    shownId_ = activity.activityId;
    timeItem_->setContent(dateText(activity.startDate) + " " + ResourceStore::getLang("newactivity_zhi") + " " +
                          dateText(activity.endDate));
    describeItem_->setContent(activity.describe);
    activeTipItem_->setContent(activity.tips);
    showTitle(activity.title);
    showEntries(activity.entryList);

    contentBox_->removeAll();
    contentEnd_ = 0;
    addBelow(*timeItem_, NewActivitySection::INDENT);
    addBelow(*describeItem_, NewActivitySection::INDENT);
    // Without rewards their head and rows are left out, and the tips follow the description with
    // no gap.
    if (!activity.entryList.empty()) {
        addBelow(*bonusContainer_, NewActivitySection::INDENT);
        addBelow(*jiangliItemSp_, 0);
    }
    addBelow(*activeTipItem_, NewActivitySection::INDENT, activity.entryList.empty() ? 0 : TIPS_GAP);
    contentBox_->reset();
}

void NewActivityWindow::addBelow(DisplayObject& part, double x, double gap) {
    // With contentEnd_ at 100, a gap of 15 and a part 40 high, the part stands at 115 and
    // contentEnd_ becomes 155.
    part.setPosition(x, contentEnd_ + gap);
    contentEnd_ = part.y() + part.height();
    contentBox_->add(&part);
}

void NewActivityWindow::showTitle(const std::string& title) {
    titleTF_->fitText(title);
    centre(*titleTF_, *titleBG_);
}

// Rows are made only when there are more entries than ever before. After an activity with five
// entries, one with three refreshes rows 0 to 2, while rows 3 and 4 stay in rows_ without a
// parent.
void NewActivityWindow::showEntries(const std::vector<NewActivityEntryRecord>& entries) {
    jiangliItemSp_->removeAll();
    double y = 0;
    for (size_t i = 0; i < entries.size(); ++i) {
        if (i == rows_.size()) {
            rows_.push_back(make<NewActivityRewardRow>());
            // shownId_ is read at the tap, so a row that is used again claims for the activity now
            // on the right.
            rows_[i]->claimCallBack = {this, [this](int entryId) { buttonCallback(shownId_, entryId); }};
        }
        rows_[i]->refresh(entries[i]);
        rows_[i]->setY(y);
        // The height is taken after refresh, since the text of the entry can change it.
        y += rows_[i]->height();
        jiangliItemSp_->add(rows_[i]);
    }
}

void NewActivityWindow::markClaimed(int entryId) {
    // A row without a parent is a spare that still has the id of a former entry, so it must not
    // count as a match.
    for (const Ref<NewActivityRewardRow>& row : rows_)
        if (row->parent() && row->entryId() == entryId)
            row->applyBtnState(1);
}
