#pragma once
#include "core/net/MessageHandlerBase.h"

class StaminaPriceMessageHandlers : public MessageHandlerBase {
public:
    StaminaPriceMessageHandlers();

private:
    void GC_STAMINA_PRICE(ByteReader& body);
};
