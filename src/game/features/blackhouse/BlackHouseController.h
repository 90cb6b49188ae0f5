#pragma once
#include "game/frame/NotBuilt.h"

class BlackHouseController : public UnbuiltController {};
