#pragma once
#include "game/frame/NotBuilt.h"

class SceneController : public UnbuiltController {};
