/*
 * Declares the receiver of the server's two messages about the time reward.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class TimeRewardMessageHandlers : public MessageHandlerBase {
public:
    TimeRewardMessageHandlers();

private:
    void GC_TIMEREWARD_INFO(ByteReader& body);
    void GC_TIMEREWARD_GOT(ByteReader& body);
};
