#pragma once
#include "game/frame/NotBuilt.h"

class GuildInfoEditPanel : public UnbuiltView {};
