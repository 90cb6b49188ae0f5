#pragma once
#include "game/frame/NotBuilt.h"

class GuildController : public UnbuiltController {};
