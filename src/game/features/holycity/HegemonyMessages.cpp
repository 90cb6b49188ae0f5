/*
 * Sends the client's requests about the holy city and the war for it. Each method pairs one opcode
 * with a body whose fields are written in the order and width given here, and hands both to
 * NetworkFacade. Nothing is returned or remembered.
 */
#include "game/features/holycity/HegemonyMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

// The page travels as a short, the same width in which GC_HEGEMONY_CITY_PLAYERS reads it back.
void HegemonyMessages::CG_HEGEMONY_CITY_PLAYERS(int page) {
    NetworkFacade::instance().send(OpcodeTable::CG_HEGEMONY_CITY_PLAYERS, ByteWriter().writeShort(page));
}

// The opcode is the whole request, with no body of its own.
void HegemonyMessages::CG_APPLY_ATTACKER() {
    NetworkFacade::instance().send(OpcodeTable::CG_APPLY_ATTACKER);
}

// The field goes out as a single byte, so a number that does not fit into one would not arrive
// unchanged.
void HegemonyMessages::CG_CHOOSE_BATTLE_FIELD(int field) {
    NetworkFacade::instance().send(OpcodeTable::CG_CHOOSE_BATTLE_FIELD, ByteWriter().writeByte(field));
}

void HegemonyMessages::CG_ENTER_HEGEMONY_SCENE() {
    NetworkFacade::instance().send(OpcodeTable::CG_ENTER_HEGEMONY_SCENE);
}

void HegemonyMessages::CG_QUIT_HEGEMONY_SCENE() {
    NetworkFacade::instance().send(OpcodeTable::CG_QUIT_HEGEMONY_SCENE);
}

void HegemonyMessages::CG_QUIT_BATTLE_FIELD() {
    NetworkFacade::instance().send(OpcodeTable::CG_QUIT_BATTLE_FIELD);
}

void HegemonyMessages::CG_HEGEMONY_HEARTEN_PANEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_HEGEMONY_HEARTEN_PANEL);
}

void HegemonyMessages::CG_HEGEMONY_HEARTEN() {
    NetworkFacade::instance().send(OpcodeTable::CG_HEGEMONY_HEARTEN);
}

// Written as a short, so the value must fit into 16 bits.
void HegemonyMessages::CG_OPEN_INVITE_HELP_GUILDS(int value) {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_INVITE_HELP_GUILDS, ByteWriter().writeShort(value));
}

void HegemonyMessages::CG_INVITE_HELP_GUILD(const Long64& guildId) {
    NetworkFacade::instance().send(OpcodeTable::CG_INVITE_HELP_GUILD, ByteWriter().write(guildId));
}

void HegemonyMessages::CG_ACCEPT_HEGEMONY_INVITE() {
    NetworkFacade::instance().send(OpcodeTable::CG_ACCEPT_HEGEMONY_INVITE);
}

void HegemonyMessages::CG_VOTE_HEGEMONY(const std::string& text) {
    NetworkFacade::instance().send(OpcodeTable::CG_VOTE_HEGEMONY, ByteWriter().writeUTF(text));
}

void HegemonyMessages::CG_HEGEMONY_RECORD() {
    NetworkFacade::instance().send(OpcodeTable::CG_HEGEMONY_RECORD);
}
