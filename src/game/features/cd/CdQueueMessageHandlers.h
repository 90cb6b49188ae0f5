/*
 * Hands a class name and three GC_CD message names to the UNBUILT_HANDLERS macro.
 */
#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(CdQueueMessageHandlers, GC_CD_LIST, GC_CD_UPDATE, GC_CD_CLEAR_COST);
