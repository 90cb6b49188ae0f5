/*
 * Leads the player through one stored quest, which may be absent. setQuest keeps it and chooses
 * the mark, and the tap handler and the tip read it back later. A tap goes first to an open talk,
 * then to the quest controller, and ends in the quest log only when the controller does not follow
 * the quest.
 */
#include "game/features/quest/QuestTrackBar.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "game/config/PanelIds.h"
#include "game/features/quest/NpcDialogPanel.h"
#include "game/features/quest/QuestController.h"
#include "game/features/quest/QuestLogPanel.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

QuestTrackBar::QuestTrackBar()
    : questButton_(make<Button>("", "questTrack_up", "questTrack_down")),
      logButton_(make<Button>("", "main_questPanelUp", "main_questPanelDown")), mark_(make<SkinBitmap>()) {
    add(make<SkinBitmap>("questTrack_bg"));
    questButton_->setStyleName("questTrack_button");
    questButton_->clickCallBack = {this, &QuestTrackBar::onQuestButton};
    questButton_->tipShowCallBack = {this, &QuestTrackBar::showTip};
    questButton_->tipHideCallBack = &ToolTip::hide;
    add(questButton_);
    logButton_->setStyleName("questTrack_log");
    logButton_->clickCallBack = [] {
        NotificationBus::sendNotification(NotificationIds::MAIN_SYSCLICK, PanelIds::QUESTBTN);
    };
    add(logButton_);
    add(mark_);
    TutorTargets::offer(TutorTargets::QUEST_TRACK, {this, [this] { return questButton_.get(); }});
}

void QuestTrackBar::setQuest(const Ref<QuestRecord>& quest) {
    quest_ = quest;
    // The null test must come first, as the others read the quest. A quest that is not taken gets
    // the first mark, even if isAccomplished is set.
    mark_->setBg(!quest                  ? ""
                 : !quest->isTaken       ? "questTrack_tanhao"
                 : quest->isAccomplished ? "questTrack_wenhao"
                                         : "questTrack_huiwenhao");
    // Centred after setBg, because the offset uses the mark's current size: a mark 20 wide on a
    // button 60 wide starts 20 from its left edge.
    mark_->setPosition(questButton_->x() + (questButton_->width() - mark_->width()) / 2,
                       questButton_->y() + (questButton_->height() - mark_->height()) / 2);
}

// The next step is an answer in the talk that is open, or else a way for the hero.
void QuestTrackBar::onQuestButton() {
    if (NpcDialogPanel* talk = views().npcDialog.ifMade(); talk && talk->answerForQuest())
        return;
    NotificationBus::sendNotification(NotificationIds::MAIN_MENU, PanelIds::MENU_QUEST);
    // Without a quest the tap ends with the notification above.
    if (quest_ && !controllers().quest().followQuest(quest_))
        views().quest().show();
}

void QuestTrackBar::showTip() {
    if (!quest_)
        return;
    const std::string step = ResourceStore::getLang(quest_->nextStep());
    ToolTip::showPos(ResourceStore::getHtmlLang("questAuto", {step, Html::plain(quest_->title)}), questButton_);
}
