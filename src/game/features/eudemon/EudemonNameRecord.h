#pragma once
#include "runtime/base/Bytes.h"

// The kind of an item, with its name.
struct EudemonNameRecord {
    int id = 0; // an item's template
    std::string name;

    static EudemonNameRecord read(ByteReader& body) {
        EudemonNameRecord record;
        record.id = body.readInt();
        record.name = body.readUTF();
        return record;
    }
};
