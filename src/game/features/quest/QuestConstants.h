#pragma once

// Numbers of the quests, as the server counts them.
struct QuestConstants {
    // The kind of a quest. The smaller one comes first everywhere.
    static constexpr int ZHUXIAN = 1;  // of the main line
    static constexpr int ZHIXIAN = 2;  // beside the main line
    static constexpr int JINGYING = 3; // for the strongest

    // What an NPC has for the player. The smallest number is the most urgent one.
    static constexpr int NPC_STATE_1 = 1; // the reward of a quest
    static constexpr int NPC_STATE_2 = 2; // a new quest
    static constexpr int NPC_STATE_3 = 4; // a new quest for a higher level
    static constexpr int NPC_STATE_4 = 8; // the reward of a quest that is not done yet

    // NpcFunctionRecord::status: how an answer in a talk stands.
    static constexpr int OTHER_QUEST_ITEM = 0;
    static constexpr int ACCPET_QUEST_ITEM = 1;   // the quest can be taken
    static constexpr int FINISH_QUEST_ITEM = 2;   // the quest can be handed in
    static constexpr int ACCPETED_QUEST_ITEM = 3; // the quest is still to be done

    // NpcFunctionRecord::functionId: the answer is a function of the NPC. All others are quests.
    static constexpr int NPC_FUNCTION = 3;
};
