#pragma once
#include "game/frame/NotBuilt.h"

class StageInfoPanel : public UnbuiltView {};
