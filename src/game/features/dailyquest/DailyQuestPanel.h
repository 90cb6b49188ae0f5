#pragma once
#include "game/frame/NotBuilt.h"

class DailyQuestPanel : public UnbuiltView {};
