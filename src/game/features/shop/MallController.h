#pragma once
#include "game/frame/NotBuilt.h"

class MallController : public UnbuiltController {};
