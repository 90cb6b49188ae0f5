#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(ActivityBonusMessageHandlers, GC_NOTICE_BOARD_LIST, GC_NOTICE_BOARD_ACTIVITY_LIST,
                 GC_NOTICE_BOARD_ACTIVITY_UPDATE, GC_NOTICE_BOARD_ACTIVITY_STATUS);
