#pragma once
#include "game/frame/NotBuilt.h"

class NpcGroupPanel : public UnbuiltView {};
