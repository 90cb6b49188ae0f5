/*
 * Receives the shop messages of the server, with one private method for each opcode that its
 * constructor registers.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class ShopMessageHandlers : public MessageHandlerBase {
public:
    ShopMessageHandlers();

private:
    void GC_CARRYSHOP_GOODS(ByteReader& body);
    void GC_MISTERYSHOP_GOODS(ByteReader& body);
    void GC_MISTERYSHOP_RECORDS(ByteReader& body);
    void GC_MISTERYSHOP_GOODS_STATE(ByteReader& body);
    void GC_SINGLE_INFO(ByteReader& body);
};
