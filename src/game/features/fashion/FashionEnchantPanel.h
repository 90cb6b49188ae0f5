#pragma once
#include "game/frame/NotBuilt.h"

class FashionEnchantPanel : public UnbuiltView {};
