#pragma once
#include "game/frame/NotBuilt.h"

class FashionStoneShopPanel : public UnbuiltView {};
