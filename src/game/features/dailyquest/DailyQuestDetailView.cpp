/*
 * Shows one quest and offers the next step for it. showInfo copies the quest, fills the texts from
 * the copy and from the info that all quests share in the controller, and then lets showButtons
 * dress the two buttons by status. A tap asks for the status again and sends a message, but
 * changes nothing in the view itself. The texts and buttons therefore follow a change only when
 * showInfo is called again.
 */
#include "game/features/dailyquest/DailyQuestDetailView.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/Html.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/dailyquest/DailyQuestConstants.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/features/dailyquest/DailyQuestMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/PriceQuestion.h"

using Constants = DailyQuestConstants;

namespace {

constexpr double SPACE = 20; // between two rewards

const DailyQuestController& controller() {
    return controllers().dailyTask();
}

void showReward(BaseTextField& text, const DailyQuestRewardRecord& reward) {
    text.setTextColor(QualityColors::getColorByType(reward.color));
    // A reward of 3 reads as its name and " x3". A count of 0 gives an empty text, which also
    // wipes what an earlier quest has left in the field.
    text.fitText(reward.count > 0 ? reward.name + " x" + std::to_string(reward.count) : "");
}

} // namespace

DailyQuestDetailView::DailyQuestDetailView()
    : questName_(addText(*this, "DailyQuestUI_detail_name")), star_(addText(*this, "DailyQuestUI_detail_star")),
      desc_(addText(*this, "DailyQuestUI_detail_desc")), target_(addText(*this, "DailyQuestUI_detail_target")),
      lilianBonus_(addText(*this, "DailyQuestUI_detail_bonus_lilian")),
      bonusItems_(addText(*this, "DailyQuestUI_detail_bonus_item")),
      shenbingText_(addText(*this, "DailyQuestUI_detail_bonus_shenbing")),
      opBtn_(make<Button>(ResourceStore::getLang("dqui_btn_accept"))),
      quickBtn_(make<Button>(ResourceStore::getLang("dqui_btn_quick"))) {
    for (const char* row : {"name", "star", "desc", "target", "bonus"})
        add(make<StyledLabel>("dqui_label_" + std::string(row), "DailyQuestUI_detail_" + std::string(row) + "_label"));
    // The handler reads quest_ at the moment of the tap, so one subscription serves every quest
    // that is shown later.
    target_->linkTapped.add(
        {this, [this](TextField&, const std::string&) { DailyQuestController::gotoQuestTarget(quest_.subType); }});
    opBtn_->clickCallBack = {this, &DailyQuestDetailView::operate};
    // Hands over the method and not a finished offer, so that the offer can be made from the
    // status at the time of asking.
    quickBtn_->clickCallBack = {this, [this] { PriceQuestion::ask(*this, {this, &DailyQuestDetailView::quickEnd}); }};
    quickBtn_->tipShowCallBack = [] {
        ToolTip::show(ResourceStore::getLang("dqui_quick_tip", {Constants::QUICK_FINISH_YB}));
    };
    quickBtn_->tipHideCallBack = &ToolTip::hide;
    add(opBtn_);
    add(quickBtn_);
}

int DailyQuestDetailView::status() const {
    // Mixes two sources: the progress is that of the copy from the last showInfo, while the
    // accepted kind and the stars are the controller's present ones.
    return controller().getTargetStatus(quest_);
}

void DailyQuestDetailView::showInfo(const DailyQuestTargetRecord& quest) {
    const DailyQuestInfo& info = controller().info();
    // Must be set before showButtons runs, as the status is worked out from this copy.
    quest_ = quest;
    questName_->fitText(DailyQuestController::getQuestTitle(quest.subType));
    star_->fitText(ResourceStore::getLang("dqui_star", {info.star}));
    desc_->fitHtml(DailyQuestController::getQuestDesc(quest.subType));
    const StyleRecord story = ResourceStore::getStyle("DailyQuestUI_detail_desc");
    narrow(*desc_, story.w, story.h);
    const std::string target = controller().getQuestTargetText(quest.subType, quest.progress);
    // Only a kind with a window of its own becomes a link. For raids and for spending gold the
    // text stays plain, so there is nothing to tap.
    target_->fitHtml(DailyQuestController::hasQuestTarget(quest.subType)
                         ? "<u><a href='event:link'>" + target + "</a></u>"
                         : target);
    lilianBonus_->fitText(ResourceStore::getLang("dqui_lilian_desc", {info.lilianBonus}));
    showReward(*bonusItems_, info.extraItem);
    showReward(*shenbingText_, info.shenBingBonus);
    // Has to follow both calls of showReward, since the place depends on the width of the first
    // reward's new text.
    shenbingText_->setX(bonusItems_->x() + bonusItems_->width() + SPACE);
    showButtons();
}

// What the player most likely wants has the main place.
void DailyQuestDetailView::showButtons() {
    const int now = status();
    const bool isRunning = now == Constants::STATUS_ING;
    // The exchange stands on the left of the condition, so the new status is noted even while the
    // view is off the stage. There the buttons need no cover. On the stage, a button may turn from
    // accepting to giving up just as the player taps it.
    if (std::exchange(shownStatus_, now) != now && stage()) // nobody can have meant what the buttons do from now on
        for (const Ref<Button>& button : {opBtn_, quickBtn_})
            TapVeil::cover(*button);
    // The three labels must match the three cases in operate, or a button would do something other
    // than it says.
    opBtn_->setText(ResourceStore::getLang(isRunning                         ? "dqui_btn_giveup"
                                           : now == Constants::STATUS_FINISH ? "dqui_btn_finish"
                                                                             : "dqui_btn_accept"));
    opBtn_->setStyle(isRunning ? ButtonLook::NO : ButtonLook::MAIN);
    // The two buttons swap places: while the quest runs, the quick end takes the main place and
    // giving up moves to the side. Both lines must use the same condition, or the buttons would
    // share one place.
    opBtn_->setStyleName(isRunning ? "DailyQuestUI_detail_btn_vip" : "DailyQuestUI_detail_btn_op");
    quickBtn_->setStyleName(isRunning ? "DailyQuestUI_detail_btn_op" : "DailyQuestUI_detail_btn_vip");
    // Hidden unless the quest is running, as only then does quickEnd have an offer.
    quickBtn_->setVisible(isRunning && FeatureGate::isVisable(FunctionRightIds::DQ_DIRECT));
}

void DailyQuestDetailView::operate() {
    switch (status()) {
    case Constants::STATUS_UN_ACCEPT:
        return DailyQuestMessages::CG_DQ_ACCEPT(quest_.subType);
    case Constants::STATUS_ING:
        // Giving up is the same message as accepting, with DROP_QUEST in place of a kind.
        return DailyQuestMessages::CG_DQ_ACCEPT(Constants::DROP_QUEST);
    case Constants::STATUS_FINISH:
        return DailyQuestMessages::CG_DQ_FINISH2(Constants::FINISH_NORMAL);
    }
}

Offer DailyQuestDetailView::quickEnd() const {
    // The quest can have been finished or given up since the button was shown, so the status is
    // checked here once more. The message to finish carries no kind, only the way to finish.
    if (status() != Constants::STATUS_ING)
        return Offer::none(ResourceStore::getLang("dqui_quick_gone"));
    return {.question = ResourceStore::getLang("dqui_alert_quick", {Constants::QUICK_FINISH_YB}),
            .pay = [] { DailyQuestMessages::CG_DQ_FINISH2(Constants::FINISH_QUICK); },
            .subject = {quest_.subType}};
}
