#pragma once
#include "game/frame/NotBuilt.h"

class DailyCounterController : public UnbuiltController {};
