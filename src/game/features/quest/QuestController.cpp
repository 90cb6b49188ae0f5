/*
 * Holds the quests that the player is doing and those he can accept, and brings all that shows
 * them up to date. The server's messages change the two lists through the set, update, merge and
 * remove methods; each then calls refresh, which sorts, chooses the next quest and tells the log,
 * the tracker and the city. Effects and guides follow after that, so they meet lists and views
 * that agree. Records are shared by reference, and moveQuestId names the quest that the hero
 * follows.
 */
#include "game/features/quest/QuestController.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SoundEffectIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/sound/SoundManager.h"
#include "game/config/OpcodeTable.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/mission/StageMapPanel.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/quest/NpcDialogPanel.h"
#include "game/features/quest/QuestConstants.h"
#include "game/features/quest/QuestGuides.h"
#include "game/features/quest/QuestLogPanel.h"
#include "game/features/quest/QuestTrackBar.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/SceneController.h"
#include "game/features/scene/SceneMessages.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

using Quests = QuestController::Quests;

int playerLevel() {
    return controllers().playerProps().level();
}

// Gives null for an unknown id, which the callers must check.
Ref<QuestRecord> findIn(const Quests& quests, int questId) {
    const auto found = std::ranges::find(quests, questId, &QuestRecord::id);
    return found == quests.end() ? nullptr : *found;
}

// Adds a quest, or puts it in the place of the former one with its id. Returns whether there was a former one.
bool put(Quests& quests, const Ref<QuestRecord>& quest) {
    const auto held = std::ranges::find(quests, quest->id, &QuestRecord::id);
    if (held == quests.end()) {
        quests.push_back(quest);
        return false;
    }
    *held = quest;
    return true;
}

} // namespace

void QuestController::clear() {
    doing_.clear();
    acceptable_.clear();
    moveQuestId = 0;
}

// A quest that is being done goes before an offer with the same id.
Ref<QuestRecord> QuestController::findQuest(int questId) const {
    const Ref<QuestRecord> doing = findIn(doing_, questId);
    return doing ? doing : findIn(acceptable_, questId);
}

// Looks only among the offers; a quest that is taken or unknown counts as level 1.
int QuestController::getAcceptQuestLevel(int questId) const {
    const Ref<QuestRecord> quest = findIn(acceptable_, questId);
    return quest ? quest->level : 1;
}

// Only an untaken quest of the main line can be too high. Others are followed whatever their
// level, and a quest of just the player's level is allowed.
bool QuestController::isTooHigh(const QuestRecord& quest) {
    return !quest.isTaken && quest.label == QuestConstants::ZHUXIAN && quest.level > playerLevel();
}

bool QuestController::followQuest(const Ref<QuestRecord>& quest) {
    // Remembered even when the level is too low and the hero does not set out.
    moveQuestId = quest->id;
    if (isTooHigh(*quest))
        return false;
    const bool isToBeDone = quest->isTaken && !quest->isAccomplished;
    // An untaken quest leads to the one who offers it, an unfinished one to its task, an
    // accomplished one to the one who rewards it.
    controllers().scene().findway(!quest->isTaken ? quest->acceptTarget
                                  : isToBeDone    ? quest->doingTarget
                                                  : quest->submitTarget);
    if (isToBeDone)
        NotificationBus::sendNotification(NotificationIds::TUTOR_PAUSE);
    return true;
}

bool QuestController::isMoveQuestAccomplished() const {
    const Ref<QuestRecord> quest = findIn(doing_, moveQuestId);
    return quest && quest->isAccomplished;
}

