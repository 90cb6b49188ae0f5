#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the player's generals, and of those whom he can hire.
class PetMessageHandlers : public MessageHandlerBase {
public:
    PetMessageHandlers();

private:
    void GC_PET_LIST(ByteReader& body);
    void GC_PET_INFO(ByteReader& body);
    void GC_PET_REMOVED(ByteReader& body);
    void GC_HIREABLE_PET_LIST(ByteReader& body);
    void GC_HIRE_PET_SUCCESS(ByteReader& body);
    void GC_ROLE_PET_DETAILS(ByteReader&) {} // generals of another player; no window shows them
};
