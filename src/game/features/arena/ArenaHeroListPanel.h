#pragma once
#include "game/frame/NotBuilt.h"

class ArenaHeroListPanel : public UnbuiltView {};
