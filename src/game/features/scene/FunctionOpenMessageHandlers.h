#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the features that are open to the player.
class FunctionOpenMessageHandlers : public MessageHandlerBase {
public:
    FunctionOpenMessageHandlers();

private:
    void GC_FUNCTION_RIGHTS(ByteReader& body);
    void GC_FUNCTION_OPEN(ByteReader& body);
};
