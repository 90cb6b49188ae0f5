#pragma once
#include "core/net/MessageHandlerBase.h"

class AssistRoleLevelMessageHandlers : public MessageHandlerBase {
public:
    AssistRoleLevelMessageHandlers();

private:
    void GC_ASSIST_ROLE_LEVELS(ByteReader& body);
};
