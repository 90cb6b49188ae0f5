#pragma once
#include "game/frame/NotBuilt.h"

class GodDartMapView : public UnbuiltView {};
