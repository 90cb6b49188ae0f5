#pragma once
#include "game/frame/NotBuilt.h"

class CityMapView : public UnbuiltView {};
