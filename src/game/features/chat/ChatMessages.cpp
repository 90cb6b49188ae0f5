/*
 * Packs what the player says or reports into packets: each method picks an opcode and chains its
 * fields onto a ByteWriter, so the order of the chained calls is the order in the packet.
 */
#include "game/features/chat/ChatMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void ChatMessages::CG_CHAT_MSG(int channel, const std::string& text) {
    NetworkFacade::instance().send(OpcodeTable::CG_CHAT_MSG, ByteWriter().writeByte(channel).writeUTF(text));
}

void ChatMessages::CG_PRIVATECHAT_PANEL(const Long64& roleId) {
    NetworkFacade::instance().send(OpcodeTable::CG_PRIVATECHAT_PANEL, ByteWriter().write(roleId));
}

void ChatMessages::CG_PRIVATECHAT_MSG(const Long64& roleId, const std::string& text) {
    NetworkFacade::instance().send(OpcodeTable::CG_PRIVATECHAT_MSG, ByteWriter().write(roleId).writeUTF(text));
}

// The channel goes out as one byte, between the player's id and the text.
void ChatMessages::CG_REPORT_PLAYER(const Long64& roleId, int channel, const std::string& content) {
    NetworkFacade::instance().send(OpcodeTable::CG_REPORT_PLAYER,
                                   ByteWriter().write(roleId).writeByte(channel).writeUTF(content));
}
