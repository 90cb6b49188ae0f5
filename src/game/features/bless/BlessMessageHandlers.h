#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(BlessMessageHandlers, GC_BLESS_INFO, GC_BLESS_NOTICE, GC_BLESS_RESULT);
