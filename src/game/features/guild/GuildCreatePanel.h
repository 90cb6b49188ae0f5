#pragma once
#include "game/frame/NotBuilt.h"

class GuildCreatePanel : public UnbuiltView {};
