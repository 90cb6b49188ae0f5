#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(AssistRoleLevelMessageHandlers, GC_ASSIST_ROLE_LEVELS);
