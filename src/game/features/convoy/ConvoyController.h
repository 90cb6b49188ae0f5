#pragma once
#include "game/frame/NotBuilt.h"

class ConvoyController : public UnbuiltController {};
