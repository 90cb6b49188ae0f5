#pragma once
#include "game/frame/NotBuilt.h"

class OilTwelveHeroPanel : public UnbuiltView {};
