/*
 * Puts a fresh view manager and fresh views on the bus for each test, and plays the server by
 * writing scene and world map messages field by field for the client's own handlers. What sayScene
 * tells is kept by the scene controller, where tapBuilding looks the building up again to find its
 * place on the stage. So a city must have been told, and be on show, before one of its buildings
 * is tapped.
 */
#include "tests/game/features/scene/SceneFixture.h"

#include "core/mvc/NotificationBus.h"
#include "core/ui/core/SceneBackground.h"
#include "game/config/OpcodeTable.h"
#include "game/features/scene/NpcGroupPanel.h"
#include "game/features/scene/SceneMessageHandlers.h"
#include "game/features/scene/WorldMapView.h"

SceneFixture::SceneFixture() {
    Resources::addPicture("city_headBg", 52, 52);
    NotificationBus::repalceObject(make<ViewManager>());
    views().stageLayers = layers;
    NotificationBus::repalceObject(make<CityMapView>());
    NotificationBus::repalceObject(make<WorldMapView>());
    NotificationBus::repalceObject(make<NpcGroupPanel>());
    // The scene controller comes from the registry and is not made anew here, so the cities are
    // dropped both before and after a test.
    scenes.clear();
}

SceneFixture::~SceneFixture() {
    scenes.clear();
    city().clear();
}

void SceneFixture::sayScene(int id, const std::string& map) {
    const auto person = [](ByteWriter& scene, int npc) {
        scene.writeInt(npc).writeUTF("Person " + std::to_string(npc)).writeShort(1);
        scene.writeUTF("a").writeUTF("b").writeUTF("c");
    };
    // Stops short of the number of persons: the caller must write it next, and then just as many
    // persons.
    const auto building = [&](ByteWriter& scene, int number, int function, int x, int y) -> ByteWriter& {
        scene.writeInt(id * 10 + number).writeUTF("").writeUTF("").writeShort(function).writeInt(0);
        return scene.writeShort(x).writeShort(y);
    };
    ByteWriter scene;
    scene.writeInt(id).writeUTF("").writeUTF(map).writeInt(id * 10 + 1).writeShort(3);
    person(building(scene, 1, SceneTypeIds::FUNC_NONE, 600, 300).writeShort(1), 7);
    building(scene, 2, SceneTypeIds::FUNC_HIRE_PET, 200, 300).writeShort(0);
    building(scene, 3, SceneTypeIds::FUNC_NONE, 600, 600).writeShort(2);
    person(scene, 8);
    person(scene, 9);
    scene.writeShort(2);
    scene.writeInt(id * 10 + 2).writeUTF("tavern").writeShort(0);
    // None of the buildings above has the id 999, so the client also meets an entry that leads to
    // nothing it was told of.
    scene.writeInt(999).writeUTF("nowhere").writeShort(0);
    GameServer::say<SceneMessageHandlers>(OpcodeTable::GC_SCENE_INFO, scene);
}

void SceneFixture::sayWorldMap(int current, const std::vector<int>& scenes) {
    ByteWriter map;
    map.writeInt(current).writeShort(int(scenes.size()));
    for (size_t i = 0; i < scenes.size(); ++i)
        map.writeInt(scenes[i]).writeUTF("icon").writeShort(int(i) * 400).writeShort(300).writeShort(0);
    GameServer::say<SceneMessageHandlers>(OpcodeTable::GC_WORLDMAP_INFO, map);
}

void SceneFixture::tapBuilding(int id) {
    // Integer division finds the city, as 12 / 10 = 1 for the tavern. Neither lookup is checked,
    // so the city must be known.
    const SceneBuildingRecord* building = scenes.getSceneInfo(id / 10)->getBuilding(id);
    tap(city().displayRoot().toStage({building->x + 5.0, building->y + 5.0}));
}

void SceneFixture::openBattle() {
    const auto battle = make<SceneBackground>();
    battle->id = SceneTypeIds::BATTLE;
    battle->layerType = SceneTypeIds::TOP;
    views().changeScene(battle);
}

std::string SceneFixture::asked() {
    return server.asked();
}
