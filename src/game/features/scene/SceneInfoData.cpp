/*
 * Reads a scene with its buildings, finds a building by id, and adds the signs, which come in a
 * separate list.
 */
#include "game/features/scene/SceneInfoData.h"

#include <algorithm>

Ref<SceneInfoData> SceneInfoData::read(ByteReader& body) {
    const auto scene = make<SceneInfoData>();
    scene->sceneId = body.readInt();
    body.readUTF(); // the name, of which SceneNamePlate has a picture
    scene->mapImg = body.readUTF();
    scene->defaultBuildingId = body.readInt();
    scene->buildings = body.readList(SceneBuildingRecord::read);
    return scene;
}

// The scene keeps the ownership, but the caller may change the building through the pointer.
SceneBuildingRecord* SceneInfoData::getBuilding(int id) const {
    const auto found = std::ranges::find(buildings, id, &SceneBuildingRecord::id);
    return found == buildings.end() ? nullptr : found->get();
}

void SceneInfoData::setLooks(const std::vector<SceneObjectPropsRecord>& objects) {
    // Looks without a matching building are skipped, and a building without looks keeps its
    // `buildImg`.
    for (const SceneObjectPropsRecord& object : objects)
        if (SceneBuildingRecord* building = getBuilding(object.id))
            building->buildImg = object.objectImg;
}
