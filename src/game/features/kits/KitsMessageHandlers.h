#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(KitsMessageHandlers, GC_KITS_INFO, GC_KITS_STATUS, GC_KITS_LIST);
