/*
 * Names five fate messages whose handlers are not built.
 */
#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(FateSlotMessageHandlers, GC_FATE_HUNTER_LIST, GC_FATE_HUNTER_STATE, GC_HUNTED_FATE_LIST,
                 GC_FATE_EXP_TABLE, GC_FATESLOT_DEBRIS_PANEL);
