#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(SixArtsMessageHandlers, GC_SIX_ARTS_DICE, GC_SIX_ARTS_INFO, GC_SIX_ARTS_VALUES);
