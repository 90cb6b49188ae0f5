#pragma once
#include "game/features/scene/SceneNpcRecord.h"

// Somebody who stands in the holy city and can be spoken to.
struct HegemonyCityPointRecord : SceneNpcRecord {
    std::string figureImg; // as he stands there
    int x = 0;
    int y = 0;

    static HegemonyCityPointRecord read(ByteReader& body);
};
