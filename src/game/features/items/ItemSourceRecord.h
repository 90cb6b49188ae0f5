#pragma once
#include "game/data/FindPathTargetRecord.h"
#include "runtime/base/Ref.h"

#include <string>

// One material of an item that is merged, and where the player finds it.
struct ItemSourceRecord : Object {
    int templateId = 0;
    std::string name;
    int needCount = 0;
    int color = 0;    // the grade of quality
    int itemType = 0; // ItemTypes
    FindPathTargetRecord pathTarget;
    std::string sourceName; // of the place where it is found

    static Ref<ItemSourceRecord> read(ByteReader& body);
};
