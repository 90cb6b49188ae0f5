#pragma once
#include "game/frame/NotBuilt.h"

class BlessController : public UnbuiltController {};
