#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the queues in which a player waits.
class CdQueueMessageHandlers : public MessageHandlerBase {
public:
    CdQueueMessageHandlers();

private:
    void GC_CD_LIST(ByteReader& body);
    void GC_CD_UPDATE(ByteReader& body);
    void GC_CD_CLEAR_COST(ByteReader& body);
};
