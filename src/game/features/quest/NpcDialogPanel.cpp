/*
 * Runs a talk from the server's list of options to the player's choice. showDialog sorts and trims
 * the options and gives the window one row for each; a tap leads to choose, which answers on the
 * spot or asks the server. For a quest the server's text then comes back through setAcceptDialog
 * or setFinishDialog and replaces the rows with a single answer. questRow_ follows these changes,
 * so that answerForQuest can press the right row for the tracker.
 */
#include "game/features/quest/NpcDialogPanel.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/quest/NpcDialogOptionItem.h"
#include "game/features/quest/NpcDialogWindow.h"
#include "game/features/quest/QuestConstants.h"
#include "game/features/quest/QuestController.h"
#include "game/features/quest/QuestMessages.h"
#include "game/features/quest/QuestTrackBar.h"
#include "game/features/scene/NpcFunctionRecord.h"
#include "game/features/scene/SceneMessages.h"
#include "game/features/scene/SceneNpcRecord.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/OperationAvailability.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

constexpr int MOST_ANSWERS = 4; // unless the NPC has more functions

using Options = std::vector<NpcFunctionRecord>;

bool isFunction(const NpcFunctionRecord& option) {
    return option.functionId == QuestConstants::NPC_FUNCTION;
}

// Rewards first, then new quests, then those that are still to be done.
int rankOf(int status) {
    switch (status) {
    case QuestConstants::FINISH_QUEST_ITEM:
        return 1;
    case QuestConstants::ACCPET_QUEST_ITEM:
        return 2;
    case QuestConstants::ACCPETED_QUEST_ITEM:
        return 3;
    default:
        return 0;
    }
}

// As many quests as there is room for, and below them what else the NPC can do.
Options arranged(const Options& options) {
    Options functions, quests;
    // Both lists keep the server's order, which then decides between equals.
    std::ranges::partition_copy(options, std::back_inserter(functions), std::back_inserter(quests), isFunction);
    const QuestController& known = controllers().quest();
    // By rank, then by kind, then the higher level first, as -30 sorts before -20. A quest that is
    // not on offer counts as level 1, so levels only part the new ones.
    std::ranges::stable_sort(quests, {}, [&](const NpcFunctionRecord& quest) {
        return std::tuple(rankOf(quest.status), quest.label, -known.getAcceptQuestLevel(quest.id));
    });
    // One function leaves room for 3 quests. Five functions would give -1, which becomes 0: no
    // quest shows, but all five functions do.
    const size_t room = size_t(std::max(0, MOST_ANSWERS - int(functions.size())));
    if (quests.size() > room)
        quests.resize(room);
    quests.insert(quests.end(), functions.begin(), functions.end());
    return quests;
}

std::string titleOf(const NpcFunctionRecord& option) {
    const std::string title = Html::plain(option.title);
    if (isFunction(option))
        return title;
    // The title goes into the text for the status, and that into the text for the kind of quest.
    return ResourceStore::getHtmlLang("questShortType" + std::to_string(option.label),
                                      {ResourceStore::getHtmlLang("npcFun" + std::to_string(option.status), {title})});
}

} // namespace

NpcDialogPanel::NpcDialogPanel() : window_(own<NpcDialogWindow>()) {}

void NpcDialogPanel::showDialog(const SceneNpcRecord& npc, const std::string& text, const Options& options) {
    const int scene = views().curSceneType;
    // Reads the flag and clears it in one step, whatever the scene is, so an announcement holds
    // back one talk and not the next.
    const bool isNewsShown = std::exchange(controllers().tutor().flyInPending, false);
    if (!isNewsShown && (scene == SceneTypeIds::CITY || scene == SceneTypeIds::HEGEMONCITY)) {
        show();
        npcId_ = npc.id;
        window_->setNpc(npc);
        showOptions(text, arranged(options));
    }
    // Sent even when no talk has opened: the way to the NPC has ended in either case.
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, {}, {}, {TutorConstants::AUTO_FINDWAY, 0});
}

