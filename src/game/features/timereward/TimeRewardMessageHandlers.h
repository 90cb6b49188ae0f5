#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(TimeRewardMessageHandlers, GC_TIMEREWARD_INFO, GC_TIMEREWARD_GOT);
