#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(MarketMessageHandlers, GC_MALL_GOODS);
