#pragma once
#include "game/frame/NotBuilt.h"

class QuickMergePanel : public UnbuiltView {};
