#pragma once
#include "game/features/scene/SceneBuildingRecord.h"
#include "game/features/scene/SceneObjectPropsRecord.h"

// What the server has told of one scene, once for each login.
struct SceneInfoData : Object {
    int sceneId = 0;
    std::string mapImg;
    int defaultBuildingId = 0; // where the hero stands when he comes in
    std::vector<Ref<SceneBuildingRecord>> buildings;

    static Ref<SceneInfoData> read(ByteReader& body);

    SceneBuildingRecord* getBuilding(int id) const;                    // nothing when it has none such
    void setLooks(const std::vector<SceneObjectPropsRecord>& objects); // of its buildings
};
