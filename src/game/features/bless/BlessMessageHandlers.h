/*
 * Declares the handlers that turn the shrine's messages from the server into BlessController
 * calls.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class BlessMessageHandlers : public MessageHandlerBase {
public:
    BlessMessageHandlers();

private:
    void GC_BLESS_INFO(ByteReader& body);
    void GC_BLESS_NOTICE(ByteReader& body);
    void GC_BLESS_RESULT(ByteReader& body);
};
