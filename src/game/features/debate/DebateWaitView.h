#pragma once
#include "game/frame/NotBuilt.h"

class DebateWaitView : public UnbuiltView {};
