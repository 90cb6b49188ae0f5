#pragma once
#include "game/frame/NotBuilt.h"

class TutorialController : public UnbuiltController {};
