#pragma once
#include "game/frame/NotBuilt.h"

class DailyQuestController : public UnbuiltController {};
