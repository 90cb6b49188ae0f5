#pragma once
#include "game/frame/NotBuilt.h"

class EudemonShowPanel : public UnbuiltView {};
