/*
 * Sends the three requests about cycle activities, each under its own opcode; the one for the
 * panel has no body.
 */
#include "game/features/newactivity/CycleActivityMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void CycleActivityMessages::CG_CYCLE_ACTIVITY_PANEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_CYCLE_ACTIVITY_PANEL);
}

void CycleActivityMessages::CG_CYCLE_ACTIVITY_INFO(int activityId) {
    NetworkFacade::instance().send(OpcodeTable::CG_CYCLE_ACTIVITY_INFO, ByteWriter().writeInt(activityId));
}

void CycleActivityMessages::CG_GET_CYCLE_ACTIVITY_BONUS(int activityId, int entryId) {
    // The activity comes before the entry. Both are ints, so the compiler would not notice an
    // exchange.
    NetworkFacade::instance().send(OpcodeTable::CG_GET_CYCLE_ACTIVITY_BONUS,
                                   ByteWriter().writeInt(activityId).writeInt(entryId));
}
