#pragma once
#include "game/frame/NotBuilt.h"

class KitsPanel : public UnbuiltView {};
