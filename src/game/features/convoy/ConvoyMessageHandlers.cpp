/*
 * Turns the server's messages about the river into calls on the convoy controller. The constructor
 * ties opcodes to the private methods, and a method reads its fields from the body in the order
 * they were sent, then hands them on at once. Nothing is stored here, so state stays with the
 * controller. Longer records bring their own read function, which is also what readList takes to
 * read the entries of a list.
 */
#include "game/features/convoy/ConvoyMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/convoy/ConvoyController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

ConvoyController& convoy() {
    // Looked up anew for each message, so no reference to the controller is held here.
    return controllers().convoy();
}

} // namespace

ConvoyMessageHandlers::ConvoyMessageHandlers() {
    // An opcode and its method bear the same name. A new message needs a line here as well as its
    // method, or the method is not called.
    on(OpcodeTable::GC_CONVOY_BOAT_LIST, &ConvoyMessageHandlers::GC_CONVOY_BOAT_LIST);
    on(OpcodeTable::GC_CONVOY_PREPARE_INFO, &ConvoyMessageHandlers::GC_CONVOY_PREPARE_INFO);
    on(OpcodeTable::GC_CONVOY_BOAT_TEMPLATES, &ConvoyMessageHandlers::GC_CONVOY_BOAT_TEMPLATES);
    on(OpcodeTable::GC_CONVOY_REPAIR_SUCCESS, &ConvoyMessageHandlers::GC_CONVOY_REPAIR_SUCCESS);
    on(OpcodeTable::GC_CONVOY_FRIEND_LIST, &ConvoyMessageHandlers::GC_CONVOY_FRIEND_LIST);
    on(OpcodeTable::GC_CONVOY_STRANGE_LIST, &ConvoyMessageHandlers::GC_CONVOY_STRANGE_LIST);
    on(OpcodeTable::GC_CONVOY_INVITE_TIME, &ConvoyMessageHandlers::GC_CONVOY_INVITE_TIME);
    on(OpcodeTable::GC_CONVOY_BOAT_UPDATE, &ConvoyMessageHandlers::GC_CONVOY_BOAT_UPDATE);
    on(OpcodeTable::GC_CONVOY_ATTACK_NOTICE, &ConvoyMessageHandlers::GC_CONVOY_ATTACK_NOTICE);
    on(OpcodeTable::GC_CONVOY_BOAT_REMOVE, &ConvoyMessageHandlers::GC_CONVOY_BOAT_REMOVE);
    on(OpcodeTable::GC_CONVOY_REPAIR_FAIL, &ConvoyMessageHandlers::GC_CONVOY_REPAIR_FAIL);
    on(OpcodeTable::GC_CONVOY_PANEL_CLOSE, &ConvoyMessageHandlers::GC_CONVOY_PANEL_CLOSE);
    on(OpcodeTable::GC_CONVOY_HELP_INVITE, &ConvoyMessageHandlers::GC_CONVOY_HELP_INVITE);
    on(OpcodeTable::GC_CONVOY_ATTACK_REPORT, &ConvoyMessageHandlers::GC_CONVOY_ATTACK_REPORT);
    on(OpcodeTable::GC_CONVOY_ENEMY_LIST, &ConvoyMessageHandlers::GC_CONVOY_ENEMY_LIST);
    on(OpcodeTable::GC_CONVOY_ACT_START, &ConvoyMessageHandlers::GC_CONVOY_ACT_START);
    on(OpcodeTable::GC_CONVOY_ACT_END, &ConvoyMessageHandlers::GC_CONVOY_ACT_END);
    on(OpcodeTable::GC_CONVOY_INVITE_CLEAR, &ConvoyMessageHandlers::GC_CONVOY_INVITE_CLEAR);
    on(OpcodeTable::GC_CONVOY_BYTE_IGNORED, &ConvoyMessageHandlers::GC_CONVOY_BYTE_IGNORED);
}

