#pragma once
#include "game/frame/NotBuilt.h"

class ConvoyMapView : public UnbuiltView {};
