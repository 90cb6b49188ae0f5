#pragma once
#include "game/frame/NotBuilt.h"

class MissionListPanel : public UnbuiltView {};
