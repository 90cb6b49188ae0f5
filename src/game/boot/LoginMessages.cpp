/*
 * Builds the client's login requests and sends each at once. The order of the write calls is the
 * order of the fields on the wire, so it must match what the server reads and cannot be rearranged
 * for looks. Nothing is checked or awaited here; answers arrive through LoginMessageHandlers.
 * Binding an account is the one request that also touches the session.
 */
#include "game/boot/LoginMessages.h"

#include "core/res/ResourceStore.h"
#include "game/boot/LoginSessionController.h"
#include "game/config/OpcodeTable.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/NetworkFacade.h"
#include "mobile/MobilePlatformUtils.h"

namespace {

void send(int opcode, const ByteWriter& body) {
    NetworkFacade::instance().send(opcode, body);
}

} // namespace

void LoginMessages::CG_PLAYER_LOGIN(const std::string& userName, const std::string& password, int a, int b) {
    // Both numbers are written even when the caller leaves them at 0, so the layout stays the
    // same.
    send(OpcodeTable::CG_PLAYER_LOGIN, ByteWriter()
                                           .writeUTF(userName)
                                           .writeUTF(password)
                                           .writeInt(a)
                                           .writeInt(b)
                                           .writeUTF(MobilePlatformUtils::getDeviceInfo())
                                           .writeUTF(ResourceStore::getFValue()));
}

void LoginMessages::CG_PLAYER_COOKIE_LOGIN(const std::string& cookie) {
    send(OpcodeTable::CG_PLAYER_COOKIE_LOGIN, ByteWriter()
                                                  .writeUTF(cookie)
                                                  .writeUTF(MobilePlatformUtils::getDeviceInfo())
                                                  .writeUTF(ResourceStore::getFValue()));
}

void LoginMessages::CG_PLAYER_QUICK_LOGIN(const std::string& quickId) {
    // Here the F value comes before the device info, the reverse of the other two logins.
    send(OpcodeTable::CG_PLAYER_QUICK_LOGIN, ByteWriter()
                                                 .writeUTF(quickId)
                                                 .writeUTF(ResourceStore::getFValue())
                                                 .writeUTF(MobilePlatformUtils::getDeviceInfo()));
}

void LoginMessages::CG_CREATE_ROLE(const std::string& name, int role, const std::string& text) {
    // An empty text is still written as a field, so the message has three fields in any case.
    send(OpcodeTable::CG_CREATE_ROLE, ByteWriter().writeUTF(name).writeInt(role).writeUTF(text));
}

void LoginMessages::CG_START_GAME(const std::string& token) {
    send(OpcodeTable::CG_START_GAME, ByteWriter().writeUTF(token));
}

void LoginMessages::CG_BIND_ACCOUNT(const std::string& account, const std::string& password) {
    // The session must know of the request before the answer comes, since onBindAccountOk ignores
    // an answer that nobody has asked for.
    controllers().player().onBindAccountAsked();
    send(OpcodeTable::CG_BIND_ACCOUNT, ByteWriter().writeUTF(account).writeUTF(password));
}
