#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// Somebody who stands at a building.
struct SceneNpcRecord {
    int id = 0;
    std::string name;
    int level = 0;
    std::string mapHeadImg;   // over his building
    std::string groupHeadImg; // among those who stand with him
    std::string bodyImg;      // while he talks

    static SceneNpcRecord read(ByteReader& body);
};
