#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the activities of the day, the events on the notice board, and the debate.
class ActivityMessageHandlers : public MessageHandlerBase {
public:
    ActivityMessageHandlers();

private:
    void GC_ACTIVITY_LIST(ByteReader& body);
    void GC_ACTIVITY_DOLL_LIST(ByteReader& body);
    void GC_ACTIVITY_IGNORED(ByteReader& body);
    void GC_NOTICE_BOARD_EVENT_LIST(ByteReader& body);
    void GC_NOTICE_BOARD_EVENT_STATUS(ByteReader& body);
    void GC_DEBATE_WAIT_TIME(ByteReader& body);
    void GC_DEBATE_QUESTION(ByteReader& body);
    void GC_DEBATE_PLAYERS(ByteReader& body);
    void GC_DEBATE_ANSWER(ByteReader& body);
    void GC_DEBATE_CORRECT_ANSWER(ByteReader& body);
    void GC_DEBATE_SCORE(ByteReader& body);
    void GC_DEBATE_END(ByteReader& body);
    void GC_GIFT_RANK(ByteReader& body);
};
