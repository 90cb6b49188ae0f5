#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(FormationArrayMessageHandlers, GC_TALENT_LIST, GC_ARRAY_LIST, GC_ARRAY_UPDATE, GC_TALENT_UPDATE,
                 GC_USE_ARRAY_RESULT, GC_ARRAY_LEADER_POSITION);
