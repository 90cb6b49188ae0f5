/*
 * Binds the message with the mall's goods to its handler.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class MarketMessageHandlers : public MessageHandlerBase {
public:
    MarketMessageHandlers();

private:
    void GC_MALL_GOODS(ByteReader& body);
};
