/*
 * Declares a private handler for each of five messages about friends; constructing an object
 * registers them all by opcode.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

// The player's lists of other players.
class FriendMessageHandlers : public MessageHandlerBase {
public:
    FriendMessageHandlers();

private:
    void GC_FRIEND_ADDED(ByteReader& body);
    void GC_FRIEND_REMOVED(ByteReader& body);
    void GC_FRIEND_LIST(ByteReader& body);
    void GC_FRIEND_STATUS(ByteReader& body);
    void GC_FRIEND_PRESENT_DONE(ByteReader& body);
};
