/*
 * Turns the server's messages about landlords into calls of LandownerController. The constructor
 * ties each opcode to one method, which reads the body in the order of its fields and passes the
 * values on at once. Nothing is kept here between messages.
 */
#include "game/features/landlords/LandlordMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/landlords/LandlordListRecord.h"
#include "game/features/landlords/LandlordOwnerRecord.h"
#include "game/features/landlords/LandlordPlayerRecord.h"
#include "game/features/landlords/LandownerController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

LandownerController& landowner() {
    return controllers().landowner();
}

} // namespace

LandlordMessageHandlers::LandlordMessageHandlers() {
    on(OpcodeTable::GC_LANDOWNER_INFO, &LandlordMessageHandlers::GC_LANDOWNER_INFO);
    on(OpcodeTable::GC_LANDOWNER_PLAYER_LIST, &LandlordMessageHandlers::GC_LANDOWNER_PLAYER_LIST);
    on(OpcodeTable::GC_LANDOWNER_LOG, &LandlordMessageHandlers::GC_LANDOWNER_LOG);
    on(OpcodeTable::GC_LANDOWNER_LIST_CHANGED, &LandlordMessageHandlers::GC_LANDOWNER_LIST_CHANGED);
    on(OpcodeTable::GC_LANDOWNER_OWNER_INFO, &LandlordMessageHandlers::GC_LANDOWNER_OWNER_INFO);
    on(OpcodeTable::GC_LANDOWNER_EXTRACT_EXP_DONE, &LandlordMessageHandlers::GC_LANDOWNER_EXTRACT_EXP_DONE);
    on(OpcodeTable::GC_LANDOWNER_IDENTITY, &LandlordMessageHandlers::GC_LANDOWNER_IDENTITY);
}

// The two texts are read into variables first because C++ does not fix the order in which
// arguments are evaluated. Read inside the call, they could be taken from the body in the wrong
// order.
void LandlordMessageHandlers::GC_LANDOWNER_INFO(ByteReader& body) {
    const std::string text1 = body.readUTF();
    const std::string text2 = body.readUTF();
    landowner().updateLandownerInfo(text1, text2, body.readList(LandlordListRecord::read));
}

void LandlordMessageHandlers::GC_LANDOWNER_PLAYER_LIST(ByteReader& body) {
    // Has to be read before the list that follows it in the body, hence a statement of its own.
    const int listKind = body.readByte();
    landowner().updatePlayerList(listKind, body.readList(LandlordPlayerRecord::read));
}

void LandlordMessageHandlers::GC_LANDOWNER_LOG(ByteReader& body) {
    landowner().appendLog(LandlordListRecord::read(body));
}

// Carries only the kind of the list that has changed, not its new rows.
void LandlordMessageHandlers::GC_LANDOWNER_LIST_CHANGED(ByteReader& body) {
    landowner().playerListChanged(body.readByte());
}

void LandlordMessageHandlers::GC_LANDOWNER_OWNER_INFO(ByteReader& body) {
    landowner().updateOwnerInfo(LandlordOwnerRecord::read(body));
}

// The message itself is the whole news, so its body is not read.
void LandlordMessageHandlers::GC_LANDOWNER_EXTRACT_EXP_DONE(ByteReader&) {
    landowner().expExtracted();
}

void LandlordMessageHandlers::GC_LANDOWNER_IDENTITY(ByteReader& body) {
    landowner().updateIdentity(body.readByte());
}
