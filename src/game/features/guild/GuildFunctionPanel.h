#pragma once
#include "game/frame/NotBuilt.h"

class GuildFunctionPanel : public UnbuiltView {};
