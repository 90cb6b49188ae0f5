#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of fashions. How a fashion looks comes with its item, and the enchanting of fashions is closed,
// so several messages are only read.
class FashionMessageHandlers : public MessageHandlerBase {
public:
    FashionMessageHandlers();

private:
    void GC_SHOW_FASHION_STATE(ByteReader& body);
    void GC_FUMO_DETAILS(ByteReader& body);
    void GC_FUMO_RESULT(ByteReader& body);
    void GC_SAVE_FUMO_DONE(ByteReader&);
    void GC_ADDWEAR_PANEL_OPEN(ByteReader&);
    void GC_FASHION_SLOT_INFO(ByteReader& body);
    void GC_FASHION_STONE_GOODS(ByteReader& body);
    void GC_FUMO_PANEL_OPEN(ByteReader&);
    void GC_USE_ADDWEAR_RESULT(ByteReader& body);
    void GC_WEAR_DETAILS(ByteReader& body);
};
