#pragma once
#include "game/frame/NotBuilt.h"

class ActivityController : public UnbuiltController {};
