#pragma once
#include "game/frame/NotBuilt.h"

class GuildListPanel : public UnbuiltView {};
