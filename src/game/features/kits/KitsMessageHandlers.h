#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of bonus bags, see KitBonusController.
class KitsMessageHandlers : public MessageHandlerBase {
public:
    KitsMessageHandlers();

private:
    void GC_KITS_INFO(ByteReader& body);
    void GC_KITS_STATUS(ByteReader& body);
    void GC_KITS_LIST(ByteReader& body);
};
