#pragma once
#include "game/frame/NotBuilt.h"

class OilEquipPanel : public UnbuiltView {};
