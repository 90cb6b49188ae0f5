#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(DailyQuestMessageHandlers, GC_USE_CR_DETAIL, GC_DQ_STATE, GC_DQ_INFO, GC_DQ_STAR_REWARD,
                 GC_DQ_TARGET_LIST, GC_OFFLINE_BONUS_ICON, GC_OFFLINE_BONUS_ICON_CLEAR, GC_DQ_BONUS_ITEMS,
                 GC_DQ_STATE_LIST);
