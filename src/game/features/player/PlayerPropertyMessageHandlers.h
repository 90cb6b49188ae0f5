#pragma once
#include "core/net/MessageHandlerBase.h"

// The server's messages about the player's role, the properties of the player and his generals, and the constants
// that the server decides for everybody.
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
