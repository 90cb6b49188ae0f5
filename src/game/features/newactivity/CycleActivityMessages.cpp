#include "game/features/newactivity/CycleActivityMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void CycleActivityMessages::CG_CYCLE_ACTIVITY_PANEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_CYCLE_ACTIVITY_PANEL);
}
