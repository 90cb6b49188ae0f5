#pragma once
#include "game/frame/NotBuilt.h"

class TimeAwardPanel : public UnbuiltView {};
