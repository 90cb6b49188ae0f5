#pragma once
#include "core/net/MessageHandlerBase.h"

class StoryMessageHandlers : public MessageHandlerBase {
public:
    StoryMessageHandlers();

private:
    void GC_PLAY_STORY(ByteReader& body);
};
