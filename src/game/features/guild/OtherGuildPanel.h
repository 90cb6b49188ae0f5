#pragma once
#include "game/frame/NotBuilt.h"

class OtherGuildPanel : public UnbuiltView {};
