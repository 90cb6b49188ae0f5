#pragma once
#include "game/config/GamePropertyKeys.h"
#include "game/frame/NotBuilt.h"
#include "runtime/base/Value.h"

#include <map>

class PlayerPropertyController : public UnbuiltController {
public:
    std::map<int, Value> playerPropMap; // the player's own, by the keys of GamePropertyKeys

    int level() { return playerPropMap[GamePropertyKeys::LEVEL].toInt(); }
};
