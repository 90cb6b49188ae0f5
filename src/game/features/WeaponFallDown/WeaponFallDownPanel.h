#pragma once
#include "game/frame/NotBuilt.h"

class WeaponFallDownPanel : public UnbuiltView {};
