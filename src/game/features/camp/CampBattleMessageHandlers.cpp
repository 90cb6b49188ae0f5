/*
 * Turns the bytes of the camp messages into records and calls the matching method of
 * CampBattleController. The constructor ties each opcode to its handler; from there a message is
 * read once, front to back, and handed on. No state is kept here, and decisions are left to the
 * controller. The order and width of the reads are the format of the message, so they can change
 * only together with the server.
 */
#include "game/features/camp/CampBattleMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/camp/CampBattleController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

CampBattleController& camp() {
    return controllers().camp();
}

} // namespace

CampBattleMessageHandlers::CampBattleMessageHandlers() {
    // A handler that is not tied to its opcode here is never reached, so a new message needs both
    // a method and a line in this list.
    on(OpcodeTable::GC_CAMP_BATTLE_OPEN, &CampBattleMessageHandlers::GC_CAMP_BATTLE_OPEN);
    on(OpcodeTable::GC_CAMP_BATTLE_INFO, &CampBattleMessageHandlers::GC_CAMP_BATTLE_INFO);
    on(OpcodeTable::GC_CAMP_STARTED, &CampBattleMessageHandlers::GC_CAMP_STARTED);
    on(OpcodeTable::GC_CAMP_STOPPED, &CampBattleMessageHandlers::GC_CAMP_STOPPED);
    on(OpcodeTable::GC_CAMP_FIGHT_LIST, &CampBattleMessageHandlers::GC_CAMP_FIGHT_LIST);
    on(OpcodeTable::GC_CAMP_SIDE_LIST, &CampBattleMessageHandlers::GC_CAMP_SIDE_LIST);
    on(OpcodeTable::GC_CAMP_SCORE, &CampBattleMessageHandlers::GC_CAMP_SCORE);
    on(OpcodeTable::GC_CAMP_MEMBER_INFO, &CampBattleMessageHandlers::GC_CAMP_MEMBER_INFO);
    on(OpcodeTable::GC_CAMP_HEARTEN_VALUE, &CampBattleMessageHandlers::GC_CAMP_HEARTEN_VALUE);
    on(OpcodeTable::GC_CAMP_HEARTEN_FAIL, &CampBattleMessageHandlers::GC_CAMP_HEARTEN_FAIL);
    on(OpcodeTable::GC_CAMP_SELF_FIGHT, &CampBattleMessageHandlers::GC_CAMP_SELF_FIGHT);
    on(OpcodeTable::GC_CAMP_BATTLE_CLOSE, &CampBattleMessageHandlers::GC_CAMP_BATTLE_CLOSE);
}

void CampBattleMessageHandlers::GC_CAMP_BATTLE_OPEN(ByteReader&) {
    camp().onCampOpen();
}

void CampBattleMessageHandlers::GC_CAMP_BATTLE_INFO(ByteReader& body) {
    // Each field is read in a statement of its own, which fixes the order. One read left out or
    // swapped would shift everything after it, down to the list of sides.
    CampInfo info;
    info.remainMs = body.readInt();
    info.autoStartRight = body.readBoolean();
    info.seniorInspireRight = body.readBoolean();
    // The same percentage comes as an int here but as a short in GC_CAMP_HEARTEN_VALUE; the two
    // reads must not be made alike.
    info.heartenValue = body.readInt();
    info.member = CampMemberRecord::read(body);
    info.score = CampScoreRecord::read(body);
    info.sides = body.readList(CampSideRecord::read);
    camp().onCampInfo(info);
}

void CampBattleMessageHandlers::GC_CAMP_STARTED(ByteReader&) {
    camp().onCampStarted();
}

void CampBattleMessageHandlers::GC_CAMP_STOPPED(ByteReader&) {
    camp().onCampStopped();
}

void CampBattleMessageHandlers::GC_CAMP_FIGHT_LIST(ByteReader& body) {
    camp().onFightList(body.readList(CampFightRecord::read));
}

void CampBattleMessageHandlers::GC_CAMP_SIDE_LIST(ByteReader& body) {
    camp().onSideList(body.readList(CampSideRecord::read));
}

void CampBattleMessageHandlers::GC_CAMP_SCORE(ByteReader& body) {
    camp().onScore(CampScoreRecord::read(body));
}

void CampBattleMessageHandlers::GC_CAMP_MEMBER_INFO(ByteReader& body) {
    camp().onMemberInfo(CampMemberRecord::read(body));
}

void CampBattleMessageHandlers::GC_CAMP_HEARTEN_VALUE(ByteReader& body) {
    camp().onHeartenValue(body.readShort());
}

void CampBattleMessageHandlers::GC_CAMP_HEARTEN_FAIL(ByteReader&) {
    camp().onHeartenFail();
}

void CampBattleMessageHandlers::GC_CAMP_SELF_FIGHT(ByteReader& body) {
    // The first amount is read into a variable because C++ does not fix the order in which
    // arguments are evaluated. With both reads inside the call, the amounts could change places.
    const int amount1 = body.readInt();
    camp().onSelfFight(amount1, body.readInt());
}

void CampBattleMessageHandlers::GC_CAMP_BATTLE_CLOSE(ByteReader&) {
    camp().onCampClose();
}
