#pragma once
#include "core/net/MessageHandlerBase.h"

class MessagePromptHandlers : public MessageHandlerBase {
public:
    MessagePromptHandlers();

private:
    void GC_MESSAGE_PROMPTS(ByteReader& body);
};
