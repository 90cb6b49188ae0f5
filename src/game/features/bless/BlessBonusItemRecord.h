#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// An item that has come out of a blessing.
struct BlessBonusItemRecord {
    int itemTmplId = 0;
    std::string itemName;
    int count = 0;
    int color = 0; // a grade of QualityColors

    static BlessBonusItemRecord read(ByteReader& body) {
        BlessBonusItemRecord record;
        record.itemTmplId = body.readInt();
        record.itemName = body.readUTF();
        record.count = body.readInt();
        record.color = body.readByte();
        return record;
    }
};
