#include "game/features/cooldowns/CdRecord.h"

#include "core/net/ServerClock.h"

Ref<CdRecord> CdRecord::read(ByteReader& body) {
    const auto record = make<CdRecord>();
    record->id = body.readByte();
    record->index = body.readByte();
    body.readUTF(); // a name that nobody sees
    record->showInBar = body.readBoolean();
    record->opened = body.readBoolean();
    body.readByte(); // a third flag, without a meaning here
    record->endTime = body.readInt();
    record->propList = body.readList(PropertyPair::read);
    return record;
}

int64_t CdRecord::secondsLeft() const {
    return int64_t(endTime) - ServerClock::getServerNowSec();
}
