#pragma once
#include "game/frame/NotBuilt.h"

class StoryScriptController : public UnbuiltController {};
