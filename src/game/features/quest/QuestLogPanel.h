#pragma once
#include "game/frame/NotBuilt.h"

class QuestLogPanel : public UnbuiltView {};
