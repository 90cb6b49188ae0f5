/*
 * Lists all beauties on one side and shows the selected one with her figure, her details and what
 * can be done with her. setData() matches the rows to the controller's templates and then draws
 * the selection; a tap on a row goes through select() to the same showSelected(). Whether the
 * controller has a state for a beauty decides nearly everything: with one she can be touched,
 * without one she can be appointed. Wishes go to the server through BeautyMessages, and the guide
 * is told of the steps on the way.
 */
#include "game/features/beauty/BeautyAppointView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/beauty/BeautyDetailSidePanel.h"
#include "game/features/beauty/BeautyListItem.h"
#include "game/features/beauty/BeautyMessages.h"
#include "game/features/beauty/BeautyStageFigure.h"
#include "game/features/beauty/BeautyTouchArea.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

using Constants = BeautyConstants;

namespace {

constexpr int ROW_HEIGHT = 90;

// Without an argument the notification carries an empty Value, as after a touch; selecting sends 1
// and appointing 0.
void tellGuide(const Value& step = {}) {
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, TutorConstants::BEAUTY, step);
}

// Only sends the request. The skill area itself is shown by updateSkill().
void askSkill(int beautyId) {
    NotificationBus::sendNotification(NotificationIds::BEAUTY_SKILL_BUTTON, Constants::SHOW_SKILL, beautyId);
}

BeautyController& beauties() {
    return controllers().beauty();
}

} // namespace

BeautyAppointView::BeautyAppointView()
    : list_(make<ScrollList>("beautyAppointed_datagrideScroll", this, false, false, true)),
      ground_(make<SkinBitmap>("", "beautyBottom_bg")), figure_(make<BeautyStageFigure>()),
      appointButton_(make<Button>("", "beauty_appoint_light", "beauty_appoint_down")),
      touchArea_(make<BeautyTouchArea>()), sidePanel_(make<BeautyDetailSidePanel>()) {
    panelId = PanelIds::BEAUTY_APPOINTED;
    setTitle(ResourceStore::getLang("beauty_title"));
    tips->fitText(ResourceStore::getLang("panel_meiren"));
    // Index 0 puts the ground beneath all that the panel already holds.
    addAt(ground_, 0);

    figure_->setStyleName("beautyAppointed_animationArea");
    add(figure_);
    appointButton_->setStyleName("beautyBottom_appoint_btn");
    // The id is read at the moment of the tap, as showSelected() changes it with each selection.
    // It is then copied into the inner function, so selecting another beauty while the question is
    // open does not change who gets appointed.
    appointButton_->clickCallBack = {this, [this] {
                                         const int beautyId = int(appointButton_->id);
                                         PriceQuestion::pay({.pay =
                                                                 [beautyId] {
                                                                     BeautyMessages::CG_BEAUTY_OP(beautyId,
                                                                                                  Constants::APPOINT);
                                                                     tellGuide(0);
                                                                 },
                                                             .subject = {OpcodeTable::CG_BEAUTY_OP, beautyId},
                                                             .costsMoney = false});
                                     }};
    // Neither the touch area nor the appoint button is added here: showSelected() adds whichever
    // fits the beauty.
    touchArea_->setStyleName("beautyAppointed_middleBottomArea");
    touchArea_->answerCallBack = [](int beautyId) {
        BeautyMessages::CG_BEAUTY_OP(beautyId, Constants::TOUCH);
        tellGuide();
    };
    sidePanel_->setStyleName("beautyAppointed_rightPropArea");
    add(sidePanel_);

    // The targets are offered as functions and not as objects, since there are no rows yet and the
    // first one can be found only when it is asked for.
    TutorTargets::offer(TutorTargets::BEAUTY, {this, &BeautyAppointView::firstRow});
    TutorTargets::offer(TutorTargets::BEAUTY_APPOINT, {this, [this] { return appointButton_.get(); }});
    TutorTargets::offer(TutorTargets::BEAUTY_TOUCH, {this, [this] { return &touchArea_->touchButton(); }});
    TutorTargets::offer(TutorTargets::BEAUTY_SIDE_PANEL, {this, [this] { return sidePanel_.get(); }});
    TutorTargets::offer(TutorTargets::BEAUTY_CLOSE, {this, [this] { return closeBtn.get(); }});
}

// Null as long as the list is empty.
DisplayObject* BeautyAppointView::firstRow() const {
    return rows_.empty() ? nullptr : rows_.front().get();
}

