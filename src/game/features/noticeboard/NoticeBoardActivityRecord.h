#pragma once
#include "game/data/PropertyPair.h"
#include "game/features/noticeboard/NoticeBoardTypes.h"
#include "runtime/base/Ref.h"

// A reward for an activity or an event.
struct NoticeBoardActivityRecord : Object {
    int type = 0;    // NoticeBoardTypes::ACTIVITY, EVENT
    int bonusId = 0; // unique among the rewards of the same type
    std::string name;
    std::string tipContent;
    int status = 0; // NoticeBoardStates
    std::string detail;
    std::string timeDesc;

    bool isClaimable() const { return status == NoticeBoardStates::GETING; }

    static Ref<NoticeBoardActivityRecord> read(ByteReader& body) {
        const auto record = make<NoticeBoardActivityRecord>();
        record->bonusId = body.readInt();
        record->name = body.readUTF();
        record->tipContent = body.readUTF();
        record->status = body.readByte();
        body.readUTF(); // an icon, in place of which the row shows one for the status
        record->detail = body.readUTF();
        record->timeDesc = body.readUTF();
        body.readInt();
        body.readList(PropertyPair::read);
        return record;
    }
};
