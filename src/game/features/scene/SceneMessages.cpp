/*
 * Packs each request into a body and sends it under its opcode; answers do not come back through
 * these calls.
 */
#include "game/features/scene/SceneMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

namespace {

// Requests that consist of nothing but their opcode use the empty default body.
void send(int opcode, const ByteWriter& body = {}) {
    NetworkFacade::instance().send(opcode, body);
}

} // namespace

void SceneMessages::CG_ENTER_SCENE(int sceneId, int flag) {
    // Order and width of the fields belong to the protocol: an int, then a single byte.
    send(OpcodeTable::CG_ENTER_SCENE, ByteWriter().writeInt(sceneId).writeByte(flag));
}

void SceneMessages::CG_OPEN_WORLDMAP() {
    send(OpcodeTable::CG_OPEN_WORLDMAP);
}

void SceneMessages::CG_CLICK_BUILDING(int buildingId) {
    send(OpcodeTable::CG_CLICK_BUILDING, ByteWriter().writeInt(buildingId));
}

void SceneMessages::CG_CLICK_NPC(int npcId) {
    send(OpcodeTable::CG_CLICK_NPC, ByteWriter().writeInt(npcId));
}

void SceneMessages::CG_ONLINEPLAYER_LIST() {
    send(OpcodeTable::CG_ONLINEPLAYER_LIST);
}

void SceneMessages::CG_CLICK_NPC_FUNC(int npcId, int kind, int id) {
    // The kind travels as a short between two ints, the same width in which `NpcFunctionRecord`
    // reads its `functionId`.
    send(OpcodeTable::CG_CLICK_NPC_FUNC, ByteWriter().writeInt(npcId).writeShort(kind).writeInt(id));
}

void SceneMessages::CG_GET_SCENE_PLAYERS() {
    send(OpcodeTable::CG_GET_SCENE_PLAYERS);
}

void SceneMessages::CG_LEAVE_SCENE(int sceneId) {
    send(OpcodeTable::CG_LEAVE_SCENE, ByteWriter().writeInt(sceneId));
}
