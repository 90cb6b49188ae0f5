#pragma once
#include "game/features/scene/SceneNpcRecord.h"

// One of the people of the holy city, with whom players can talk.
struct HegemonyCityPointRecord : SceneNpcRecord {
    std::string figureImg; // the character that stands in the city
    int x = 0;
    int y = 0;

    static HegemonyCityPointRecord read(ByteReader& body);
};
