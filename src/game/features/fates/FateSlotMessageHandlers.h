/*
 * Declares one handler for each of five fate messages.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of fates, see FateSlotController.
class FateSlotMessageHandlers : public MessageHandlerBase {
public:
    FateSlotMessageHandlers();

private:
    // Each handler must read its fields in the order they were written, since every read moves the
    // reader on.
    void GC_FATE_HUNTER_LIST(ByteReader& body);
    void GC_FATE_HUNTER_STATE(ByteReader& body);
    void GC_HUNTED_FATE_LIST(ByteReader& body);
    void GC_FATE_EXP_TABLE(ByteReader& body);
    void GC_FATESLOT_DEBRIS_PANEL(ByteReader& body);
};
