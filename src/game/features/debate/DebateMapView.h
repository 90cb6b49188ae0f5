#pragma once
#include "game/frame/NotBuilt.h"

class DebateMapView : public UnbuiltView {};
