#pragma once
#include "game/data/FindPathTargetRecord.h"
#include "runtime/base/Ref.h"

// What is counted in a quest, as 3 of 10 bandits.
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
    int level = 0;                     // the player needs it to take the quest
    int label = 0;                     // its kind, see QuestConstants
    std::string story;                 // rich text, as all texts that follow
    FindPathTargetRecord acceptTarget; // who gives it
    std::string acceptNpcText;
    FindPathTargetRecord submitTarget; // who takes it back
    std::string submitNpcText;
    int rewardExp = 0;
    int rewardCoin = 0;
    std::string goalText;
    int goalType = 0;            // COUNTED, DESCRIBED, or none to be told
    bool isAccomplished = false; // it can be handed in
    FindPathTargetRecord doingTarget;
    std::vector<QuestGoalRecord> goals;

    bool isTaken = false; // the controller knows, by the list that it came in

    static constexpr int DESCRIBED = 1;
    static constexpr int COUNTED = 2;

    const char* nextStep() const { // what the player does next, as a language key
        return !isTaken ? "questAcceptBtn2" : isAccomplished ? "questHandMissionBtn" : "questAutoFindBtn";
    }
    static Ref<QuestRecord> read(ByteReader& body);
};
