#pragma once
#include "game/frame/NotBuilt.h"

class RoleCreationView : public UnbuiltView {};
