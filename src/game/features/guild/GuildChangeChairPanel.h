#pragma once
#include "game/frame/NotBuilt.h"

class GuildChangeChairPanel : public UnbuiltView {};
