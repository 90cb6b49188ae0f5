#pragma once
#include "core/data/Long64.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/ItemTemplateRecord.h"

#include <string>

// A piece of equipment that can be oiled.
struct OilEquipSlotData {
    std::string equipName; // begins with the place where the piece is worn
    int oilLevel = 0;
    Ref<ItemInstanceRecord> equipItem;
    Ref<ItemTemplateRecord> kind;
    int equipPos = 0; // the place where it is worn, 1 to 6
    Long64 ownerId;   // the general who wears it
};
