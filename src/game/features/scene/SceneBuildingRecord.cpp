/*
 * Reads a building with its NPCs from a message, and finds one of them by id.
 */
#include "game/features/scene/SceneBuildingRecord.h"

#include <algorithm>

Ref<SceneBuildingRecord> SceneBuildingRecord::read(ByteReader& body) {
    const auto building = make<SceneBuildingRecord>();
    building->id = body.readInt();
    // Both texts must be read, or the fields after them would start at the wrong byte.
    body.readUTF(); // the name, which nobody sees
    body.readUTF(); // a description, which nobody sees
    building->functionId = body.readShort();
    building->funcParam = body.readInt();
    building->x = body.readShort();
    building->y = body.readShort();
    building->npcs = body.readList(SceneNpcRecord::read);
    return building;
}

// The pointer leads into `npcs`; adding or removing an NPC can make it invalid.
const SceneNpcRecord* SceneBuildingRecord::getNpc(int npcId) const {
    const auto found = std::ranges::find(npcs, npcId, &SceneNpcRecord::id);
    return found == npcs.end() ? nullptr : &*found;
}
