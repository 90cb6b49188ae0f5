#pragma once
#include "core/config/SceneTypeIds.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/CitySceneLayer.h"
#include "game/features/scene/SceneController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/PackageFiles.h"
#include "tests/support/Resources.h"

// A player who has just logged in, and a server that tells him of cities. Each has a hall at (600, 300), where he
// arrives, with the NPC 7; a tavern at (200, 300), which only the server can open; and an inn at (600, 600) with the
// NPCs 8 and 9. Their ids are 1, 2 and 3 behind that of the city: 11, 12, 13.
class SceneFixture : public LayersFixture {
protected:
    static constexpr int HALL = 11, TAVERN = 12, INN = 13;

    SceneFixture();
    ~SceneFixture() override;

    void arrive() { sayScene(1); } // the first city
    static void sayScene(int id, const std::string& map = "");
    static void sayWorldMap(int current, const std::vector<int>& scenes); // each 400 px from the one before
    void tapBuilding(int id);
    void openBattle(); // another scene above the city

    // What the client has asked since the last time, as "1007(12) 1005(1,0)".
    std::string asked();

    CityMapView& city() { return views().city(); }
    SceneController& scenes = controllers().scene();
    const PackageFiles package; // which has no files
    GameServer server;
    const Resources resources{"<npcGroupUI x='250' y='230' w='460' h='150'/><npcGroupGrid x='35' y='20'/>"};
};
