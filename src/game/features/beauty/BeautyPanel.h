#pragma once
#include "game/frame/NotBuilt.h"

class BeautyPanel : public UnbuiltView {};
