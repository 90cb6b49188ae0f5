#include "game/features/dailyquest/DailyQuestMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void DailyQuestMessages::CG_USE_CR_DETAIL() {
    NetworkFacade::instance().send(OpcodeTable::CG_USE_CR_DETAIL);
}

void DailyQuestMessages::CG_TOP_BONUS(int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_TOP_BONUS, ByteWriter().writeByte(index));
}
