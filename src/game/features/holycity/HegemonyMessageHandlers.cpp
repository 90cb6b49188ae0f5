/*
 * Decodes the server's messages about the holy city and passes the results to
 * HegemonyCityController. The constructor binds opcodes to methods, and each method reads its
 * fields in the order in which they lie in the body. Nothing is kept here between messages.
 */
#include "game/features/holycity/HegemonyMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/data/PlayerListRowRecord.h"
#include "game/features/holycity/HegemonyCityController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

HegemonyCityController& city() {
    return controllers().hegemony();
}

} // namespace

// An opcode takes effect here only through its on() line, so a new message needs both a method and
// a binding. Several opcodes may share one method, as those of passOver do.
HegemonyMessageHandlers::HegemonyMessageHandlers() {
    on(OpcodeTable::GC_HEGEMONY_CITY_INFO, &HegemonyMessageHandlers::GC_HEGEMONY_CITY_INFO);
    on(OpcodeTable::GC_HEGEMONY_CITY_PLAYERS, &HegemonyMessageHandlers::GC_HEGEMONY_CITY_PLAYERS);
    on(OpcodeTable::GC_HEGEMONY_CITY_PLAYER_ENTER, &HegemonyMessageHandlers::GC_HEGEMONY_CITY_PLAYER_ENTER);
    on(OpcodeTable::GC_HEGEMONY_CITY_PLAYER_EXIT, &HegemonyMessageHandlers::GC_HEGEMONY_CITY_PLAYER_EXIT);
    on(OpcodeTable::GC_HEGEMONY_GUILD_LIST_CLOSE, &HegemonyMessageHandlers::GC_HEGEMONY_GUILD_LIST_CLOSE);
    on(OpcodeTable::GC_HEGEMONY_GROUP_LIST, &HegemonyMessageHandlers::passOver);
    on(OpcodeTable::GC_HEGEMONY_NAME_LIST, &HegemonyMessageHandlers::passOver);
    on(OpcodeTable::GC_HEGEMONY_INT_LIST, &HegemonyMessageHandlers::passOver);
}

void HegemonyMessageHandlers::GC_HEGEMONY_CITY_INFO(ByteReader& body) {
    const int sceneId = body.readInt();
    // Unused fields must still be read, because the list of people begins only after them.
    body.readUTF(); // nothing shows this and the next two
    Long64::read(body);
    body.readUTF();
    city().enterCity(sceneId, body.readList(HegemonyCityPointRecord::read));
}

void HegemonyMessageHandlers::GC_HEGEMONY_CITY_PLAYERS(ByteReader& body) {
    // Read in a statement of its own, so that page, page count and list leave the body in that
    // order.
    const int page = body.readShort();
    body.readShort(); // how many pages there are
    city().setCityPlayers(page, body.readList(PlayerListRowRecord::read));
}

void HegemonyMessageHandlers::GC_HEGEMONY_CITY_PLAYER_ENTER(ByteReader& body) {
    city().addCityPlayer(PlayerListRowRecord::read(body));
}

void HegemonyMessageHandlers::GC_HEGEMONY_CITY_PLAYER_EXIT(ByteReader& body) {
    city().removeCityPlayer(Long64::read(body));
}

void HegemonyMessageHandlers::GC_HEGEMONY_GUILD_LIST_CLOSE(ByteReader&) {
    city().closeGuildList();
}

// Moves the reader to the end of the body without decoding it, whatever its length.
void HegemonyMessageHandlers::passOver(ByteReader& body) {
    body.readBytes(body.remaining());
}
