#pragma once
#include "game/frame/NotBuilt.h"

class MoneyTreePanel : public UnbuiltView {};
