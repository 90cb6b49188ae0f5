#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(BuffMessageHandlers, GC_BUFF_ADD, GC_BUFF_REMOVE, GC_BUFF_UPDATE, GC_BUFF_LIST);
