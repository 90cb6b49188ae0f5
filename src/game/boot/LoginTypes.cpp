#include "game/boot/LoginTypes.h"

#include "game/boot/LoginMemory.h"
#include "runtime/files/Store.h"

bool LoginTypes::bindType() {
    return LOGIN_TYPE == ACCOUNT_LOGIN || Store("qx_qInfo").get("state") != QuickLoginRecord::GUEST;
}
