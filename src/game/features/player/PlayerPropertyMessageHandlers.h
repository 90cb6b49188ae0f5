#pragma once
#include "core/net/MessageHandlerBase.h"

// Who plays, what he and his generals have, and the numbers that the server decides for all.
class PlayerPropertyMessageHandlers : public MessageHandlerBase {
public:
    PlayerPropertyMessageHandlers();

private:
    void GC_PLAYER_INFO(ByteReader& body);
    void GC_PROPS_INT_CHANGE(ByteReader& body);
    void GC_PROPS_STRING_CHANGE(ByteReader& body);
    void GC_SERVER_CONSTANTS(ByteReader& body);
    void GC_BATTLEFORCE_GUIDE(ByteReader& body);
    void GC_UNUSED(ByteReader&) {}
};
