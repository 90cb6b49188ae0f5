#pragma once
#include "game/frame/NotBuilt.h"

class GuildMainPanel : public UnbuiltView {};
