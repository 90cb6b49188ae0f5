/*
 * Decodes the server's messages about the player's properties and hands the results to
 * PlayerPropertyController. The constructor ties each opcode to its handler; a handler reads the
 * body strictly in wire order and then makes one call on the controller, keeping no state here.
 * Numbers and texts travel in separate lists with different readers, and the controller stores
 * them in one map.
 */
#include "game/features/player/PlayerPropertyMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/data/PropertyPair.h"
#include "game/features/player/PlayerGuideEntryRecord.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

PlayerPropertyController& store() {
    return controllers().playerProps();
}

} // namespace

PlayerPropertyMessageHandlers::PlayerPropertyMessageHandlers() {
    on(OpcodeTable::GC_PLAYER_INFO, &PlayerPropertyMessageHandlers::GC_PLAYER_INFO);
    on(OpcodeTable::GC_PROPS_INT_CHANGE, &PlayerPropertyMessageHandlers::GC_PROPS_INT_CHANGE);
    on(OpcodeTable::GC_PROPS_STRING_CHANGE, &PlayerPropertyMessageHandlers::GC_PROPS_STRING_CHANGE);
    on(OpcodeTable::GC_SERVER_CONSTANTS, &PlayerPropertyMessageHandlers::GC_SERVER_CONSTANTS);
    on(OpcodeTable::GC_BATTLEFORCE_GUIDE, &PlayerPropertyMessageHandlers::GC_BATTLEFORCE_GUIDE);
    // These two opcodes share GC_UNUSED and have no handler of their own here.
    on(OpcodeTable::GC_PLAYER_RANK_ROWS, &PlayerPropertyMessageHandlers::GC_UNUSED);
    on(OpcodeTable::GC_PLAYER_NAME_PAIR, &PlayerPropertyMessageHandlers::GC_UNUSED);
}

void PlayerPropertyMessageHandlers::GC_PLAYER_INFO(ByteReader& body) {
    PlayerBriefData brief;
    brief.roleId = Long64::read(body);
    brief.level = body.readInt();
    // The value is not kept, but it must be read: without this the name would start four bytes too
    // early.
    body.readInt(); // man or woman
    brief.name = body.readUTF();
    brief.headImg = body.readUTF();
    brief.bodyImg = body.readUTF();
    // Both lists are read in statements of their own, because C++ does not fix the order in which
    // arguments of a call are evaluated. Inside the call below, the texts might be read first.
    const std::vector<PropertyValuePair> numbers = body.readList(PropertyValuePair::readNumber);
    const std::vector<PropertyValuePair> texts = body.readList(PropertyValuePair::readLongKey);
    store().setPlayerInfo(brief, numbers, texts);
}

void PlayerPropertyMessageHandlers::GC_PROPS_INT_CHANGE(ByteReader& body) {
    // Kind and id are read into locals for the same reason: they stand before the list in the
    // body, so they must be taken before readList runs.
    const int ownerKind = body.readShort();
    const Long64 ownerId = Long64::read(body);
    store().updateIntProps(ownerKind, ownerId, body.readList(PropertyValuePair::readNumber));
}

// Has the same head as the message for numbers, a short and an id; only the reader of the pairs
// differs.
void PlayerPropertyMessageHandlers::GC_PROPS_STRING_CHANGE(ByteReader& body) {
    const int ownerKind = body.readShort();
    const Long64 ownerId = Long64::read(body);
    store().updateTextProps(ownerKind, ownerId, body.readList(PropertyValuePair::readLongKey));
}

void PlayerPropertyMessageHandlers::GC_SERVER_CONSTANTS(ByteReader& body) {
    store().setConstants(body.readList(&ByteReader::readInt));
}

void PlayerPropertyMessageHandlers::GC_BATTLEFORCE_GUIDE(ByteReader& body) {
    // Each entry is an int and two strings, as PlayerGuideEntryRecord::read takes them. The whole
    // list is read even if the controller then drops it.
    store().showBattleForceGuide(body.readList(PlayerGuideEntryRecord::read));
}
