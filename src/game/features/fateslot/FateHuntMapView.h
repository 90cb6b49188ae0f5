#pragma once
#include "game/frame/NotBuilt.h"

class FateHuntMapView : public UnbuiltView {};
