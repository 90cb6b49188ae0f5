#pragma once
#include "game/frame/NotBuilt.h"

class NpcDialogPanel : public UnbuiltView {};
