#pragma once

// Requests about quests.
struct QuestMessages {
    static void CG_ACCEPT_QUEST(int questId);
    static void CG_FINISH_QUEST(int questId); // hands it in
    static void CG_GIVE_UP_QUEST(int questId);
};
