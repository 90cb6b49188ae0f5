#pragma once
#include "game/config/PanelIds.h"
#include "game/features/role/UnbuiltRolePage.h"

class RoleAssistPage : public UnbuiltRolePage<PanelIds::ROLE_ASSIST_BOX> {};
