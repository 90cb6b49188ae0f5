/*
 * Turns the server's messages about scenes into calls of the `SceneController`. The constructor
 * ties each opcode to a method, which reads the body from front to back and passes the result on.
 * Nothing is kept here between two messages.
 */
#include "game/features/scene/SceneMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/data/PlayerListRowRecord.h"
#include "game/features/scene/NpcFunctionRecord.h"
#include "game/features/scene/SceneController.h"
#include "game/features/scene/SceneIconPointRecord.h"
#include "game/features/scene/SceneNpcLocatedRecord.h"
#include "game/features/scene/SceneObjectPropsRecord.h"
#include "game/frame/ControllerRegistry.h"

namespace {

SceneController& scenes() {
    return controllers().scene();
}

} // namespace

// A new message needs its line here besides its method, since the opcode alone leads to it.
SceneMessageHandlers::SceneMessageHandlers() {
    on(OpcodeTable::GC_SCENE_INFO, &SceneMessageHandlers::GC_SCENE_INFO);
    on(OpcodeTable::GC_WORLDMAP_INFO, &SceneMessageHandlers::GC_WORLDMAP_INFO);
    on(OpcodeTable::GC_NPC_DIALOG, &SceneMessageHandlers::GC_NPC_DIALOG);
    on(OpcodeTable::GC_SCENE_PLAYER_LIST, &SceneMessageHandlers::GC_SCENE_PLAYER_LIST);
    on(OpcodeTable::GC_MYSTERIOUS_NPC_ADD, &SceneMessageHandlers::GC_MYSTERIOUS_NPC_ADD);
    on(OpcodeTable::GC_MYSTERIOUS_NPC_REMOVE, &SceneMessageHandlers::GC_MYSTERIOUS_NPC_REMOVE);
}

void SceneMessageHandlers::GC_SCENE_INFO(ByteReader& body) {
    // The scene gets its own variable because C++ does not fix the order in which arguments are
    // evaluated. Read within the call, the list of objects could be taken from the body before the
    // scene that precedes it.
    const Ref<SceneInfoData> scene = SceneInfoData::read(body);
    scenes().sceneInfoReceived(scene, body.readList(SceneObjectPropsRecord::read));
}

void SceneMessageHandlers::GC_WORLDMAP_INFO(ByteReader& body) {
    const int currentSceneId = body.readInt();
    scenes().worldMapReceived(currentSceneId, body.readList(SceneIconPointRecord::read));
}

void SceneMessageHandlers::GC_NPC_DIALOG(ByteReader& body) {
    // The id and the text stand before the choices, so both are read in statements of their own.
    const int npcId = body.readInt();
    const std::string text = body.readUTF();
    scenes().npcDialogReceived(npcId, text, body.readList(NpcFunctionRecord::read));
}

void SceneMessageHandlers::GC_SCENE_PLAYER_LIST(ByteReader& body) {
    scenes().onScenePlayers(body.readList(PlayerListRowRecord::read));
}

void SceneMessageHandlers::GC_MYSTERIOUS_NPC_ADD(ByteReader& body) {
    // Each entry brings the full NPC along with his place, as his building may not list him.
    scenes().mysteriousNpcsAdded(body.readList(SceneNpcLocatedRecord::read));
}

void SceneMessageHandlers::GC_MYSTERIOUS_NPC_REMOVE(ByteReader& body) {
    // Places are enough here: three ints for each NPC, which together say who leaves which
    // building.
    scenes().mysteriousNpcsRemoved(body.readList(NpcLocationRecord::read));
}
