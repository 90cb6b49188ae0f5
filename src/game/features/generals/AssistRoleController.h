#pragma once
#include "core/mvc/IController.h"
#include "game/features/generals/AssistRoleLevelRecord.h"

#include <vector>

// The levels to which a general can be cultivated, one after the other. Each is won in a battle beside an assistant.
class AssistRoleController : public IController {
public:
    std::vector<AssistRoleLevelRecord> levels; // the lowest first; the same for every player
};
