/*
 * Declares one private handler for each GodDart message from the server; the constructor ties them
 * to their opcodes.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class GodDartMessageHandlers : public MessageHandlerBase {
public:
    GodDartMessageHandlers();

private:
    void GC_GOD_DART_INFO(ByteReader& body);
    void GC_THROW_DART_START(ByteReader& body);
    void GC_THROW_DART_RESULT(ByteReader& body);
    void GC_GOD_DART_END(ByteReader& body);
};
