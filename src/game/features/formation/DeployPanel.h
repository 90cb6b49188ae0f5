#pragma once
#include "game/frame/NotBuilt.h"

class DeployPanel : public UnbuiltView {};
