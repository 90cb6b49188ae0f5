/*
 * Reads the server's chat messages and passes them to the ChatController. The constructor ties
 * each opcode to its method. Each read moves the reader on, so fields must be taken in the order
 * in which they were written. Names are put on one line here, while contents go on as they came,
 * for the controller to format.
 */
#include "game/features/chat/ChatMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/chat/ChatController.h"
#include "game/features/chat/ChatPartnerRecord.h"
#include "game/frame/ControllerRegistry.h"

namespace {

ChatController& chat() {
    return controllers().chat();
}

} // namespace

ChatMessageHandlers::ChatMessageHandlers() {
    on(OpcodeTable::GC_CHAT_MSG, &ChatMessageHandlers::GC_CHAT_MSG);
    on(OpcodeTable::GC_PRIVATECHAT_MSG, &ChatMessageHandlers::GC_PRIVATECHAT_MSG);
    on(OpcodeTable::GC_PRIVATECHAT_PANEL, &ChatMessageHandlers::GC_PRIVATECHAT_PANEL);
}

void ChatMessageHandlers::GC_CHAT_MSG(ByteReader& body) {
    ChatConfig::Message message;
    message.scope = body.readByte();
    message.fromRoleId = Long64::read(body);
    // The byte must still be read, or the name after it would start one byte too early.
    body.readByte(); // not used
    message.fromRoleName = ChatConfig::oneLine(cleanPlayerName(body.readUTF()));
    const std::string content = body.readUTF();
    chat().receiveChatMessage(message, content);
}

void ChatMessageHandlers::GC_PRIVATECHAT_MSG(ByteReader& body) {
    const Long64 partnerId = Long64::read(body);
    const std::string speaker = ChatConfig::oneLine(cleanPlayerName(body.readUTF()));
    const std::string content = body.readUTF();
    chat().receivePrivateMessage(partnerId, speaker, content);
}

void ChatMessageHandlers::GC_PRIVATECHAT_PANEL(ByteReader& body) {
    ChatPartnerRecord partner;
    // The record is filled completely before the controller gets it, since the talk may open
    // within that call.
    partner.roleId = Long64::read(body);
    partner.headName = body.readUTF();
    partner.name = ChatConfig::oneLine(cleanPlayerName(body.readUTF()));
    partner.level = body.readShort();
    partner.sex = body.readByte();
    chat().onPrivateChatOpened(partner);
}
