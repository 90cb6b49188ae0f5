#pragma once
#include "runtime/base/Bytes.h"

// What a talent item can be merged to.
struct EudemonNameRecord {
    int id = 0; // its template
    std::string name;

    static EudemonNameRecord read(ByteReader& body) {
        EudemonNameRecord record;
        record.id = body.readInt();
        record.name = body.readUTF();
        return record;
    }
};
