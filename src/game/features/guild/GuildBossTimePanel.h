#pragma once
#include "game/frame/NotBuilt.h"

class GuildBossTimePanel : public UnbuiltView {};
