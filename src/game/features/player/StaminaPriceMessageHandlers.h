#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(StaminaPriceMessageHandlers, GC_STAMINA_PRICE);
