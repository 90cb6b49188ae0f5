#pragma once
#include "game/frame/NotBuilt.h"

class BeautyController : public UnbuiltController {};
