#pragma once
#include "game/frame/NotBuilt.h"

class EudemonMapView : public UnbuiltView {};
