#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of draugs, see DraugController.
class DraugMessageHandlers : public MessageHandlerBase {
public:
    DraugMessageHandlers();

private:
    void GC_DRAUG_ACK(ByteReader&) {} // the changed draug comes as an item
    void GC_DRAUG_ITEM_PROPS(ByteReader& body);
    void GC_DRAUG_REFRESH_VALUES(ByteReader& body);
};
