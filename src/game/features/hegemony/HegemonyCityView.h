#pragma once
#include "game/frame/NotBuilt.h"

class HegemonyCityView : public UnbuiltView {};
