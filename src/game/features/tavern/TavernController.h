#pragma once
#include "game/frame/NotBuilt.h"

class TavernController : public UnbuiltController {};
