#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of gems. A socket is named as in JewelMessages.
class JewelMessageHandlers : public MessageHandlerBase {
public:
    JewelMessageHandlers();

private:
    void GC_TRANSFER_JEWEL_INFO(ByteReader& body);
    void GC_MERGE_JEWEL_INFO(ByteReader& body);
    void GC_JEWEL_INSERTED(ByteReader& body);
    void GC_JEWEL_REMOVED(ByteReader& body);
    void GC_JEWEL_SLOT_OPENED(ByteReader& body);
    void GC_JEWEL_KINDS(ByteReader& body);
    void GC_JEWEL_SLOTS(ByteReader& body);
};
