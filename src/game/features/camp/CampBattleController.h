#pragma once
#include "game/frame/NotBuilt.h"

class CampBattleController : public UnbuiltController {};