void ConvoyMessageHandlers::GC_CONVOY_BOAT_LIST(ByteReader& body) {
    convoy().onBoatList(body.readList(ConvoyBoatRecord::read));
}

void ConvoyMessageHandlers::GC_CONVOY_PREPARE_INFO(ByteReader& body) {
    // The grade needs a statement of its own. C++ leaves open in which order the arguments of a
    // call are evaluated, so two reads inside one call could swap the fields.
    const int grade = body.readInt();
    convoy().onPrepareInfo(grade, ConvoyRefitRecord::read(body));
}

void ConvoyMessageHandlers::GC_CONVOY_BOAT_TEMPLATES(ByteReader& body) {
    convoy().onBoatTemplates(body.readList(ConvoyBoatTemplateRecord::read));
}

void ConvoyMessageHandlers::GC_CONVOY_REPAIR_SUCCESS(ByteReader& body) {
    // Both fields are ints, so a swap would compile unnoticed. The grade is therefore read before
    // the call is put together.
    const int grade = body.readInt();
    convoy().onRepairSuccess(grade, body.readInt());
}

void ConvoyMessageHandlers::GC_CONVOY_FRIEND_LIST(ByteReader& body) {
    convoy().onFriendList(body.readList(ConvoyFriendRecord::read));
}

void ConvoyMessageHandlers::GC_CONVOY_STRANGE_LIST(ByteReader& body) {
    convoy().onStrangerList(body.readList(ConvoyStrangerRecord::read));
}

void ConvoyMessageHandlers::GC_CONVOY_INVITE_TIME(ByteReader& body) {
    convoy().onInviteTime(body.readInt());
}

void ConvoyMessageHandlers::GC_CONVOY_BOAT_UPDATE(ByteReader& body) {
    // A single boat has the same layout as an entry of the boat list, so both use one reader.
    convoy().onBoatUpdate(ConvoyBoatRecord::read(body));
}

void ConvoyMessageHandlers::GC_CONVOY_ATTACK_NOTICE(ByteReader& body) {
    convoy().onAttackNotice(ConvoyAttackNoticeRecord::read(body));
}

void ConvoyMessageHandlers::GC_CONVOY_BOAT_REMOVE(ByteReader& body) {
    // Bare ids come here instead of whole boats, as a boat is known by its owner.
    convoy().onBoatsRemoved(body.readList(Long64::read));
}

void ConvoyMessageHandlers::GC_CONVOY_REPAIR_FAIL(ByteReader& body) {
    convoy().onRepairFail(body.readInt());
}

// The message itself is the news. The parameter has no name because nothing is read from the body.
void ConvoyMessageHandlers::GC_CONVOY_PANEL_CLOSE(ByteReader&) {
    convoy().onPanelClose();
}

void ConvoyMessageHandlers::GC_CONVOY_HELP_INVITE(ByteReader& body) {
    convoy().onHelpInvite(ConvoyHelpAskRecord::read(body));
}

void ConvoyMessageHandlers::GC_CONVOY_ATTACK_REPORT(ByteReader& body) {
    // The id comes first. Both fields are strings, so only the order of these two reads tells them
    // apart.
    const std::string reportId = body.readUTF();
    convoy().onAttackReport(reportId, body.readUTF());
}

void ConvoyMessageHandlers::GC_CONVOY_ENEMY_LIST(ByteReader& body) {
    convoy().onEnemyList(body.readList(Long64::read));
}

void ConvoyMessageHandlers::GC_CONVOY_ACT_START(ByteReader&) {
    convoy().onConvoyActStart();
}

void ConvoyMessageHandlers::GC_CONVOY_ACT_END(ByteReader&) {
    convoy().onConvoyActEnd();
}

void ConvoyMessageHandlers::GC_CONVOY_INVITE_CLEAR(ByteReader&) {
    convoy().onInviteClear();
}

void ConvoyMessageHandlers::GC_CONVOY_BYTE_IGNORED(ByteReader& body) {
    // The byte is taken from the body and dropped, and the controller hears nothing of it.
    body.readByte();
}
