/*
 * Decodes the server's two messages about the time reward and passes them to its controller.
 */
#include "game/features/timereward/TimeRewardMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/timereward/TimeRewardController.h"
#include "game/frame/ControllerRegistry.h"

TimeRewardMessageHandlers::TimeRewardMessageHandlers() {
    on(OpcodeTable::GC_TIMEREWARD_INFO, &TimeRewardMessageHandlers::GC_TIMEREWARD_INFO);
    on(OpcodeTable::GC_TIMEREWARD_GOT, &TimeRewardMessageHandlers::GC_TIMEREWARD_GOT);
}

void TimeRewardMessageHandlers::GC_TIMEREWARD_INFO(ByteReader& body) {
    // Read in a statement of its own: C++ does not fix the order in which arguments are evaluated,
    // and the time precedes the list in the body.
    const int dueTime = body.readInt();
    controllers().timeReward().setRewardInfo(dueTime, body.readList(ItemInstanceRecord::read));
}

void TimeRewardMessageHandlers::GC_TIMEREWARD_GOT(ByteReader& body) {
    body.readByte(); // always the same
    controllers().timeReward().onRewardGot();
}
