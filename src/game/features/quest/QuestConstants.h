#pragma once

// The kinds and states of quests.
struct QuestConstants {
    static constexpr int ZHUXIAN = 1; // the main story
    static constexpr int ZHIXIAN = 2;
    static constexpr int JINGYING = 3; // elite

    // Lists, and the tabs of the log.
    static constexpr int QUEST_DOING = 0;
    static constexpr int QUEST_ACCEPT = 1;

    // What a choice in a talk is.
    static constexpr int OTHER_QUEST_ITEM = 0;
    static constexpr int ACCPET_QUEST_ITEM = 1;
    static constexpr int FINISH_QUEST_ITEM = 2;
    static constexpr int ACCPETED_QUEST_ITEM = 3;

    // What a talk is about.
    static constexpr int FINISH_QUEST_DIALOG = 0;
    static constexpr int ACCPETED_QUEST_DIALOG = 1;
    static constexpr int ACCPET_QUEST_DIALOG = 2;

    // What an NPC has for the player. The lowest counts most.
    static constexpr int NPC_STATE_1 = 1; // a reward,
    static constexpr int NPC_STATE_2 = 2; // a new quest,
    static constexpr int NPC_STATE_3 = 4; // one for higher levels,
    static constexpr int NPC_STATE_4 = 8; // or the end of one that is under way

    // The quest that the HUD shows.
    static constexpr int TRACK_FISHISH = 1;
    static constexpr int TRACK_DOING = 2;
    static constexpr int TRACK_APPECT = 3; // can be accepted
    static constexpr int TRACK_OTHER = 4;  // none
};
