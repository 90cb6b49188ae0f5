#pragma once
#include "game/config/PanelIds.h"
#include "game/features/role/UnbuiltRolePage.h"

class RoleTrainPage : public UnbuiltRolePage<PanelIds::ROLE_TRAIN_BOX> {};
