#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(LoginMessageHandlers, GC_LOGIN_ALERT, GC_LOGIN_TOKEN, GC_ROLE_LIST, GC_LOGIN_IGNORED_A,
                 GC_LOGIN_IGNORED_B, GC_LOGIN_IGNORED_C, GC_BIND_ACCOUNT_OK, GC_LOGIN_COOKIE);
