#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(GodDartMessageHandlers, GC_GOD_DART_INFO, GC_THROW_DART_RESULT, GC_THROW_DART_START, GC_GOD_DART_END);
