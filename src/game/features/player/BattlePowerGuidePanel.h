#pragma once
#include "game/frame/NotBuilt.h"

class BattlePowerGuidePanel : public UnbuiltView {};
