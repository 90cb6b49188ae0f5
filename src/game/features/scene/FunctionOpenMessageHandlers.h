#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(FunctionOpenMessageHandlers, GC_FUNCTION_RIGHTS, GC_FUNCTION_OPEN);
