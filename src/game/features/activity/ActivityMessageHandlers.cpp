/*
 * Decodes the server's activity, notice-board and debate messages and hands each one on to the
 * ActivityController. The constructor ties opcodes to the private methods; a method then reads its
 * fields from the body in the order in which they were written and makes at most one call to the
 * controller. Nothing is kept here between two messages, so whatever must be remembered belongs to
 * the controller.
 */
#include "game/features/activity/ActivityMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/activity/ActivityController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

// Looked up anew for each message, so the handlers hold no reference to the controller.
ActivityController& activity() {
    return controllers().activity();
}

} // namespace

ActivityMessageHandlers::ActivityMessageHandlers() {
    // The methods are private and have no other caller, so a new message needs both its method and
    // a line here.
    on(OpcodeTable::GC_ACTIVITY_LIST, &ActivityMessageHandlers::GC_ACTIVITY_LIST);
    on(OpcodeTable::GC_ACTIVITY_DOLL_LIST, &ActivityMessageHandlers::GC_ACTIVITY_DOLL_LIST);
    on(OpcodeTable::GC_ACTIVITY_IGNORED, &ActivityMessageHandlers::GC_ACTIVITY_IGNORED);
    on(OpcodeTable::GC_NOTICE_BOARD_EVENT_LIST, &ActivityMessageHandlers::GC_NOTICE_BOARD_EVENT_LIST);
    on(OpcodeTable::GC_NOTICE_BOARD_EVENT_STATUS, &ActivityMessageHandlers::GC_NOTICE_BOARD_EVENT_STATUS);
    on(OpcodeTable::GC_DEBATE_WAIT_TIME, &ActivityMessageHandlers::GC_DEBATE_WAIT_TIME);
    on(OpcodeTable::GC_DEBATE_QUESTION, &ActivityMessageHandlers::GC_DEBATE_QUESTION);
    on(OpcodeTable::GC_DEBATE_PLAYERS, &ActivityMessageHandlers::GC_DEBATE_PLAYERS);
    on(OpcodeTable::GC_DEBATE_ANSWER, &ActivityMessageHandlers::GC_DEBATE_ANSWER);
    on(OpcodeTable::GC_DEBATE_CORRECT_ANSWER, &ActivityMessageHandlers::GC_DEBATE_CORRECT_ANSWER);
    on(OpcodeTable::GC_DEBATE_SCORE, &ActivityMessageHandlers::GC_DEBATE_SCORE);
    on(OpcodeTable::GC_DEBATE_END, &ActivityMessageHandlers::GC_DEBATE_END);
    on(OpcodeTable::GC_GIFT_RANK, &ActivityMessageHandlers::GC_GIFT_RANK);
}

void ActivityMessageHandlers::GC_ACTIVITY_LIST(ByteReader& body) {
    activity().setActivityList(body.readList(ActivityRecord::read));
}

// The body is a bare list of integers. ActivityRecord::read does not fill dollRegistered, so a
// freshly read activity says nothing of a double by itself.
void ActivityMessageHandlers::GC_ACTIVITY_DOLL_LIST(ByteReader& body) {
    activity().setDollList(body.readList(&ByteReader::readInt));
}

// Registered like the others, but the body stays unread and the controller hears nothing.
void ActivityMessageHandlers::GC_ACTIVITY_IGNORED(ByteReader&) {}

void ActivityMessageHandlers::GC_NOTICE_BOARD_EVENT_LIST(ByteReader& body) {
    activity().onBoardEventList(body.readList(NoticeBoardActivityRecord::read));
}

void ActivityMessageHandlers::GC_NOTICE_BOARD_EVENT_STATUS(ByteReader& body) {
    // The id is read in a statement of its own because C++ leaves the order of evaluating
    // arguments open. Two reads inside one call could take the bytes in the wrong order.
    const int bonusId = body.readInt();
    activity().onBonusStatus(bonusId, body.readByte());
}

void ActivityMessageHandlers::GC_DEBATE_WAIT_TIME(ByteReader& body) {
    activity().updateWaitTime(body.readShort());
}

void ActivityMessageHandlers::GC_DEBATE_QUESTION(ByteReader& body) {
    activity().showQuestion(DebateQuestionRecord::read(body));
}

void ActivityMessageHandlers::GC_DEBATE_PLAYERS(ByteReader& body) {
    // Both lists have the same type, so a swapped order of reading would still compile and put the
    // players on the wrong sides.
    const std::vector<Ref<DebatePlayerRecord>> left = body.readList(DebatePlayerRecord::read);
    activity().showPlayers(left, body.readList(DebatePlayerRecord::read));
}

void ActivityMessageHandlers::GC_DEBATE_ANSWER(ByteReader& body) {
    activity().debateAnswer(body.readByte());
}

void ActivityMessageHandlers::GC_DEBATE_CORRECT_ANSWER(ByteReader& body) {
    activity().showCorrectAnswer(body.readByte());
}

void ActivityMessageHandlers::GC_DEBATE_SCORE(ByteReader& body) {
    // Read before the call for the same reason: the first integer must become the first argument.
    const int correct = body.readInt();
    activity().showScore(correct, body.readInt());
}

void ActivityMessageHandlers::GC_DEBATE_END(ByteReader&) {
    activity().debateEnd();
}

void ActivityMessageHandlers::GC_GIFT_RANK(ByteReader& body) {
    activity().showGiftRank(body.readList(GiftRankRecord::read));
}
