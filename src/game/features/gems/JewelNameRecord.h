#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// A kind of gem that another one can become.
struct JewelNameRecord {
    static constexpr int GEMS_EACH = 3; // gems that become a better one

    int id = 0; // its template
    std::string name;

    static JewelNameRecord read(ByteReader& body) {
        const int id = body.readInt();
        return {id, body.readUTF()};
    }
};
