#pragma once
#include "game/frame/NotBuilt.h"

class TaxLevyController : public UnbuiltController {};
