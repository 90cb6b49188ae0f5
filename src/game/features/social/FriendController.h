#pragma once
#include "game/data/PlayerListRowRecord.h"
#include "game/frame/NotBuilt.h"

class FriendController : public UnbuiltController {
public:
    void setScenePlayers(const std::vector<Ref<PlayerListRowRecord>>&) {
        notBuilt("FriendController::setScenePlayers");
    }
};
