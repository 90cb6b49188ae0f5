#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(DraugMessageHandlers, GC_DRAUG_ACK, GC_DRAUG_ITEM_PROPS, GC_DRAUG_REFRESH_VALUES);
