#pragma once
#include "core/mvc/IController.h"
#include "game/features/quest/QuestRecord.h"

#include <vector>

// The player's quests, as the server has told them: those that he has taken, and those that he could take. The first of
// them is the one that the HUD follows. With every change the log, the tracker, the marks over the buildings and the
// guides of a new player follow, in this order.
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
    int moveQuestId = 0;                             // whose text the player has read last, or for which he has set off
    bool isMoveQuestAccomplished() const;

    // What an NPC has for the player, see QuestConstants; 0 for nothing. And the mark over his head for it.
    int getNpcQuestState(int npcId) const;
    std::string getNpcStateIcon(int state) const; // an effect's name
    void refreshAcceptQuests();                   // the player's level has changed, and with it what he can take

    // ---- What the server says

    void setDoingQuests(const Quests& quests);
    void setAcceptQuests(const Quests& quests);
    void updateDoingQuest(const Ref<QuestRecord>& quest); // a new one, or news of one
    void mergeAcceptQuests(const Quests& quests);
    void removeAcceptQuest(int questId);               // it has been taken
    void removeDoingQuest(int questId, bool finished); // handed in, or given up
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
