#pragma once
#include "game/frame/NotBuilt.h"

class EudemonTalentPanel : public UnbuiltView {};
