#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the six arts, see SixArtsController.
class SixArtsMessageHandlers : public MessageHandlerBase {
public:
    SixArtsMessageHandlers();

private:
    void GC_SIX_ARTS_DICE(ByteReader& body);
    void GC_SIX_ARTS_INFO(ByteReader& body);
    void GC_SIX_ARTS_VALUES(ByteReader& body);
};
