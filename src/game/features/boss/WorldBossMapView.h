#pragma once
#include "game/frame/NotBuilt.h"

class WorldBossMapView : public UnbuiltView {};
