#pragma once
#include "core/net/MessageHandlerBase.h"

// What players say, to all and in private.
class ChatMessageHandlers : public MessageHandlerBase {
public:
    ChatMessageHandlers();

private:
    void GC_CHAT_MSG(ByteReader& body);
    void GC_PRIVATECHAT_MSG(ByteReader& body);
    void GC_PRIVATECHAT_PANEL(ByteReader& body);
};
