#pragma once
#include "game/frame/NotBuilt.h"

class BlackHouseMapView : public UnbuiltView {};
