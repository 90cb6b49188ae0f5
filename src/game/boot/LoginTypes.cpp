/*
 * Any login but one by account is judged by the remembered quick login, where only GUEST gives
 * false.
 */
#include "game/boot/LoginTypes.h"

#include "game/boot/LoginMemory.h"

bool LoginTypes::bindType() {
    return LOGIN_TYPE == ACCOUNT_LOGIN || LoginMemory::quick().state != QuickLoginRecord::GUEST;
}
