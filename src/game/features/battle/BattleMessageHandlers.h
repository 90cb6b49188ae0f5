/*
 * Ties the opcodes of battle reports to the methods that read them.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class BattleMessageHandlers : public MessageHandlerBase {
public:
    BattleMessageHandlers();

private:
    void GC_BATTLE_REPORT(ByteReader& body);
    void GC_PVP_BATTLE_REPORT(ByteReader& body);
};
