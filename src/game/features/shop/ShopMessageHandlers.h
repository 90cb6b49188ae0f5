#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(ShopMessageHandlers, GC_CARRYSHOP_GOODS, GC_MISTERYSHOP_GOODS, GC_MISTERYSHOP_RECORDS,
                 GC_MISTERYSHOP_GOODS_STATE, GC_SINGLE_INFO);
