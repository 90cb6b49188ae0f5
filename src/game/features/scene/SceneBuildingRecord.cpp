#include "game/features/scene/SceneBuildingRecord.h"

Ref<SceneBuildingRecord> SceneBuildingRecord::read(ByteReader &body) {
    const auto building = make<SceneBuildingRecord>();
    building->id = body.readInt();
    building->name = body.readUTF();
    building->desc = body.readUTF();
    building->functionId = body.readShort();
    building->funcParam = body.readInt();
    building->x = body.readShort();
    building->y = body.readShort();
    building->npcs = body.readList(SceneNpcRecord::read);
    return building;
}
