#pragma once
#include "game/frame/NotBuilt.h"

class BattleController : public UnbuiltController {};
