#pragma once
#include "game/frame/NotBuilt.h"

class FashionController : public UnbuiltController {};