// Finds the most urgent thing that an NPC has for the player, and returns as soon as nothing more
// urgent can follow; 0 means that he has nothing.
int QuestController::getNpcQuestState(int npcId) const {
    const auto isTakenBack = [&](bool accomplished) {
        return std::ranges::any_of(doing_, [&](const Ref<QuestRecord>& quest) {
            return quest->submitTarget.targetId == npcId && quest->isAccomplished == accomplished;
        });
    };
    if (isTakenBack(true))
        return QuestConstants::NPC_STATE_1;
    int offered = 0;
    // An offer above the player's level is only noted, as a later one may suit him. At level 20,
    // offers of level 25 and 18 first note NPC_STATE_3, then return NPC_STATE_2.
    for (const Ref<QuestRecord>& quest : acceptable_) {
        if (quest->acceptTarget.targetId != npcId)
            continue;
        if (quest->level <= playerLevel())
            return QuestConstants::NPC_STATE_2;
        offered = QuestConstants::NPC_STATE_3;
    }
    // A reward that is not earned yet comes last, behind even an offer that is too high.
    return offered ? offered : isTakenBack(false) ? QuestConstants::NPC_STATE_4 : 0;
}

std::string QuestController::getNpcStateIcon(int state) const {
    switch (state) {
    case QuestConstants::NPC_STATE_1:
        return ResourcePaths::QUEST_YELLOW_ASK;
    case QuestConstants::NPC_STATE_2:
        return ResourcePaths::QUEST_YELLOW_HI;
    case QuestConstants::NPC_STATE_3:
        return ResourcePaths::QUEST_GRAY_HI;
    case QuestConstants::NPC_STATE_4:
        return ResourcePaths::QUEST_GRAY_ASK;
    // State 0 of getNpcQuestState ends here.
    default:
        return "";
    }
}

// ---- What follows the quests

Ref<QuestRecord> QuestController::nextQuest() const {
    // An accomplished quest goes first, then the first one being done, then the first offer. This
    // relies on the order that refresh has just made; without any quest the result is null.
    const auto accomplished = std::ranges::find(doing_, true, &QuestRecord::isAccomplished);
    return accomplished != doing_.end() ? *accomplished
           : !doing_.empty()            ? doing_.front()
           : !acceptable_.empty()       ? acceptable_.front()
                                        : nullptr;
}

void QuestController::refresh() {
    for (Quests* quests : {&doing_, &acceptable_}) {
        // Kind before level: a quest of kind 1 and level 30 stands before one of kind 2 and level
        // 5. Equals keep their order.
        std::ranges::stable_sort(*quests, {},
                                 [](const Ref<QuestRecord>& quest) { return std::pair(quest->label, quest->level); });
        // The list decides whether a quest is taken, so the flag is set anew here; followQuest and
        // isTooHigh depend on it.
        for (const Ref<QuestRecord>& quest : *quests)
            quest->isTaken = quests == &doing_;
    }
    const Ref<QuestRecord> next = nextQuest();
    // Without a next quest the former id stays.
    if (next)
        moveQuestId = next->id;
    views().quest.tell(&QuestLogPanel::refresh);
    // Null is passed on as well, so that the tracker lets go of a quest that has left the lists.
    views().mainHud().questTrack().setQuest(next);
    views().city().refreshQuestMarks();
}

void QuestController::refreshAcceptQuests() {
    refresh();
}

// An NPC who has something for the player begins to talk by himself, when the hero stands in the same building.
void QuestController::clickQuestNpc() {
    // Asked before the building is checked, so that takeLate is called on each path.
    const bool isLate = AwaitedWindow<OpcodeTable::CG_ACCEPT_QUEST, OpcodeTable::CG_FINISH_QUEST>::takeLate();
    const Ref<SceneBuildingRecord> building = views().city().curBuildingData();
    if (!building || isLate)
        return;
    // One talk at most: the first NPC in the building's order who has a reward ready or an offer
    // that suits the level. Offers that are too high and unfinished quests do not make him speak.
    for (const SceneNpcRecord& npc : building->npcs) {
        const int state = getNpcQuestState(npc.id);
        if (state == QuestConstants::NPC_STATE_1 || state == QuestConstants::NPC_STATE_2)
            return SceneMessages::CG_CLICK_NPC(npc.id);
    }
}

// ---- What the server says. Guides open and close windows, so they begin when all else is done.

void QuestController::setDoingQuests(const Quests& quests) {
    // Replaces the whole list, unlike updateDoingQuest, which changes one entry.
    doing_ = quests;
    refresh();
    if (quests.empty())
        return QuestGuides::onNoQuest();
    // Runs over a copy, so that the loop holds even if a guide leads to a change of doing_.
    for (const Ref<QuestRecord>& quest : Quests(doing_))
        QuestGuides::onQuest(*quest, QuestGuides::DOING_LIST);
}

