#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

// A reward for logging in day by day.
struct NoticeBoardEntryRecord : Object {
    int bonusId = 0;
    std::string name;
    std::string tipContent;
    int status = 0; // as of an activity; 3: can be taken while the counter LOGINBONUS is above 0
    std::vector<PropertyPair> propertyList;

    static Ref<NoticeBoardEntryRecord> read(ByteReader& body) {
        const auto record = make<NoticeBoardEntryRecord>();
        record->bonusId = body.readInt();
        record->name = body.readUTF();
        record->tipContent = body.readUTF();
        record->status = body.readByte();
        record->propertyList = body.readList(PropertyPair::read);
        return record;
    }
};
