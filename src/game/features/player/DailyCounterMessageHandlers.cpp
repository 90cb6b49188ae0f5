/*
 * Passes the server's news of the daily counters on to DailyCounterController. The list message
 * hands over all its records in one call of setCounters, the update message a single record
 * through updateCounter. Both decode with DailyCounterRecord::read, so a change of that layout
 * touches both.
 */
#include "game/features/player/DailyCounterMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/player/DailyCounterController.h"
#include "game/frame/ControllerRegistry.h"

DailyCounterMessageHandlers::DailyCounterMessageHandlers() {
    on(OpcodeTable::GC_DAILY_COUNTER_LIST, &DailyCounterMessageHandlers::GC_DAILY_COUNTER_LIST);
    on(OpcodeTable::GC_DAILY_COUNTER_UPDATE, &DailyCounterMessageHandlers::GC_DAILY_COUNTER_UPDATE);
}

void DailyCounterMessageHandlers::GC_DAILY_COUNTER_LIST(ByteReader& body) {
    controllers().dailyCounter().setCounters(body.readList(DailyCounterRecord::read));
}

void DailyCounterMessageHandlers::GC_DAILY_COUNTER_UPDATE(ByteReader& body) {
    controllers().dailyCounter().updateCounter(DailyCounterRecord::read(body));
}
