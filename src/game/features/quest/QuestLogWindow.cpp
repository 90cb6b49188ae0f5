/*
 * Lays out the quest log and turns a quest into the rich text at the right. The window decides
 * nothing by itself: taps go out through its callbacks, and the owner answers with showQuests,
 * which sets the list, the text and both buttons together. The callbacks have to be set before the
 * player can tap.
 */
#include "game/features/quest/QuestLogWindow.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/ScrollTextArea.h"
#include "core/utils/Html.h"
#include "game/config/PanelIds.h"
#include "game/features/quest/QuestController.h"
#include "game/features/quest/QuestListBox.h"

namespace {

std::string html(const std::string& key, const Value::List& args = {}) {
    return ResourceStore::getHtmlLang(key, args);
}

// A counted goal gives a piece such as "bandits(3/10) " for each entry, all joined behind the
// goal's text. Other types than these two give an empty string.
std::string goalsOf(const QuestRecord& quest) {
    if (quest.goalType == QuestRecord::DESCRIBED)
        return html("goal2", {quest.goalText});
    if (quest.goalType != QuestRecord::COUNTED)
        return "";
    std::string counts;
    for (const QuestGoalRecord& goal : quest.goals)
        counts += goal.name + "(" + std::to_string(goal.curCount) + "/" + std::to_string(goal.needCount) + ") ";
    return html("goal1", {quest.goalText, counts});
}

// The title goes through Html::plain, whereas the story and the other texts are put in as they
// are, since they are rich already.
std::string textOf(const QuestRecord& quest) {
    return html("questTitle", {Html::plain(quest.title)}) + quest.story + html("questRequire") + goalsOf(quest) +
           "<br>" + html("acceptNpcId", {quest.acceptNpcText}) + "<br>" + html("finishNpcId", {quest.submitNpcText}) +
           html("questBonus") + html("questExp", {quest.rewardExp}) + html("questTong", {quest.rewardCoin});
}

} // namespace

QuestLogWindow::QuestLogWindow()
    : tabs_(make<TabBar>()), list_(make<QuestListBox>()), text_(make<ScrollTextArea>("", "questDesc")),
      actionButton_(addButton(*this, "quest_questBoxDescRight", "", {this, [this] { actionCallBack(); }})),
      giveUpButton_(addButton(*this, "quest_questBoxDescLeft", "questGiveupBtn", {}, ButtonLook::PLAIN)) {
    panelId = PanelIds::QUEST;
    setTitle(ResourceStore::getLang("questLogTitle"));
    add(SkinResources::getRectShape("component_bg_rect", "questUI_left"));
    add(SkinResources::getRectShape("component_bg_rect", "questUI_right"));
    tabs_->setStyleName("questTabar");
    // The order of the names has to match DOING = 0 and ACCEPTABLE = 1, because tab() hands out
    // the bare index.
    for (const char* name : {"doingBox", "acceptBox"})
        tabs_->addItem(name, {this, [this] { tabCallBack(); }});
    add(tabs_);
    // The lambda looks up questCallBack only when a title is tapped, so the owner can set it after
    // this constructor has run. The other callbacks are wrapped for the same reason.
    list_->questCallBack = {this, [this](const Ref<QuestRecord>& quest) { questCallBack(quest); }};
    add(list_);
    text_->text().linkTapped.add({this, [this](TextField&, const std::string& link) { linkCallBack(link); }});
    add(text_);
    add(actionButton_);
    // The button is covered right after the request, so that a quick second tap does not give up
    // the quest that takes the place of this one.
    giveUpButton_->clickCallBack = {this, [this] {
                                        giveUpCallBack();
                                        rest();
                                    }};
    add(giveUpButton_);
}

void QuestLogWindow::rest() {
    TapVeil::cover(*giveUpButton_);
}

int QuestLogWindow::tab() const {
    return tabs_->selectedIndex();
}

void QuestLogWindow::selectTab(int tab) {
    tabs_->selectIndex(tab);
}

void QuestLogWindow::showQuests(const std::vector<Ref<QuestRecord>>& quests, const Ref<QuestRecord>& shown) {
    list_->show(quests, shown);
    text_->fitHtml(shown ? textOf(*shown) : "");
    actionButton_->setVisible(bool(shown));
    // A quest that is merely on offer, or that is ready to be handed in, cannot be given up here.
    giveUpButton_->setVisible(shown && shown->isTaken && !shown->isAccomplished);
    // Without a quest the text is empty and both buttons are hidden; the lines below need a
    // record.
    if (!shown)
        return;
    actionButton_->setText(ResourceStore::getLang(shown->nextStep()));
    actionButton_->setDisabled(QuestController::isTooHigh(*shown));
}
