#pragma once
#include "game/frame/NotBuilt.h"

class MallPanel : public UnbuiltView {};
