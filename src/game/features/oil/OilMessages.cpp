#include "game/features/oil/OilMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void OilMessages::CG_OPEN_OIL_BATTLE_PANEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_OIL_BATTLE_PANEL);
}
