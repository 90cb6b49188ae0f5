#pragma once
#include "core/net/MessageHandlerBase.h"

class PracticeMessageHandlers : public MessageHandlerBase {
public:
    PracticeMessageHandlers();

private:
    void GC_PRACTICE_START(ByteReader& body);
    void GC_PRACTICE_STOP(ByteReader& body);
};
