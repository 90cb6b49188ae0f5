#pragma once
#include "game/frame/NotBuilt.h"

class TimeRewardController : public UnbuiltController {};
