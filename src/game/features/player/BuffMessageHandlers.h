#pragma once
#include "core/net/MessageHandlerBase.h"

// The server's messages about the player's buffs.
class BuffMessageHandlers : public MessageHandlerBase {
public:
    BuffMessageHandlers();

private:
    void GC_BUFF_LIST(ByteReader& body);
    void GC_BUFF_ADD(ByteReader& body);
    void GC_BUFF_REMOVE(ByteReader& body);
    void GC_BUFF_UPDATE(ByteReader& body);
};
