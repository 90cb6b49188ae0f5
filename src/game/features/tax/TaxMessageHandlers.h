#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(TaxMessageHandlers, GC_TAX_PANEL_INFO, GC_TAX_SUCCESS);
