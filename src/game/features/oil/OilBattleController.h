#pragma once
#include "game/frame/NotBuilt.h"

class OilBattleController : public UnbuiltController {};
