#pragma once
#include "game/frame/NotBuilt.h"

class BlessMapView : public UnbuiltView {};
