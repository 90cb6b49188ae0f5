#pragma once
#include "game/frame/NotBuilt.h"

class EudemonController : public UnbuiltController {};
