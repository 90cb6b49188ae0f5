#pragma once
#include "game/frame/NotBuilt.h"

class WorldBossController : public UnbuiltController {};
