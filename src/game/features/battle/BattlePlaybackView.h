#pragma once
#include "game/frame/NotBuilt.h"

class BattlePlaybackView : public UnbuiltView {};
