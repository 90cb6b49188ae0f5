/*
 * Declares the receiving side of the black house, one private method for one kind of server
 * message, with only the constructor open to others.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

// All that the server says of the black house. BlackHouseController hands it to the view.
class BlackHouseMessageHandlers : public MessageHandlerBase {
public:
    BlackHouseMessageHandlers();

private:
    // A reader moves forward as it is read, so a handler has to take the fields in the order of
    // the message, as the read functions in BlackHouseRecords do.
    void GC_BLACK_HOUSE_ROLE_INFO(ByteReader& body);
    void GC_BLACK_HOUSE_ROOM_INFO(ByteReader& body);
    void GC_BLACK_HOUSE_STATE(ByteReader& body);
    void GC_BLACK_HOUSE_BOSS_INFO(ByteReader& body);
    void GC_BLACK_HOUSE_BATTLE_DICE(ByteReader& body);
    void GC_BLACK_HOUSE_ESCAPE_DICE(ByteReader& body);
    void GC_BLACK_HOUSE_ESCAPE_INFO(ByteReader& body);
    void GC_BLACK_HOUSE_LEFT_BONUS(ByteReader& body);
    void GC_BLACK_HOUSE_TEXT(ByteReader& body);
    void GC_BLACK_HOUSE_ROAD(ByteReader& body);
    void GC_BLACK_HOUSE_SELECT_BONUS(ByteReader& body);
    void GC_BLACK_HOUSE_EVENT_CARD(ByteReader& body);
    void GC_BLACK_HOUSE_FINISH_NOBONUS(ByteReader& body);
    void GC_BLACK_HOUSE_HP(ByteReader& body);
    void GC_BLACK_HOUSE_FULL_DICE_STATE(ByteReader& body);
};
