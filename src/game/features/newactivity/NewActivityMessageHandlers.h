/*
 * Binds three server messages to private methods; constructing the object registers them.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class NewActivityMessageHandlers : public MessageHandlerBase {
public:
    NewActivityMessageHandlers();

private:
    void GC_CYCLE_ACTIVITY_PANEL(ByteReader& body);
    void GC_CYCLE_ACTIVITY_INFO(ByteReader& body);
    void GC_CYCLE_ACTIVITY_BONUS(ByteReader& body);
};
