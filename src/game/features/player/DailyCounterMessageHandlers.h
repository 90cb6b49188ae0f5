#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(DailyCounterMessageHandlers, GC_DAILY_COUNTER_LIST, GC_DAILY_COUNTER_UPDATE);
