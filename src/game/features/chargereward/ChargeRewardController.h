#pragma once
#include "game/frame/NotBuilt.h"

class ChargeRewardController : public UnbuiltController {};
