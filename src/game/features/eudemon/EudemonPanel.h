#pragma once
#include "game/frame/NotBuilt.h"

class EudemonPanel : public UnbuiltView {};
