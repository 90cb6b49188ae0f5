#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(OilMessageHandlers, GC_OIL_EQUIP_ITEM, GC_OIL_EQUIP_SUCCESS, GC_OIL_BATTLE_PANEL, GC_OIL_EQUIP_PANEL);
