#pragma once
#include "game/frame/NotBuilt.h"

class DebateWencaiRankPanel : public UnbuiltView {};
