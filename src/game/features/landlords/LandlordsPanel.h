#pragma once
#include "game/frame/NotBuilt.h"

class LandlordsPanel : public UnbuiltView {};
