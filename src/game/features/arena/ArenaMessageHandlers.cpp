/*
 * Turns the server's arena messages into records and plain values for the arena controller. The
 * constructor ties each opcode to the handler of the same name, and a handler takes its body apart
 * from front to back, so its reads must keep the order of the message. Nothing is stored here: the
 * controller is fetched from the registry whenever something is passed on, and a notice is read
 * but goes no further.
 */
#include "game/features/arena/ArenaMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/arena/ArenaController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

ArenaController& arena() {
    return controllers().arena();
}

} // namespace

ArenaMessageHandlers::ArenaMessageHandlers() {
    on(OpcodeTable::GC_ARENA_INFO, &ArenaMessageHandlers::GC_ARENA_INFO);
    on(OpcodeTable::GC_ARENA_CHALLENGE_RESULT, &ArenaMessageHandlers::GC_ARENA_CHALLENGE_RESULT);
    on(OpcodeTable::GC_BUY_CHALLENGE_COUNT, &ArenaMessageHandlers::GC_BUY_CHALLENGE_COUNT);
    on(OpcodeTable::GC_HERO_LIST, &ArenaMessageHandlers::GC_HERO_LIST);
    on(OpcodeTable::GC_ARENA_BONUS_INFO, &ArenaMessageHandlers::GC_ARENA_BONUS_INFO);
    on(OpcodeTable::GC_ARENA_NOTICE, &ArenaMessageHandlers::GC_ARENA_NOTICE);
    on(OpcodeTable::GC_ARENA_BONUS_CLEAR, &ArenaMessageHandlers::GC_ARENA_BONUS_CLEAR);
}

void ArenaMessageHandlers::GC_ARENA_INFO(ByteReader& body) {
    const ArenaInfoRecord info = ArenaInfoRecord::read(body);
    const std::vector<ArenaRankRecord> challengers = body.readList(ArenaRankRecord::read);
    const std::vector<ArenaLogRecord> log = body.readList(ArenaLogRecord::read);
    // The notice comes after the two lists; its result is dropped, and the controller gets only
    // the parts before it.
    ArenaNoticeRecord::read(body);
    arena().onArenaInfo(info, challengers, log);
}

void ArenaMessageHandlers::GC_ARENA_CHALLENGE_RESULT(ByteReader& body) {
    const ArenaInfoRecord info = ArenaInfoRecord::read(body);
    const std::vector<ArenaRankRecord> challengers = body.readList(ArenaRankRecord::read);
    arena().onChallengeResult(info, challengers, ArenaLogRecord::read(body));
}

void ArenaMessageHandlers::GC_BUY_CHALLENGE_COUNT(ByteReader& body) {
    // Two numbers stand before the answer and must be read past to reach it.
    body.readInt();
    body.readInt();
    arena().onBuyResult(body.readBoolean());
}

void ArenaMessageHandlers::GC_HERO_LIST(ByteReader& body) {
    arena().onHeroList(body.readList(ArenaOpponentRecord::read));
}

void ArenaMessageHandlers::GC_ARENA_BONUS_INFO(ByteReader& body) {
    // C++ leaves the order in which arguments are evaluated open. Only one read may therefore
    // stand inside the call; with all three there, rank and copper could change places.
    const int rank = body.readInt();
    const int copper = body.readInt();
    arena().onBonusInfo(rank, copper, body.readInt());
}

void ArenaMessageHandlers::GC_ARENA_NOTICE(ByteReader& body) {
    ArenaNoticeRecord::read(body);
}

void ArenaMessageHandlers::GC_ARENA_BONUS_CLEAR(ByteReader&) {
    arena().onBonusClear();
}
