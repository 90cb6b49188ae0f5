#pragma once
#include "core/net/MessageHandlerBase.h"

// The letters that tell the player what others want from him, as the server sends them.
class MessagePromptHandlers : public MessageHandlerBase {
public:
    MessagePromptHandlers();

private:
    void GC_MESSAGE_PROMPTS(ByteReader& body);
};
