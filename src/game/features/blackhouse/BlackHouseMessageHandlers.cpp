/*
 * Turns the server's messages about the black house into calls of the controller. The constructor
 * ties each opcode to a method of the same name, and that method reads the fields from the body
 * and passes them on. Nothing is kept between messages. Fields must be read in the order in which
 * they were written, even those that are not used, because each read moves the reader on to the
 * next field.
 */
#include "game/features/blackhouse/BlackHouseMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/blackhouse/BlackHouseController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

// Asks the registry at each message, so no reference to the controller is held here.
BlackHouseController& blackhouse() {
    return controllers().blackhouse();
}

} // namespace

BlackHouseMessageHandlers::BlackHouseMessageHandlers() {
    using Handlers = BlackHouseMessageHandlers;
    // A new message needs its line here as well as its method, for the method alone is tied to no
    // opcode.
    on(OpcodeTable::GC_BLACK_HOUSE_ROLE_INFO, &Handlers::GC_BLACK_HOUSE_ROLE_INFO);
    on(OpcodeTable::GC_BLACK_HOUSE_ROOM_INFO, &Handlers::GC_BLACK_HOUSE_ROOM_INFO);
    on(OpcodeTable::GC_BLACK_HOUSE_STATE, &Handlers::GC_BLACK_HOUSE_STATE);
    on(OpcodeTable::GC_BLACK_HOUSE_BOSS_INFO, &Handlers::GC_BLACK_HOUSE_BOSS_INFO);
    on(OpcodeTable::GC_BLACK_HOUSE_BATTLE_DICE, &Handlers::GC_BLACK_HOUSE_BATTLE_DICE);
    on(OpcodeTable::GC_BLACK_HOUSE_ESCAPE_DICE, &Handlers::GC_BLACK_HOUSE_ESCAPE_DICE);
    on(OpcodeTable::GC_BLACK_HOUSE_ESCAPE_INFO, &Handlers::GC_BLACK_HOUSE_ESCAPE_INFO);
    on(OpcodeTable::GC_BLACK_HOUSE_LEFT_BONUS, &Handlers::GC_BLACK_HOUSE_LEFT_BONUS);
    on(OpcodeTable::GC_BLACK_HOUSE_TEXT, &Handlers::GC_BLACK_HOUSE_TEXT);
    on(OpcodeTable::GC_BLACK_HOUSE_ROAD, &Handlers::GC_BLACK_HOUSE_ROAD);
    on(OpcodeTable::GC_BLACK_HOUSE_SELECT_BONUS, &Handlers::GC_BLACK_HOUSE_SELECT_BONUS);
    on(OpcodeTable::GC_BLACK_HOUSE_EVENT_CARD, &Handlers::GC_BLACK_HOUSE_EVENT_CARD);
    on(OpcodeTable::GC_BLACK_HOUSE_FINISH_NOBONUS, &Handlers::GC_BLACK_HOUSE_FINISH_NOBONUS);
    on(OpcodeTable::GC_BLACK_HOUSE_HP, &Handlers::GC_BLACK_HOUSE_HP);
    on(OpcodeTable::GC_BLACK_HOUSE_FULL_DICE_STATE, &Handlers::GC_BLACK_HOUSE_FULL_DICE_STATE);
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_ROLE_INFO(ByteReader& body) {
    blackhouse().showRoleInfo(BlackHouseRoleRecord::read(body));
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_ROOM_INFO(ByteReader& body) {
    blackhouse().showRoomInfo(BlackHouseTurnRecord::read(body));
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_STATE(ByteReader& body) {
    blackhouse().applyState(body.readInt());
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_BOSS_INFO(ByteReader& body) {
    blackhouse().showBossInfo(BlackHouseBossRecord::read(body));
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_BATTLE_DICE(ByteReader& body) {
    // Read into a local first: C++ does not fix the order in which arguments are evaluated, so
    // with two reads inside the call the record might be taken before the result.
    const int result = body.readInt();
    body.readUTF(); // a text that nobody shows
    blackhouse().battleDiceResult(result, BlackHouseBattleRoundRecord::read(body));
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_ESCAPE_DICE(ByteReader& body) {
    // Laid out like the battle dice: the result, a text, then the record, which is of another type
    // here.
    const int result = body.readInt();
    body.readUTF(); // a text that nobody shows
    blackhouse().escapeDiceResult(result, BlackHouseEscapeRollRecord::read(body));
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_ESCAPE_INFO(ByteReader& body) {
    blackhouse().startEscape(BlackHouseEscapeRecord::read(body));
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_LEFT_BONUS(ByteReader& body) {
    // The number is taken as the rounds that are left, whatever the opcode's name suggests.
    blackhouse().updateLeftRound(body.readInt());
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_TEXT(ByteReader& body) {
    // Must be read all the same, or readUTF would start on the bytes of this number.
    body.readInt(); // a number that nobody needs
    blackhouse().showBonusText(body.readUTF());
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_ROAD(ByteReader& body) {
    blackhouse().showRoad(BlackHouseRoadRecord::read(body));
}

// No field is read, as the arrival of the message is all that counts.
void BlackHouseMessageHandlers::GC_BLACK_HOUSE_SELECT_BONUS(ByteReader&) {
    blackhouse().selectBonus();
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_EVENT_CARD(ByteReader& body) {
    blackhouse().showEvent(BlackHouseEventRecord::read(body));
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_FINISH_NOBONUS(ByteReader& body) {
    body.readByte(); // a number that nobody needs
    // Has to be read before the record that follows it, so it gets a statement of its own and is
    // not read inside the call.
    const std::string text = body.readUTF();
    blackhouse().finishNoBonus(text, BlackHouseEventRecord::read(body));
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_HP(ByteReader& body) {
    blackhouse().updateHp(body.readInt());
}

void BlackHouseMessageHandlers::GC_BLACK_HOUSE_FULL_DICE_STATE(ByteReader& body) {
    // This state comes as a single byte, unlike the state of the run, which is read as an int.
    // Reading the wrong width would give a wrong value.
    blackhouse().updateFullDice(body.readByte());
}
