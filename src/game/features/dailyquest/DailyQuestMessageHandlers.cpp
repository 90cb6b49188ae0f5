#include "game/features/dailyquest/DailyQuestMessageHandlers.h"

#include "game/features/dailyquest/DailyQuestController.h"
#include "game/frame/ControllerRegistry.h"

DailyQuestMessageHandlers::DailyQuestMessageHandlers()
    : UNBUILT_MESSAGES(GC_DQ_STATE, GC_DQ_INFO, GC_DQ_STAR_REWARD, GC_DQ_TARGET_LIST, GC_OFFLINE_BONUS_ICON,
                       GC_OFFLINE_BONUS_ICON_CLEAR, GC_DQ_BONUS_ITEMS, GC_DQ_STATE_LIST) {
    on(OpcodeTable::GC_USE_CR_DETAIL, &DailyQuestMessageHandlers::GC_USE_CR_DETAIL);
}

void DailyQuestMessageHandlers::GC_USE_CR_DETAIL(ByteReader& body) {
    const int cost = body.readShort();
    const int coinsPerUse = body.readInt();
    ControllerRegistry::instance().dailyTask().showCoinRuneDetail(cost, coinsPerUse);
}
