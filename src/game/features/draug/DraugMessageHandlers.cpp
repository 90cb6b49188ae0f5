/*
 * Registers a handler for each message about draugs and passes what it reads to DraugController.
 */
#include "game/features/draug/DraugMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/draug/DraugController.h"
#include "game/frame/ControllerRegistry.h"

DraugMessageHandlers::DraugMessageHandlers() {
    on(OpcodeTable::GC_DRAUG_ACK, &DraugMessageHandlers::GC_DRAUG_ACK);
    on(OpcodeTable::GC_DRAUG_ITEM_PROPS, &DraugMessageHandlers::GC_DRAUG_ITEM_PROPS);
    on(OpcodeTable::GC_DRAUG_REFRESH_VALUES, &DraugMessageHandlers::GC_DRAUG_REFRESH_VALUES);
}

void DraugMessageHandlers::GC_DRAUG_ITEM_PROPS(ByteReader& body) {
    // The reads must keep the order of the message: bag as a byte, slot as a short, then the list.
    // Each read moves the reader on.
    const int bagId = body.readByte();
    const int index = body.readShort();
    const std::vector<Ref<DraugColorPropsRecord>> results = body.readList(DraugColorPropsRecord::read);
    // An outcome is numbered by its place in the list, so the first gets 0 and the third gets 2.
    for (size_t i = 0; i < results.size(); ++i)
        results[i]->index = int(i);
    controllers().draug().showBatchResults(bagId, index, results);
}

void DraugMessageHandlers::GC_DRAUG_REFRESH_VALUES(ByteReader& body) {
    controllers().draug().updateRefreshValues(body.readList(DraugRefreshValueRecord::read));
}
