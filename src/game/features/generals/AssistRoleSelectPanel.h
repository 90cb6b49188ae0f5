#pragma once
#include "game/frame/NotBuilt.h"

class AssistRoleSelectPanel : public UnbuiltView {};
