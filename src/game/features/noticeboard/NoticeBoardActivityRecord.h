#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

// A reward for an activity or an event.
struct NoticeBoardActivityRecord : Object {
    int type = 0;    // 1: for an activity, 2: for an event
    int bonusId = 0; // means one reward of its type
    std::string name;
    std::string tipContent;
    int status = 0; // 0: not yet, 1: taken, 2: can be taken
    std::string icon;
    std::string detail;
    std::string timeDesc;
    int extraValue = 0;
    std::vector<PropertyPair> propertyList;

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
