/*
 * Shows one ActivityRecord and turns taps into a join callback or a doll request. setData keeps
 * the record, fills the texts and ends in showState, which works out from the record's flags which
 * of the buttons, the state text and the tick box are visible. The tap handlers read the same
 * record, so setData must have run before the first tap.
 */
#include "game/features/activity/ActivityScheduleRow.h"

#include "core/config/ResourcePaths.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/ScrollSafeCheckBox.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/activity/ActivityController.h"
#include "game/features/activity/ActivityMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"

namespace {

constexpr int DEBATE = 6; // an activity's id
// In seconds, by the server's clock: the least time between two doll requests from one row.
constexpr int DOLL_PAUSE = 3;
constexpr double GAP = 8;

// Hour 9 and minute 5 give "09:05". Only 0 to 9 get the leading zero, so a negative number keeps
// its plain form.
std::string clock(int hour, int minute) {
    const auto twoDigits = [](int number) { return (number >= 0 && number < 10 ? "0" : "") + std::to_string(number); };
    return twoDigits(hour) + ":" + twoDigits(minute);
}

} // namespace

ActivityScheduleRow::ActivityScheduleRow()
    : icon_(make<LoadImage>()), title_(addText(*this, "activeRender.title")),
      time_(addText(*this, "activeRender.time")), desc_(addText(*this, "activeRender.desc")),
      state_(addText(*this, "activeRender.state")),
      startBtn_(make<Button>(ResourceStore::getLang("active_participate"))),
      wencaiBtn_(make<Button>(ResourceStore::getLang("DebateWenCaiBang"))),
      dollCheckBox_(make<ScrollSafeCheckBox>(ResourceStore::getLang("active_doll"))) {
    add(make<SkinBitmap>("component_bg_line2", "activeRender.line"));
    icon_->setStyleName("activeRender.icon");
    startBtn_->setStyleName("activeRender.button");
    // data_ is read at the tap, so the button joins the activity that was set last, even after the
    // row has been given another one.
    startBtn_->clickCallBack = {this, [this](Button&) { joinCallBack(data_->activityId); }};
    // Takes the place of state_ as it is now. showState moves state_ later, but this button stays
    // where it is put here.
    wencaiBtn_->setPosition(startBtn_->x(), state_->y() + state_->height() + GAP);
    wencaiBtn_->clickCallBack = [](Button&) { controllers().activity().openGiftRank(); };
    dollCheckBox_->setStyleName("activeRender.doll");
    dollCheckBox_->clickCallBack = {this, &ActivityScheduleRow::onDoll};
    dollCheckBox_->longPressCallBack = {this, &ActivityScheduleRow::showDollTip};
    dollCheckBox_->longPressEndCallBack = &ToolTip::hide;
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{icon_, startBtn_, wencaiBtn_, dollCheckBox_})
        add(part);
}

void ActivityScheduleRow::setData(const Ref<ActivityRecord>& activity) {
    data_ = activity;
    icon_->load(ResourcePaths::getItemIcon(activity->icon));
    title_->fitHtml(activity->name);
    time_->fitHtml(clock(activity->startHour, activity->startMinute) + "-" +
                   clock(activity->endHour, activity->endMinute));
    desc_->fitHtml(activity->desc);
    showState();
}

void ActivityScheduleRow::showState() {
    const bool runs = data_->isRunning();
    // A player whose double takes part cannot join as well. With open true, closed false and
    // dollRegistered true, runs is true but canJoin is false, so the text "active_dollIng" stands
    // in the button's place.
    const bool canJoin = runs && !data_->dollRegistered;
    startBtn_->setVisible(canJoin);
    state_->setVisible(!canJoin);
    state_->fitText(ResourceStore::getLang(runs ? "active_dollIng" : data_->closed ? "active_end" : "active_noBegin"));
    // Comes after the new text, so that the centring works with the text as it is now.
    centre(*state_, *startBtn_);
    // Not running covers both the time before the start and the time after the end, so the ranking
    // can be opened in both.
    wencaiBtn_->setVisible(!runs && data_->activityId == DEBATE);
    dollCheckBox_->setVisible(!runs && data_->allowsDoll() && FeatureGate::isVisable(FunctionRightIds::VIP_DOLL));
    // Sets the tick from the record, which drops a tick that the record does not bear out.
    dollCheckBox_->setSelected(data_->dollRegistered);
}

// The tick is only the player's wish. Until the server confirms it, a new list of activities takes it back.
void ActivityScheduleRow::onDoll() {
    const int now = ServerClock::getServerNowSec();
    // After a request at second 100, a tap at 102 is refused (2 < 3) and one at 103 goes through.
    // A refused tap leaves lastWatchSecond_ alone, so it does not lengthen the wait.
    if (now - lastWatchSecond_ < DOLL_PAUSE) {
        // The box has already changed when this callback runs, so a refused tap must turn it back.
        dollCheckBox_->setSelected(!dollCheckBox_->selected());
        return FloatingNotice::showFailTip(ResourceStore::getLang("active_OperateFreq"));
    }
    lastWatchSecond_ = now;
    ActivityMessages::CG_VIP_DOLL_REGIST(data_->activityId, dollCheckBox_->selected());
}

void ActivityScheduleRow::showDollTip() const {
    ToolTip::show(
        ResourceStore::getHtmlLang(data_->isCampBattle() ? "active_dollTipForCamp" : "active_dollTipForBoss"));
}
