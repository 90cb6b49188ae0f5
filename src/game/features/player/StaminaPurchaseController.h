#pragma once
#include "game/frame/NotBuilt.h"

class StaminaPurchaseController : public UnbuiltController {};
