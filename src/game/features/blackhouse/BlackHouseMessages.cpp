#include "game/features/blackhouse/BlackHouseMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void BlackHouseMessages::CG_ENTER_BLACK_HOUSE() {
    NetworkFacade::instance().send(OpcodeTable::CG_ENTER_BLACK_HOUSE);
}
