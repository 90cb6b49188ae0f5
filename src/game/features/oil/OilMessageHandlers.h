/*
 * Declares one handler for each oil message from the server; the constructor registers them by
 * opcode.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class OilMessageHandlers : public MessageHandlerBase {
public:
    OilMessageHandlers();

private:
    void GC_OIL_BATTLE_PANEL(ByteReader& body);
    void GC_OIL_EQUIP_PANEL(ByteReader& body);
    void GC_OIL_EQUIP_ITEM(ByteReader& body);
    void GC_OIL_EQUIP_SUCCESS(ByteReader& body);
};
