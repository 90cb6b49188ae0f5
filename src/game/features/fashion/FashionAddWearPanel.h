#pragma once
#include "game/frame/NotBuilt.h"

class FashionAddWearPanel : public UnbuiltView {};
