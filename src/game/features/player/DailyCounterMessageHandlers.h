#pragma once
#include "core/net/MessageHandlerBase.h"

// The server's messages about the counters of the day.
class DailyCounterMessageHandlers : public MessageHandlerBase {
public:
    DailyCounterMessageHandlers();

private:
    void GC_DAILY_COUNTER_LIST(ByteReader& body);
    void GC_DAILY_COUNTER_UPDATE(ByteReader& body);
};
