#pragma once
#include "game/frame/NotBuilt.h"

class ChargeRewardPanel : public UnbuiltView {};
