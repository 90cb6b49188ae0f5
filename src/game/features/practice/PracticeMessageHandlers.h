#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(PracticeMessageHandlers, GC_PRACTICE_START, GC_PRACTICE_STOP);
