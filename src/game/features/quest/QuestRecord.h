#pragma once
#include "game/data/FindPathTargetRecord.h"
#include "runtime/base/Ref.h"

// Something that is counted in a quest, such as 3 of 10 bandits.
struct QuestGoalRecord {
    int id = 0;
    std::string name;
    int curCount = 0;
    int needCount = 0;

    static QuestGoalRecord read(ByteReader& body) {
        return {body.readShort(), body.readUTF(), body.readInt(), body.readInt()};
    }
};

// A quest that the player has taken, or that he could take.
struct QuestRecord : Object {
    int id = 0;
    std::string title;
    int level = 0;                     // the level that the player needs to take the quest
    int label = 0;                     // the kind: ZHUXIAN, ZHIXIAN or JINGYING of QuestConstants
    std::string story;                 // rich, as all texts below
    FindPathTargetRecord acceptTarget; // the NPC who gives the quest
    std::string acceptNpcText;
    FindPathTargetRecord submitTarget; // the NPC who gives the reward
    std::string submitNpcText;
    int rewardExp = 0;
    int rewardCoin = 0;
    std::string goalText;
    int goalType = 0;                 // COUNTED, DESCRIBED, or another one whose goal is not shown
    bool isAccomplished = false;      // the quest can be handed in
    FindPathTargetRecord doingTarget; // where the quest is carried out
    std::vector<QuestGoalRecord> goals;

    bool isTaken = false; // set by the controller: the server sends taken quests in a list of their own

    static constexpr int DESCRIBED = 1;
    static constexpr int COUNTED = 2;

    const char* nextStep() const { // the key of the text for what the player does next
        return !isTaken ? "questAcceptBtn2" : isAccomplished ? "questHandMissionBtn" : "questAutoFindBtn";
    }
    static Ref<QuestRecord> read(ByteReader& body);
};
