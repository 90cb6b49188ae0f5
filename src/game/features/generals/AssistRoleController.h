#pragma once
#include "game/frame/NotBuilt.h"

class AssistRoleController : public UnbuiltController {};
