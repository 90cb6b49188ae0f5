/*
 * Turns each message about missions into one call of the mission controller. The constructor ties
 * the opcodes to the methods; a method then takes the fields out of the body and passes them on,
 * keeping nothing itself. Every read moves the body forward, so the order of the reads is the
 * message format and must not be changed.
 */
#include "game/features/mission/MissionMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/mission/MissionController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

MissionController& missions() {
    return controllers().mission();
}

} // namespace

// A message reaches its method only through its line here, so a new handler needs both the method
// and an entry.
MissionMessageHandlers::MissionMessageHandlers() {
    on(OpcodeTable::GC_MISSION_LIST, &MissionMessageHandlers::GC_MISSION_LIST);
    on(OpcodeTable::GC_ELITE_MISSION_LIST, &MissionMessageHandlers::GC_ELITE_MISSION_LIST);
    on(OpcodeTable::GC_STAGE_LIST, &MissionMessageHandlers::GC_STAGE_LIST);
    on(OpcodeTable::GC_STAGE_DETAIL, &MissionMessageHandlers::GC_STAGE_DETAIL);
    on(OpcodeTable::GC_MISSION_STATE, &MissionMessageHandlers::GC_MISSION_STATE);
    on(OpcodeTable::GC_STAGE_STATE, &MissionMessageHandlers::GC_STAGE_STATE);
    on(OpcodeTable::GC_MISSION_NOTICE, &MissionMessageHandlers::GC_MISSION_NOTICE);
    on(OpcodeTable::GC_STAGE_LIMITED_LIST, &MissionMessageHandlers::GC_STAGE_LIMITED_LIST);
}

void MissionMessageHandlers::GC_MISSION_LIST(ByteReader& body) {
    // Read in a statement of its own, because C++ does not fix the order in which the arguments of
    // a call are evaluated. With both reads inside the call, the list could be read before the id.
    const int sceneId = body.readInt();
    missions().setMissionList(sceneId, body.readList(MissionRecord::read));
}

void MissionMessageHandlers::GC_ELITE_MISSION_LIST(ByteReader& body) {
    missions().setEliteMissionList(body.readList(MissionRecord::read));
}

void MissionMessageHandlers::GC_STAGE_LIST(ByteReader& body) {
    const int missionId = body.readInt();
    const std::string titleImage = body.readUTF();
    // The kind takes a short, unlike the id before it; reading an int here would shift the list
    // that follows.
    const int missionKind = body.readShort();
    missions().setStageList(missionId, titleImage, missionKind, body.readList(StageRecord::read));
}

void MissionMessageHandlers::GC_STAGE_DETAIL(ByteReader& body) {
    missions().showStageDetail(StageDetailRecord::read(body));
}

void MissionMessageHandlers::GC_MISSION_STATE(ByteReader& body) {
    // Declarators separated by commas are initialised from left to right, so these reads keep
    // their order. The third read can stand in the call, since it is the only one there.
    const int missionId = body.readInt(), state = body.readInt();
    missions().updateMissionState(missionId, state, body.readInt());
}

void MissionMessageHandlers::GC_STAGE_STATE(ByteReader& body) {
    // Six ints in all: four here, the star count of the mission, and the last one read within the
    // call.
    const int stageId = body.readInt(), missionId = body.readInt(), state = body.readInt(), stars = body.readInt();
    const int missionStarCount = body.readInt();
    missions().updateStageState(stageId, missionId, state, stars, missionStarCount, body.readInt());
}

void MissionMessageHandlers::GC_MISSION_NOTICE(ByteReader& body) {
    missions().showMissionNotice(body.readUTF());
}

void MissionMessageHandlers::GC_STAGE_LIMITED_LIST(ByteReader& body) {
    const int missionId = body.readInt();
    // The list holds bare ids, so the reader's own readInt serves as the element function.
    missions().setLimitedStages(missionId, body.readList(&ByteReader::readInt));
}
