#pragma once
#include "game/frame/NotBuilt.h"

class StoryPlayerView : public UnbuiltView {};
