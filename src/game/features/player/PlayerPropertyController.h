#pragma once
#include "game/config/GamePropertyKeys.h"
#include "game/features/player/PlayerBriefData.h"
#include "game/frame/NotBuilt.h"
#include "runtime/base/Value.h"

#include <map>

class PlayerPropertyController : public UnbuiltController {
public:
    PlayerBriefData playerBrief;        // of the last role that was played
    std::map<int, Value> playerPropMap; // the player's own, by the keys of GamePropertyKeys

    int level() { return playerPropMap[GamePropertyKeys::LEVEL].toInt(); }
    void reportLogin() { notBuilt("PlayerPropertyController::reportLogin"); } // to the publisher
};
