#pragma once
#include "game/frame/NotBuilt.h"

class IdlePracticeController : public UnbuiltController {};
