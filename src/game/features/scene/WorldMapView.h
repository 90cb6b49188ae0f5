#pragma once
#include "game/frame/NotBuilt.h"

class WorldMapView : public UnbuiltView {};
