/*
 * Decodes one NPC; the braces run the reads from left to right.
 */
#include "game/features/scene/SceneNpcRecord.h"

SceneNpcRecord SceneNpcRecord::read(ByteReader& body) {
    return {body.readInt(), body.readUTF(), body.readShort(), body.readUTF(), body.readUTF(), body.readUTF()};
}