void QuestController::setAcceptQuests(const Quests& quests) {
    acceptable_ = quests;
    refresh();
    for (const Ref<QuestRecord>& quest : Quests(acceptable_))
        QuestGuides::onQuest(*quest, QuestGuides::ACCEPT_LIST);
}

void QuestController::updateDoingQuest(const Ref<QuestRecord>& quest) {
    // Whether the quest was there before must be noted now, since the guides tell a new quest from
    // an update by it.
    const bool wasHeld = put(doing_, quest);
    refresh();
    QuestGuides::onQuest(*quest, wasHeld ? QuestGuides::DOING_UPDATE : QuestGuides::DOING_NEW);
}

void QuestController::mergeAcceptQuests(const Quests& quests) {
    // Only adds or replaces: offers that the message does not name stay.
    for (const Ref<QuestRecord>& quest : quests)
        put(acceptable_, quest);
    refresh();
    for (const Ref<QuestRecord>& quest : quests)
        QuestGuides::onQuest(*quest, QuestGuides::ACCEPT_UPDATE);
    // New offers may give an NPC beside the hero something to say.
    clickQuestNpc();
}

void QuestController::removeAcceptQuest(int questId) {
    // An unknown id ends here, so neither the effect nor a talk follows.
    if (std::erase_if(acceptable_, [&](const Ref<QuestRecord>& quest) { return quest->id == questId; }) == 0)
        return;
    refresh();
    clickQuestNpc();
    views().city().playEffect(ResourcePaths::QUEST_ACCEPT);
}

void QuestController::removeDoingQuest(int questId, bool finished) {
    const Ref<QuestRecord> quest = findIn(doing_, questId);
    if (!quest)
        return;
    // The reference in quest keeps the record for the guide below after the list has let go of it.
    std::erase(doing_, quest);
    refresh();
    // A quest that was not both finished and accomplished just disappears, without effect, sound
    // or guide.
    if (!finished || !quest->isAccomplished)
        return;
    views().city().playEffect(ResourcePaths::QUEST_FINISH);
    SoundManager::playAudio(SoundEffectIds::FINISH_MISSION);
    QuestGuides::onQuest(*quest, QuestGuides::HANDED_IN);
}

void QuestController::updateQuestProgress(int questId, bool accomplished, int goalIndex, int count) {
    // Must come before refresh, which can set moveQuestId to another quest.
    if (questId == moveQuestId && accomplished)
        views().stageMap.tell(&StageMapPanel::selectStage, 0, false);
    const Ref<QuestRecord> quest = findIn(doing_, questId);
    if (!quest)
        return;
    // Changes the shared record itself, so whoever else holds it sees the new state too.
    quest->isAccomplished = accomplished;
    // Only counted goals have a count to set, and the index must fit: with two goals, 0 and 1
    // pass, while -1 and 2 are ignored.
    if (quest->goalType == QuestRecord::COUNTED && goalIndex >= 0 && goalIndex < int(quest->goals.size()))
        quest->goals[size_t(goalIndex)].curCount = count;
    refresh();
    // An accomplished quest is given to the guides as DOING_NEW, like one just taken; mere
    // progress is an update.
    QuestGuides::onQuest(*quest, accomplished ? QuestGuides::DOING_NEW : QuestGuides::DOING_UPDATE);
}

void QuestController::showAcceptDialog(const std::string& text, int exp, int coin, int questId) {
    views().npcDialog.tell(&NpcDialogPanel::setAcceptDialog, text, exp, coin, questId);
    // The way ends even when the talk is closed and ignores the text.
    controllers().scene().endWay();
}

void QuestController::showFinishDialog(const std::string& text, int questId) {
    views().npcDialog.tell(&NpcDialogPanel::setFinishDialog, text, questId);
    // As for accepting: the hero's way is over once the server has answered for the quest.
    controllers().scene().endWay();
}
