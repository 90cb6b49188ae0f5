#pragma once
#include "game/frame/NotBuilt.h"

class StageMapPanel : public UnbuiltView {};
