#pragma once
#include "game/frame/NotBuilt.h"

class RolePanel : public UnbuiltView {};
