#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// One way to raise the battle force, as the server advises it.
struct PlayerGuideEntryRecord {
    int funcId = 0; // the feature that helps: see AdvisedFeature and BattlePowerGuidePanel
    std::string category;
    std::string desc;

    static PlayerGuideEntryRecord read(ByteReader& body) { return {body.readInt(), body.readUTF(), body.readUTF()}; }
};
