/*
 * Packs requests about missions and stages and sends each under the opcode of the same name. The
 * methods keep no state, check no ids and return nothing, so a caller cannot learn from them
 * whether a request succeeded.
 */
#include "game/features/mission/MissionMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void MissionMessages::CG_GET_NORMAL_MISSION_LIST(int sceneId) {
    NetworkFacade::instance().send(OpcodeTable::CG_GET_NORMAL_MISSION_LIST, ByteWriter().writeInt(sceneId));
}

void MissionMessages::CG_GET_ELITE_MISSION_LIST() {
    // Has no arguments and therefore sends no body, whereas the normal list is asked for by scene.
    NetworkFacade::instance().send(OpcodeTable::CG_GET_ELITE_MISSION_LIST);
}

void MissionMessages::CG_ENTER_MISSION(int missionId) {
    NetworkFacade::instance().send(OpcodeTable::CG_ENTER_MISSION, ByteWriter().writeInt(missionId));
}

void MissionMessages::CG_GET_STAGE_LIST(int missionId) {
    NetworkFacade::instance().send(OpcodeTable::CG_GET_STAGE_LIST, ByteWriter().writeInt(missionId));
}

void MissionMessages::CG_GET_STAGE_DETAIL(int stageId) {
    NetworkFacade::instance().send(OpcodeTable::CG_GET_STAGE_DETAIL, ByteWriter().writeInt(stageId));
}

void MissionMessages::CG_ENTER_STAGE(int stageId) {
    NetworkFacade::instance().send(OpcodeTable::CG_ENTER_STAGE, ByteWriter().writeInt(stageId));
}

void MissionMessages::CG_STAGE_WIPEOUT(int stageId, int times) {
    // The chained writes put the stage first and the number of times second; this order is the
    // message format.
    NetworkFacade::instance().send(OpcodeTable::CG_STAGE_WIPEOUT, ByteWriter().writeInt(stageId).writeInt(times));
}

// Takes a mission and no count, unlike CG_STAGE_WIPEOUT, so a stage id must not be passed here.
void MissionMessages::CG_ELITE_STAGE_WIPEOUT(int missionId) {
    NetworkFacade::instance().send(OpcodeTable::CG_ELITE_STAGE_WIPEOUT, ByteWriter().writeInt(missionId));
}

void MissionMessages::CG_REFRESH_RAID(int missionId) {
    NetworkFacade::instance().send(OpcodeTable::CG_REFRESH_RAID, ByteWriter().writeInt(missionId));
}
