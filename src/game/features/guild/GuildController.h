#pragma once
#include "game/frame/NotBuilt.h"

class GuildController : public UnbuiltController {
public:
    void updateGuildIcon() { notBuilt("GuildController::updateGuildIcon"); }
    void openGuild() { notBuilt("GuildController::openGuild"); }
};
