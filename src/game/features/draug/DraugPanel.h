#pragma once
#include "game/frame/NotBuilt.h"

class DraugPanel : public UnbuiltView {};
