/*
 * Reads an NPC and then his place, which reuses his id.
 */
#include "game/features/scene/SceneNpcLocatedRecord.h"

SceneNpcLocatedRecord SceneNpcLocatedRecord::read(ByteReader& body) {
    const SceneNpcRecord npc = SceneNpcRecord::read(body);
    // Braces evaluate from left to right, so the scene is read before the building.
    return {npc, {body.readInt(), body.readInt(), npc.id}};
}
