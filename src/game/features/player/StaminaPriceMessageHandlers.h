#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the price of stamina.
class StaminaPriceMessageHandlers : public MessageHandlerBase {
public:
    StaminaPriceMessageHandlers();

private:
    void GC_STAMINA_PRICE(ByteReader& body);
};
