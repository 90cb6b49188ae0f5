#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the levy of taxes.
class TaxMessageHandlers : public MessageHandlerBase {
public:
    TaxMessageHandlers();

private:
    void GC_TAX_PANEL_INFO(ByteReader& body);
    void GC_TAX_SUCCESS(ByteReader& body);
};
