#pragma once
#include "game/frame/NotBuilt.h"

class EquipEnhancePanel : public UnbuiltView {};
