/*
 * Reads the server's messages about cycle activities and hands the results to the controller. The
 * list carries only titles, while the info message brings one full record.
 */
#include "game/features/newactivity/NewActivityMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/newactivity/NewActivityController.h"
#include "game/frame/ControllerRegistry.h"

NewActivityMessageHandlers::NewActivityMessageHandlers() {
    on(OpcodeTable::GC_CYCLE_ACTIVITY_PANEL, &NewActivityMessageHandlers::GC_CYCLE_ACTIVITY_PANEL);
    on(OpcodeTable::GC_CYCLE_ACTIVITY_INFO, &NewActivityMessageHandlers::GC_CYCLE_ACTIVITY_INFO);
    on(OpcodeTable::GC_CYCLE_ACTIVITY_BONUS, &NewActivityMessageHandlers::GC_CYCLE_ACTIVITY_BONUS);
}

void NewActivityMessageHandlers::GC_CYCLE_ACTIVITY_PANEL(ByteReader& body) {
    controllers().cycleActivity().onActivityList(body.readList(NewActivityRecord::readTitle));
}

void NewActivityMessageHandlers::GC_CYCLE_ACTIVITY_INFO(ByteReader& body) {
    controllers().cycleActivity().onActivityInfo(NewActivityRecord::read(body));
}

void NewActivityMessageHandlers::GC_CYCLE_ACTIVITY_BONUS(ByteReader& body) {
    // Read in a statement of its own, because C++ does not fix the order in which arguments are
    // evaluated; two reads in one call could swap the ids.
    const int activityId = body.readInt();
    controllers().cycleActivity().onBonusClaimed(activityId, body.readInt());
}
