#pragma once
#include "game/frame/NotBuilt.h"

class GodDartController : public UnbuiltController {};
