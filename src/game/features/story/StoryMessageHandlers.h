#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of stories.
class StoryMessageHandlers : public MessageHandlerBase {
public:
    StoryMessageHandlers();

private:
    void GC_PLAY_STORY(ByteReader& body);
};
