#pragma once
#include "game/frame/NotBuilt.h"

class MysteryShopPanel : public UnbuiltView {};
