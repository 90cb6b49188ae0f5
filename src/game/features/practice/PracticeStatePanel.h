#pragma once
#include "game/frame/NotBuilt.h"

class PracticeStatePanel : public UnbuiltView {};
