#pragma once
#include "game/features/scene/SceneBuildingRecord.h"
#include "game/features/scene/SceneObjectPropsRecord.h"

// What the server tells of one scene, once for each login.
struct SceneInfoData : Object {
    int sceneId = 0;
    std::string mapImg;
    int defaultBuildingId = 0; // where the hero stands at first
    std::vector<Ref<SceneBuildingRecord>> buildings;

    static Ref<SceneInfoData> read(ByteReader& body);

    SceneBuildingRecord* getBuilding(int id) const;                    // nothing when the scene has no such building
    void setLooks(const std::vector<SceneObjectPropsRecord>& objects); // gives the buildings their signs
};
