#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says while a player logs in.
class LoginMessageHandlers : public MessageHandlerBase {
public:
    LoginMessageHandlers();

private:
    void GC_LOGIN_ALERT(ByteReader& body);
    void GC_LOGIN_TOKEN(ByteReader& body);
    void GC_ROLE_LIST(ByteReader&);
    void GC_BIND_ACCOUNT_OK(ByteReader& body);
    void GC_LOGIN_COOKIE(ByteReader& body);
    void GC_LOGIN_IGNORED(ByteReader&) {}
};
