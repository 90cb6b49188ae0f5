#pragma once
#include "game/frame/NotBuilt.h"

class PlayerBuffController : public UnbuiltController {};
