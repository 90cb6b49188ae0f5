/*
 * Turns the server's login messages into calls of the login session. The constructor ties each
 * opcode to a handler; a handler takes the fields from the body in the order in which they were
 * sent and passes on what the session needs. No state is kept here, so the order of the reads is
 * the one thing to preserve.
 */
#include "game/boot/LoginMessageHandlers.h"

#include "core/data/Long64.h"
#include "game/boot/LoginRoleRecord.h"
#include "game/boot/LoginSessionController.h"
#include "game/config/OpcodeTable.h"
#include "game/frame/ControllerRegistry.h"

namespace {

LoginSessionController& session() {
    return controllers().player();
}

} // namespace

LoginMessageHandlers::LoginMessageHandlers() {
    on(OpcodeTable::GC_LOGIN_ALERT, &LoginMessageHandlers::GC_LOGIN_ALERT);
    on(OpcodeTable::GC_LOGIN_TOKEN, &LoginMessageHandlers::GC_LOGIN_TOKEN);
    on(OpcodeTable::GC_ROLE_LIST, &LoginMessageHandlers::GC_ROLE_LIST);
    on(OpcodeTable::GC_BIND_ACCOUNT_OK, &LoginMessageHandlers::GC_BIND_ACCOUNT_OK);
    on(OpcodeTable::GC_LOGIN_COOKIE, &LoginMessageHandlers::GC_LOGIN_COOKIE);
    // These opcodes share one empty handler, so their bodies are left unread.
    for (const int opcode :
         {OpcodeTable::GC_LOGIN_IGNORED_A, OpcodeTable::GC_LOGIN_IGNORED_B, OpcodeTable::GC_LOGIN_IGNORED_C})
        on(opcode, &LoginMessageHandlers::GC_LOGIN_IGNORED);
}

void LoginMessageHandlers::GC_LOGIN_ALERT(ByteReader& body) {
    // The number must be read all the same, or readUTF would start at the wrong byte.
    body.readInt(); // a code that says no more than the text
    session().onLoginAlert(body.readUTF());
}

void LoginMessageHandlers::GC_LOGIN_TOKEN(ByteReader& body) {
    // Token and time are read in separate statements because C++ does not fix the order in which
    // arguments are evaluated; inside the call, the time could be read first.
    const std::string token = body.readUTF();
    const int32_t serverSeconds = body.readInt();
    session().onLoginToken(token, serverSeconds);
}

void LoginMessageHandlers::GC_ROLE_LIST(ByteReader& body) {
    session().onRoleList(body.readList(LoginRoleRecord::read));
}

void LoginMessageHandlers::GC_BIND_ACCOUNT_OK(ByteReader& body) {
    // The value is dropped: the session needs to know only that the message came.
    Long64::read(body); // the role
    session().onBindAccountOk();
}

void LoginMessageHandlers::GC_LOGIN_COOKIE(ByteReader& body) {
    const std::string cookie = body.readUTF();
    body.readInt();  // a count that the client does not use
    body.readByte(); // a flag that the client does not use
    session().onLoginCookie(cookie);
}
