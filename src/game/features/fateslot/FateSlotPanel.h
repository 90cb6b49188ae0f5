#pragma once
#include "game/frame/NotBuilt.h"

class FateSlotPanel : public UnbuiltView {};
