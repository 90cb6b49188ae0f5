#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// An NPC who stands at a building.
struct SceneNpcRecord {
    int id = 0;
    std::string name;
    int level = 0;
    std::string mapHeadImg;   // the head over the building
    std::string groupHeadImg; // the head in the window of all NPCs at the building
    std::string bodyImg;      // the portrait in a talk

    static SceneNpcRecord read(ByteReader& body);
};
