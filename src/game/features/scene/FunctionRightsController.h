#pragma once
#include "core/data/BitSet.h"
#include "game/config/FunctionRightIds.h"
#include "game/frame/NotBuilt.h"

class FunctionRightsController : public UnbuiltController {
public:
    BitSet rightFlags{FunctionRightIds::_SIZE}; // what is open
};
