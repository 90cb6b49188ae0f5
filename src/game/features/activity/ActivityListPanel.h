#pragma once
#include "game/frame/NotBuilt.h"

class ActivityListPanel : public UnbuiltView {};
