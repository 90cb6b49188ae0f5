#pragma once
#include "core/mvc/IController.h"
#include "game/features/quest/QuestRecord.h"

#include <vector>

// The player's quests, as the server has told them: those that he has taken, and those that he could take. The HUD
// follows the first of them. Every change is passed on to the log, the tracker, the marks over the buildings and the
// guides of a new player, in this order.
class QuestController : public IController {
public:
    using Quests = std::vector<Ref<QuestRecord>>; // main quests first, then by their level

    const Quests& doingQuests() const { return doing_; }
    const Quests& acceptQuests() const { return acceptable_; }
    Ref<QuestRecord> findQuest(int questId) const; // in either list
    int getAcceptQuestLevel(int questId) const;    // 1 for a quest that cannot be taken

    // Sends the hero where the quest goes on. False when the player's level is too low for a main quest: then there is
    // only something to read about it.
    bool followQuest(const Ref<QuestRecord>& quest);
    static bool isTooHigh(const QuestRecord& quest); // a main quest above the player's level
    int moveQuestId = 0; // the quest that the player has read last, or for which his hero has set off
    bool isMoveQuestAccomplished() const;

    int getNpcQuestState(int npcId) const;        // what an NPC has for the player: QuestConstants, or 0 for nothing
    std::string getNpcStateIcon(int state) const; // the name of the effect over the NPC's head
    void refreshAcceptQuests();                   // the player has another level, and can take other quests

    // ---- What the server says

    void setDoingQuests(const Quests& quests);
    void setAcceptQuests(const Quests& quests);
    void updateDoingQuest(const Ref<QuestRecord>& quest); // a quest that is known, or a new one
    void mergeAcceptQuests(const Quests& quests);
    void removeAcceptQuest(int questId);               // the player has taken it
    void removeDoingQuest(int questId, bool finished); // the player has handed it in, or else given it up
    void updateQuestProgress(int questId, bool accomplished, int goalIndex, int count);
    void showAcceptDialog(const std::string& text, int exp, int coin, int questId);
    void showFinishDialog(const std::string& text, int questId);

    void clear() override;

private:
    void refresh();
    Ref<QuestRecord> nextQuest() const;
    void clickQuestNpc();

    Quests doing_;
    Quests acceptable_;
};
