#pragma once
#include "game/frame/NotBuilt.h"

class BeautyReceiveMapView : public UnbuiltView {};
