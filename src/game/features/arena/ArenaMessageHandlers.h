#pragma once
#include "core/net/MessageHandlerBase.h"

class ArenaMessageHandlers : public MessageHandlerBase {
public:
    ArenaMessageHandlers();

private:
    void GC_ARENA_INFO(ByteReader& body);
    void GC_ARENA_CHALLENGE_RESULT(ByteReader& body);
    void GC_BUY_CHALLENGE_COUNT(ByteReader& body);
    void GC_HERO_LIST(ByteReader& body);
    void GC_ARENA_BONUS_INFO(ByteReader& body);
    void GC_ARENA_NOTICE(ByteReader& body);
    void GC_ARENA_BONUS_CLEAR(ByteReader& body);
};
