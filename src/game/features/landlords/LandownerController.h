#pragma once
#include "game/frame/NotBuilt.h"

class LandownerController : public UnbuiltController {};
