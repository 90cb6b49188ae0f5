#pragma once
#include "game/data/PropertyPair.h"
#include "game/features/noticeboard/NoticeBoardTypes.h"
#include "runtime/base/Ref.h"

// A reward for an activity or an event.
struct NoticeBoardActivityRecord : Object {
    int type = 0;    // NoticeBoardTypes::ACTIVITY, EVENT
    int bonusId = 0; // means one reward of its type
    std::string name;
    std::string tipContent;
    int status = 0; // NoticeBoardStates
    std::string icon;
    std::string detail;
    std::string timeDesc;
    int extraValue = 0;
    std::vector<PropertyPair> propertyList;

    bool isClaimable() const { return status == NoticeBoardStates::GETING; }

    static Ref<NoticeBoardActivityRecord> read(ByteReader& body) {
        const auto record = make<NoticeBoardActivityRecord>();
        record->bonusId = body.readInt();
        record->name = body.readUTF();
        record->tipContent = body.readUTF();
        record->status = body.readByte();
        record->icon = body.readUTF();
        record->detail = body.readUTF();
        record->timeDesc = body.readUTF();
        record->extraValue = body.readInt();
        record->propertyList = body.readList(PropertyPair::read);
        return record;
    }
};
