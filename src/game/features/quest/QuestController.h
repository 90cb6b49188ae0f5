#pragma once
#include "game/frame/NotBuilt.h"

#include <string>

class QuestController : public UnbuiltController {
public:
    // What an NPC has for the player: 1 the reward of a quest, 2 a new quest, higher numbers for less; 0 nothing.
    int getNpcQuestState(int) const {
        notBuilt("QuestController::getNpcQuestState");
        return 0;
    }
    std::string getNpcStateIcon(int) const { // an effect's name
        notBuilt("QuestController::getNpcStateIcon");
        return "";
    }
    void refreshAcceptQuests() { notBuilt("QuestController::refreshAcceptQuests"); }
};
