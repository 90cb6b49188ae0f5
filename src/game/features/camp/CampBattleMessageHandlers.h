/*
 * Declares the receiver of the camp messages, with one private handler for each opcode. The
 * handlers are reached only through the table that the constructor fills; those with an unnamed
 * reader take nothing from the body.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class CampBattleMessageHandlers : public MessageHandlerBase {
public:
    CampBattleMessageHandlers();

private:
    void GC_CAMP_BATTLE_OPEN(ByteReader&);
    void GC_CAMP_BATTLE_INFO(ByteReader& body);
    void GC_CAMP_STARTED(ByteReader&);
    void GC_CAMP_STOPPED(ByteReader&);
    void GC_CAMP_FIGHT_LIST(ByteReader& body);
    void GC_CAMP_SIDE_LIST(ByteReader& body);
    void GC_CAMP_SCORE(ByteReader& body);
    void GC_CAMP_MEMBER_INFO(ByteReader& body);
    void GC_CAMP_HEARTEN_VALUE(ByteReader& body);
    void GC_CAMP_HEARTEN_FAIL(ByteReader&);
    void GC_CAMP_SELF_FIGHT(ByteReader& body);
    void GC_CAMP_BATTLE_CLOSE(ByteReader&);
};
