#pragma once
#include "core/net/MessageHandlerBase.h"

// The server's list of levels to which generals can be cultivated.
class AssistRoleLevelMessageHandlers : public MessageHandlerBase {
public:
    AssistRoleLevelMessageHandlers();

private:
    void GC_ASSIST_ROLE_LEVELS(ByteReader& body);
};