void NpcDialogPanel::showOptions(const std::string& text, const Options& options) {
    // Each talk begins with no quest asked for, so the same quest can be chosen again in a new
    // one.
    asked_.clear();
    std::vector<NpcDialogWindow::Answer> answers;
    // The callback holds a copy of the option, since the list from showDialog is a temporary and
    // gone by the time of the tap.
    for (const NpcFunctionRecord& option : options)
        answers.push_back({titleOf(option), {this, [this, option] { choose(option); }}});
    window_->setTalk(text, answers);

    const Ref<QuestRecord> quest = views().mainHud().questTrack().data();
    questRow_ = nullptr;
    // Row i belongs to option i, as setTalk has just built them in this order. Functions are left
    // out because their ids could equal that of a quest.
    for (size_t i = 0; i < options.size(); ++i)
        if (quest && !isFunction(options[i]) && options[i].id == quest->id)
            questRow_ = window_->optionRows[i];
}

// Three ways: a quest still to be done gets its text here, a function closes the talk, and a quest
// to be taken or handed in leaves it open for the server's text.
void NpcDialogPanel::choose(const NpcFunctionRecord& option) {
    if (option.status == QuestConstants::ACCPETED_QUEST_ITEM && !isFunction(option))
        return showQuest(ResourceStore::getHtmlLang("npcAccepted"), "npcAccept", {this, &NpcDialogPanel::close});
    if (isFunction(option)) {
        close();
        // OPENED means that the client has dealt with the function itself; with another result the
        // server is asked.
        if (OperationAvailability::canOper(option.label, option.npcFuncParam) == OperationAvailability::OPENED)
            return;
    } else if (!asked_[option.id].begin()) {
        // The quest has its own PendingRequest, made at the first tap; when that does not begin,
        // nothing is sent.
        return;
    }
    SceneMessages::CG_CLICK_NPC_FUNC(npcId_, option.functionId, option.id);
}

void NpcDialogPanel::setAcceptDialog(const std::string& text, int exp, int coin, int questId) {
    // The player may have closed the talk before the answer came; then it is dropped.
    if (!isOpen())
        return;
    const std::string reward =
        ResourceStore::getHtmlLang("questExp", {exp}) + ResourceStore::getHtmlLang("questTong", {coin});
    // Nothing is accepted yet: the request goes out when the player taps this answer.
    showQuest(text + "<br>" + reward, "npcAccept", {this, [this, questId] {
                                                        close();
                                                        QuestMessages::CG_ACCEPT_QUEST(questId);
                                                    }});
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, TutorConstants::FRIST_QUEST_DIALOG, 2);
}

void NpcDialogPanel::setFinishDialog(const std::string& text, int questId) {
    if (!isOpen())
        return;
    // As with accepting, the tap closes the talk and then hands the quest in.
    showQuest(text, "npcFinish", {this, [this, questId] {
                                      close();
                                      QuestMessages::CG_FINISH_QUEST(questId);
                                  }});
}

void NpcDialogPanel::showQuest(const std::string& text, const std::string& answer, const Callback<void()>& chosen) {
    window_->setTalk(text, {{ResourceStore::getHtmlLang(answer), chosen}});
    // There is exactly one answer, so the front row exists, and a tap on the tracker now means
    // this one.
    questRow_ = window_->optionRows.front();
}

bool NpcDialogPanel::answerForQuest() {
    // An own reference, because onClick may close the talk, which empties questRow_ and the
    // window's rows.
    const Ref<NpcDialogOptionItem> row = questRow_;
    if (!row)
        return false;
    const Rect place = row->bounds();
    // Plays the touch effect at the middle of the row, as if the player had tapped there.
    MouseDispatcher::effectHandler({place.x + place.width / 2, place.y + place.height / 2});
    row->onClick();
    return true;
}

// The tracker stays within reach: its tap is the next answer.
void NpcDialogPanel::onShow() {
    QuestTrackBar& tracker = views().mainHud().questTrack();
    if (tracker.parent()) // else the HUD is not shown at all
        DisplayUtil::bringToFront(&StageLayers::panel(), &tracker);
}

void NpcDialogPanel::onClose() {
    // From here on answerForQuest returns false, and the tracker's tap finds no answer.
    questRow_ = nullptr;
    window_->clear();
    // Undoes onShow, which has brought the tracker in front of the panels.
    views().mainHud().placeQuestTrack();
}
