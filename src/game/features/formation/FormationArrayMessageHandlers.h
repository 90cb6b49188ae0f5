#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the player's formations and talents.
class FormationArrayMessageHandlers : public MessageHandlerBase {
public:
    FormationArrayMessageHandlers();

private:
    void GC_TALENT_LIST(ByteReader& body);
    void GC_ARRAY_LIST(ByteReader& body);
    void GC_ARRAY_UPDATE(ByteReader& body);
    void GC_TALENT_UPDATE(ByteReader& body);
    void GC_USE_ARRAY_RESULT(ByteReader& body);
    void GC_ARRAY_LEADER_POSITION(ByteReader& body);
};
