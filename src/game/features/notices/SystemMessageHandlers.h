/*
 * The constructor registers the private handlers, and each of them reads its fields from the body
 * in the order in which the message holds them.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

// Reads what the server says outside of any feature.
class SystemMessageHandlers : public MessageHandlerBase {
public:
    SystemMessageHandlers();

private:
    void GC_SYSTEM_TIP(ByteReader& body);
    void GC_PING_REPLY(ByteReader& body);
    void GC_CONFIRM_DIALOG(ByteReader& body);
    void GC_POPUP_NEWS(ByteReader& body);
    void GC_POPUP_NOTICE(ByteReader& body);
    void GC_ASSISTANT_PANEL(ByteReader& body);
    void GC_ASSISTANT_CHECK_STATE(ByteReader& body);
};
