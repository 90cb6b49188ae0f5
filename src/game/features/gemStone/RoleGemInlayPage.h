/*
 * Gives UnbuiltRolePage the panel id of the gem box and adds nothing else.
 */
#pragma once
#include "game/config/PanelIds.h"
#include "game/features/role/UnbuiltRolePage.h"

class RoleGemInlayPage : public UnbuiltRolePage<PanelIds::ROLE_GEM_BOX> {};
