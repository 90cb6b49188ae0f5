#pragma once
#include "game/frame/NotBuilt.h"

class GuildPrayPanel : public UnbuiltView {};
