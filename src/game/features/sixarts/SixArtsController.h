#pragma once
#include "game/frame/NotBuilt.h"

class SixArtsController : public UnbuiltController {};
