#pragma once
#include "game/frame/NotBuilt.h"

class CycleActivityPanel : public UnbuiltView {};
