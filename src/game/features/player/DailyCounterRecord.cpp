/*
 * Decodes one counter from the stream: a short, then two ints, in exactly this order.
 */
#include "game/features/player/DailyCounterRecord.h"

Ref<DailyCounterRecord> DailyCounterRecord::read(ByteReader& body) {
    const auto record = make<DailyCounterRecord>();
    record->dataType = body.readShort();
    record->times = body.readInt();
    record->maxTimes = body.readInt();
    return record;
}
