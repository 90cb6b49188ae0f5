#pragma once
#include "game/frame/NotBuilt.h"

class SkillStonePanel : public UnbuiltView {};
