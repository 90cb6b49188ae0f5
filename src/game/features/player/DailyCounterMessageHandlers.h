#pragma once
#include "core/net/MessageHandlerBase.h"

// What is left for today.
class DailyCounterMessageHandlers : public MessageHandlerBase {
public:
    DailyCounterMessageHandlers();

private:
    void GC_DAILY_COUNTER_LIST(ByteReader& body);
    void GC_DAILY_COUNTER_UPDATE(ByteReader& body);
};
