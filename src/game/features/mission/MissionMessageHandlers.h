/*
 * Declares one handler per message, named like the opcode it is bound to; they can be private
 * because the constructor registers them by pointer and nobody calls them by name.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

// The server's messages about missions and their stages.
class MissionMessageHandlers : public MessageHandlerBase {
public:
    MissionMessageHandlers();

private:
    void GC_MISSION_LIST(ByteReader& body);
    void GC_ELITE_MISSION_LIST(ByteReader& body);
    void GC_STAGE_LIST(ByteReader& body);
    void GC_STAGE_DETAIL(ByteReader& body);
    void GC_MISSION_STATE(ByteReader& body);
    void GC_STAGE_STATE(ByteReader& body);
    void GC_MISSION_NOTICE(ByteReader& body);
    void GC_STAGE_LIMITED_LIST(ByteReader& body);
};
