/*
 * Sends the player's requests in the black house to the server, one opcode for one method. Eight
 * of them go out without a body, the other four carry a single value. Nothing is kept or returned
 * here, so a caller learns the outcome only from what the server sends later.
 */
#include "game/features/blackhouse/BlackHouseMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void BlackHouseMessages::CG_ENTER_BLACK_HOUSE() {
    NetworkFacade::instance().send(OpcodeTable::CG_ENTER_BLACK_HOUSE);
}

void BlackHouseMessages::CG_EXIT_BLACK_HOUSE() {
    NetworkFacade::instance().send(OpcodeTable::CG_EXIT_BLACK_HOUSE);
}

void BlackHouseMessages::CG_BLACK_HOUSE_RESET() {
    NetworkFacade::instance().send(OpcodeTable::CG_BLACK_HOUSE_RESET);
}

void BlackHouseMessages::CG_ROTE_ROOM_DICE() {
    NetworkFacade::instance().send(OpcodeTable::CG_ROTE_ROOM_DICE);
}

void BlackHouseMessages::CG_BLACK_HOUSE_FULL_DICE(bool isOn) {
    NetworkFacade::instance().send(OpcodeTable::CG_BLACK_HOUSE_FULL_DICE, ByteWriter().writeBoolean(isOn));
}

void BlackHouseMessages::CG_SELECT_ENTER_NEXT_STATE(bool isNow) {
    // The flag travels as an int, 1 for now and 0 for later, unlike the boolean of
    // CG_BLACK_HOUSE_FULL_DICE; the server has to read the same type.
    NetworkFacade::instance().send(OpcodeTable::CG_SELECT_ENTER_NEXT_STATE, ByteWriter().writeInt(isNow));
}

void BlackHouseMessages::CG_ROTE_BATTLE_DICE() {
    NetworkFacade::instance().send(OpcodeTable::CG_ROTE_BATTLE_DICE);
}

void BlackHouseMessages::CG_ROTE_ESCAPE_DICE() {
    NetworkFacade::instance().send(OpcodeTable::CG_ROTE_ESCAPE_DICE);
}

void BlackHouseMessages::CG_BLACK_HOUSE_ADD_HP() {
    NetworkFacade::instance().send(OpcodeTable::CG_BLACK_HOUSE_ADD_HP);
}

void BlackHouseMessages::CG_BLACK_HOUSE_SELECT_STORY(int choice) {
    // The choice is not checked here, so the caller keeps it within the range.
    NetworkFacade::instance().send(OpcodeTable::CG_BLACK_HOUSE_SELECT_STORY, ByteWriter().writeByte(choice));
}

void BlackHouseMessages::CG_BLACK_HOUSE_SELECT_BONUS_RESULT(int times) {
    NetworkFacade::instance().send(OpcodeTable::CG_BLACK_HOUSE_SELECT_BONUS_RESULT, ByteWriter().writeByte(times));
}

void BlackHouseMessages::CG_GET_HOUSE_BONUS() {
    NetworkFacade::instance().send(OpcodeTable::CG_GET_HOUSE_BONUS);
}
