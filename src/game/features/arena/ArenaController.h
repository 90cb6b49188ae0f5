#pragma once
#include "game/frame/NotBuilt.h"

class ArenaController : public UnbuiltController {};
