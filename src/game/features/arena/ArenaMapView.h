#pragma once
#include "game/frame/NotBuilt.h"

class ArenaMapView : public UnbuiltView {};
