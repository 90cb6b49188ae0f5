#pragma once

// Numbers of the quests, as the server counts them.
struct QuestConstants {
    // The kind of a quest. The smaller one comes first everywhere.
    static constexpr int ZHUXIAN = 1;  // of the main line
    static constexpr int ZHIXIAN = 2;  // beside it
    static constexpr int JINGYING = 3; // for the strongest

    // What an NPC has for the player. The smallest one is the most urgent.
    static constexpr int NPC_STATE_1 = 1; // the reward of a quest
    static constexpr int NPC_STATE_2 = 2; // a new quest
    static constexpr int NPC_STATE_3 = 4; // one for a higher level
    static constexpr int NPC_STATE_4 = 8; // he waits until a quest is done

    // How a choice in a talk stands: NpcFunctionRecord::status.
    static constexpr int OTHER_QUEST_ITEM = 0;
    static constexpr int ACCPET_QUEST_ITEM = 1;   // the quest can be taken
    static constexpr int FINISH_QUEST_ITEM = 2;   // it can be handed in
    static constexpr int ACCPETED_QUEST_ITEM = 3; // it is still to be done

    // Its kind: NpcFunctionRecord::functionId. All others are quests.
    static constexpr int NPC_FUNCTION = 3;
};
