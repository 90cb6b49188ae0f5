#pragma once
#include "game/frame/NotBuilt.h"

class TaxPanel : public UnbuiltView {};
