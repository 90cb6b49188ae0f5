#pragma once
#include "game/frame/NotBuilt.h"

class ArrayTalentController : public UnbuiltController {};
