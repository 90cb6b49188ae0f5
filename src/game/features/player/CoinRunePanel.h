#pragma once
#include "game/frame/NotBuilt.h"

class CoinRunePanel : public UnbuiltView {};
