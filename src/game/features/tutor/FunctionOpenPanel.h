#pragma once
#include "game/frame/NotBuilt.h"

class FunctionOpenPanel : public UnbuiltView {};
