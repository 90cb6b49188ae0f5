#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(NewActivityMessageHandlers, GC_CYCLE_ACTIVITY_PANEL, GC_CYCLE_ACTIVITY_INFO, GC_CYCLE_ACTIVITY_BONUS);
