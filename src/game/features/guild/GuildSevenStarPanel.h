#pragma once
#include "game/frame/NotBuilt.h"

class GuildSevenStarPanel : public UnbuiltView {};
