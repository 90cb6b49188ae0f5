#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/PropertyPair.h"

// A player who has chosen an answer.
struct DebatePlayerRecord : DataGridRowBase {
    Long64 uid;
    std::string name;

    static Ref<DebatePlayerRecord> read(ByteReader& body) {
        const auto record = make<DebatePlayerRecord>();
        record->uid = Long64::read(body);
        record->name = body.readUTF();
        body.readList(PropertyPair::readLongKey); // properties, which no window shows
        return record;
    }
};