// The rows must be filled before the selection is read from them. A skill is asked for only if
// there is a selected row and its beauty has a state.
void BeautyAppointView::setData() {
    fillList();
    showSelected();
    if (selectedIndex < int(rows_.size()) && beauties().stateOf(rows_[size_t(selectedIndex)]->id()))
        askSkill(rows_[size_t(selectedIndex)]->id());
}

// Keeps the rows that exist and adds or drops only at the end: five rows for three templates lose
// the last two. Row i therefore always lies at y 90 * i, and no row has to be moved.
void BeautyAppointView::fillList() {
    const std::vector<BeautyRecord>& all = beauties().templates();
    while (rows_.size() > all.size()) {
        rows_.back()->removeFromParent();
        rows_.pop_back();
    }
    while (rows_.size() < all.size()) {
        const Ref<BeautyListItem> row = make<BeautyListItem>();
        row->answerCallBack = {this, &BeautyAppointView::select};
        row->stateButtonCallBack = {this, &BeautyAppointView::changeState};
        row->setY(double(ROW_HEIGHT * rows_.size()));
        list_->add(row);
        rows_.push_back(row);
    }
    // The kept rows are filled again as well, because another template or state may now belong to
    // their place.
    for (size_t i = 0; i < all.size(); ++i) {
        rows_[i]->setData(all[i], beauties().stateOf(all[i].beautyId));
        rows_[i]->setSelected(int(i) == selectedIndex);
    }
}

// Goes through all rows, so the old selection is cleared in the same pass that marks the new one.
// If no row has this id, selectedIndex stays as it was.
void BeautyAppointView::select(int beautyId) {
    tellGuide(1);
    for (size_t i = 0; i < rows_.size(); ++i) {
        const bool isTapped = rows_[i]->id() == beautyId;
        rows_[i]->setSelected(isTapped);
        rows_[i]->showStateButton(isTapped);
        if (isTapped)
            selectedIndex = int(i);
    }
    // Asked for even without a state; updateSkill() then ignores the beauty.
    askSkill(beautyId);
    showSelected();
}

void BeautyAppointView::showSelected() {
    const std::vector<BeautyRecord>& all = beauties().templates();
    // Also catches an index left over from a longer list, which would read past the end below.
    if (selectedIndex >= int(all.size())) { // the server has not told of any
        appointButton_->removeFromParent();
        touchArea_->removeFromParent();
        return;
    }
    const BeautyRecord& beauty = all[size_t(selectedIndex)];
    const BeautyStateRecord* state = beauties().stateOf(beauty.beautyId);
    figure_->setData(beauty);
    ground_->setBg(state ? "beauty_middle_touch_bg" : "beauty_middle_appoint_bg");
    // Of button and touch area one is removed whenever the other is added, so the two never share
    // the panel.
    if (state) {
        appointButton_->removeFromParent();
        touchArea_->setData(*state, beauty);
        add(touchArea_);
    } else {
        touchArea_->removeFromParent();
        // Stored for the button's callback, which turns it back into an int. It has to change
        // together with the selection, or the wrong beauty would be appointed.
        appointButton_->id = uint32_t(beauty.beautyId);
        appointButton_->setDisabled(!beauties().canAppoint(beauty));
        add(appointButton_);
    }
    sidePanel_->setData(beauty, state);
}

// The player may have chosen someone else since the skill was asked for, so it is shown only if
// this beauty is still selected and has a state.
void BeautyAppointView::updateSkill(int beautyId) {
    if (selectedIndex < int(rows_.size()) && rows_[size_t(selectedIndex)]->id() == beautyId &&
        beauties().stateOf(beautyId))
        sidePanel_->showSkillArea(beautyId);
}

// Called by the button on a row. Any action is sent on, but only BE_WITH is a step for the guide.
void BeautyAppointView::changeState(int action, int beautyId) {
    BeautyMessages::CG_BEAUTY_OP(beautyId, action);
    if (action == Constants::BE_WITH)
        tellGuide();
}

void BeautyAppointView::greet() {
    figure_->greet();
}

// Ends what would otherwise go on by itself: the figure and the countdown of the skill. greet() is
// the counterpart for the figure.
void BeautyAppointView::rest() {
    figure_->destroy();
    sidePanel_->stopSkillCountdown();
}
