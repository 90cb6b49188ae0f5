#pragma once
#include "game/frame/NotBuilt.h"

class KitBonusController : public UnbuiltController {};
