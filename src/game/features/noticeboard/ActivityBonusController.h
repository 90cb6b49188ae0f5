#pragma once
#include "game/frame/NotBuilt.h"

class ActivityBonusController : public UnbuiltController {};
