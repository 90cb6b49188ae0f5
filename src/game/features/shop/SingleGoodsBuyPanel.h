#pragma once
#include "game/frame/NotBuilt.h"

class SingleGoodsBuyPanel : public UnbuiltView {};
