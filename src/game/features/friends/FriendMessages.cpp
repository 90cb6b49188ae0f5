/*
 * Packs requests about other players into messages and sends them through NetworkFacade. Nothing
 * is changed locally, so the lists in FriendController stay as they are until the server answers.
 */
#include "game/features/friends/FriendMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void FriendMessages::CG_FRIEND_ADD(const Long64& roleId, int group) {
    NetworkFacade::instance().send(OpcodeTable::CG_FRIEND_ADD, ByteWriter().write(roleId).writeByte(group));
}

// Group first and then id, the reverse of CG_FRIEND_ADD.
void FriendMessages::CG_FRIEND_DEL(int group, const Long64& roleId) {
    NetworkFacade::instance().send(OpcodeTable::CG_FRIEND_DEL, ByteWriter().writeByte(group).write(roleId));
}

void FriendMessages::CG_FRIEND_SEARCH(const std::string& name) {
    NetworkFacade::instance().send(OpcodeTable::CG_FRIEND_SEARCH, ByteWriter().writeUTF(name));
}

void FriendMessages::CG_FRIEND_PRESENT(const Long64& roleId) {
    NetworkFacade::instance().send(OpcodeTable::CG_FRIEND_PRESENT, ByteWriter().write(roleId));
}
