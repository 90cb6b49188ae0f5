/*
 * Turns the server's messages about friends into FriendRecord objects and plain values and passes
 * them to FriendController, which keeps them. The constructor registers a method for each opcode.
 * Fields are read in the order of the message, each in a statement of its own wherever a call
 * takes several, since C++ does not fix the order in which arguments are evaluated.
 */
#include "game/features/friends/FriendMessageHandlers.h"

#include "core/utils/StringUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/data/PropertyPair.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/friends/FriendController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

FriendController& friends() {
    return controllers().friends();
}

std::string readName(ByteReader& body) {
    return ChatConfig::oneLine(StringUtil::getPlayerName(body.readUTF()));
}

// The whole property list is read even though one key matters, because in a list of players the
// next one's fields follow directly. Only the text "1" counts as given.
bool readPresent(ByteReader& body) {
    const std::vector<PropertyPair> props = body.readList(PropertyPair::read);
    return PropertyPair::getProByKey(props, GamePropertyKeys::FRIEND_PRESENT_STATUS) == "1";
}

// Two messages describe players, with the fields in different orders.
Ref<FriendRecord> readAdded(ByteReader& body) {
    const auto player = make<FriendRecord>();
    player->roleId = Long64::read(body);
    player->roleName = readName(body);
    player->group = body.readByte();
    player->level = body.readShort();
    player->sex = body.readByte();
    player->status = body.readByte();
    player->hasPresent = readPresent(body);
    return player;
}

// Here status comes first and group last, the reverse of readAdded. Both layouts read a byte, a
// short and two bytes, so using the wrong one would not fail but would swap group and status.
Ref<FriendRecord> readListed(ByteReader& body) {
    const auto player = make<FriendRecord>();
    player->roleId = Long64::read(body);
    player->roleName = readName(body);
    player->status = body.readByte();
    player->level = body.readShort();
    player->sex = body.readByte();
    player->group = body.readByte();
    player->hasPresent = readPresent(body);
    return player;
}

} // namespace

FriendMessageHandlers::FriendMessageHandlers() {
    on(OpcodeTable::GC_FRIEND_ADDED, &FriendMessageHandlers::GC_FRIEND_ADDED);
    on(OpcodeTable::GC_FRIEND_REMOVED, &FriendMessageHandlers::GC_FRIEND_REMOVED);
    on(OpcodeTable::GC_FRIEND_LIST, &FriendMessageHandlers::GC_FRIEND_LIST);
    on(OpcodeTable::GC_FRIEND_STATUS, &FriendMessageHandlers::GC_FRIEND_STATUS);
    on(OpcodeTable::GC_FRIEND_PRESENT_DONE, &FriendMessageHandlers::GC_FRIEND_PRESENT_DONE);
}

void FriendMessageHandlers::GC_FRIEND_ADDED(ByteReader& body) {
    friends().onFriendAdded(readAdded(body));
}

void FriendMessageHandlers::GC_FRIEND_REMOVED(ByteReader& body) {
    // The group comes before the id here, while in GC_FRIEND_STATUS the id comes first.
    const int group = body.readByte();
    const Long64 roleId = Long64::read(body);
    friends().onFriendRemoved(group, roleId);
}

void FriendMessageHandlers::GC_FRIEND_LIST(ByteReader& body) {
    const int limit = body.readInt();
    // The players must be read before the recent ids, which follow them in the body.
    const std::vector<Ref<FriendRecord>> players = body.readList(readListed);
    const std::vector<Long64> recentIds = body.readList(Long64::read);
    friends().setFriendLists(limit, players, recentIds);
}

void FriendMessageHandlers::GC_FRIEND_STATUS(ByteReader& body) {
    const Long64 roleId = Long64::read(body);
    const int group = body.readByte();
    const int status = body.readByte();
    friends().onStatusChanged(roleId, group, status);
}

void FriendMessageHandlers::GC_FRIEND_PRESENT_DONE(ByteReader& body) {
    friends().onPresentDone(Long64::read(body));
}
