#pragma once
#include "game/frame/NotBuilt.h"

class TavernPanel : public UnbuiltView {};
