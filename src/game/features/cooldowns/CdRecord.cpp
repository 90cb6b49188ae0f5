#include "game/features/cooldowns/CdRecord.h"

#include "core/net/ServerClock.h"

Ref<CdRecord> CdRecord::read(ByteReader& body) {
    const auto record = make<CdRecord>();
    record->id = body.readByte();
    record->index = body.readByte();
    record->name = body.readUTF();
    record->showInBar = body.readBoolean();
    record->opened = body.readBoolean();
    record->stateFlag = body.readByte();
    record->endTime = body.readInt();
    record->propList = body.readList(PropertyPair::read);
    return record;
}

int64_t CdRecord::secondsLeft() const {
    return int64_t(endTime) - ServerClock::getServerNowSec();
}
