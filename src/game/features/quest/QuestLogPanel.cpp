/*
 * Joins the log window to the quest controller. What the window reports comes in by callbacks, and
 * what it shows is taken afresh from the controller's lists by fill. Each tab remembers the id of
 * its last quest, so that changing tabs or new data returns to the same one where it still exists.
 */
#include "game/features/quest/QuestLogPanel.h"

#include "game/features/quest/QuestController.h"
#include "game/features/quest/QuestLogWindow.h"
#include "game/features/quest/QuestMessages.h"
#include "game/features/scene/SceneController.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

QuestController& quests() {
    return controllers().quest();
}

} // namespace

QuestLogPanel::QuestLogPanel() : window_(own<QuestLogWindow>()) {
    window_->tabCallBack = {this, &QuestLogPanel::fill};
    window_->questCallBack = {this, &QuestLogPanel::showQuest};
    window_->actionCallBack = {this, &QuestLogPanel::follow};
    window_->linkCallBack = {this, &QuestLogPanel::followLink};
    window_->giveUpCallBack = {this, [this] { QuestMessages::CG_GIVE_UP_QUEST(quest_->id); }};
}

void QuestLogPanel::onShow() {
    showQuest(quests().findQuest(quests().moveQuestId));
}

void QuestLogPanel::refresh() {
    if (!isOpen())
        return;
    // Looked up again by id, so that the log shows the controller's present record and notices
    // when the quest is gone from both lists.
    const Ref<QuestRecord> read = quest_ ? quests().findQuest(quest_->id) : nullptr;
    showQuest(read ? read : quests().findQuest(quests().moveQuestId));
    if (!read)
        window_->rest();
}

// No quest leads to the DOING tab with id 0. When the tab has to change, the filling is left to
// tabCallBack, which is bound to fill.
void QuestLogPanel::showQuest(const Ref<QuestRecord>& quest) {
    const int tab = quest && !quest->isTaken ? QuestLogWindow::ACCEPTABLE : QuestLogWindow::DOING;
    lastShown_[tab] = quest ? quest->id : 0;
    if (window_->tab() == tab)
        fill();
    else
        window_->selectTab(tab);
}

void QuestLogPanel::fill() {
    const int tab = window_->tab();
    const QuestController::Quests& list =
        tab == QuestLogWindow::DOING ? quests().doingQuests() : quests().acceptQuests();
    const auto last = std::ranges::find(list, lastShown_[tab], &QuestRecord::id);
    // The remembered quest, else the first of the list, else none. With 7 remembered and quests 3
    // and 5 in the list, 3 is shown and becomes the remembered one, also as moveQuestId. An empty
    // list leaves both ids as they were.
    quest_ = last != list.end() ? *last : list.empty() ? nullptr : list.front();
    if (quest_)
        quests().moveQuestId = lastShown_[tab] = quest_->id;
    window_->showQuests(list, quest_);
}

void QuestLogPanel::follow() {
    if (quests().followQuest(quest_))
        close();
}

void QuestLogPanel::followLink(const std::string& link) {
    const FindPathTargetRecord* target = link == "acceptNpc"   ? &quest_->acceptTarget
                                         : link == "finishNpc" ? &quest_->submitTarget
                                         : link == "findquest" ? &quest_->doingTarget
                                                               : nullptr;
    // An unknown link does nothing and leaves the log open.
    if (!target)
        return;
    controllers().scene().findway(*target);
    close();
}
