#pragma once
#include "core/net/MessageHandlerBase.h"

// All that the server says of the arena; ArenaController hands it to the views.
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
