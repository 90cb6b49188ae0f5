#pragma once
#include "game/data/FindPathTargetRecord.h"
#include "runtime/base/Ref.h"

struct QuestRecord : Object {
    FindPathTargetRecord acceptTarget; // who gives it
    FindPathTargetRecord submitTarget; // who takes it back
};
