#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the practice.
class PracticeMessageHandlers : public MessageHandlerBase {
public:
    PracticeMessageHandlers();

private:
    void GC_PRACTICE_START(ByteReader& body);
    void GC_PRACTICE_STOP(ByteReader& body);
};
