/*
 * Opens the login view at the start and later sends the login message that fits
 * LoginTypes::LOGIN_TYPE, which must be set before login is called.
 */
#include "game/boot/OmbrixPlatform.h"

#include "game/boot/LoginFlowView.h"
#include "game/boot/LoginMessages.h"
#include "game/boot/LoginTypes.h"
#include "game/frame/ViewManager.h"
#include "mobile/MobilePlatformUtils.h"

void OmbrixPlatform::start() {
    MobilePlatformUtils::output("ombrix start");
    views().login().show();
}

void OmbrixPlatform::login(const std::string& userName, const std::string& password) {
    // Any other type, 0 included, logs in by the device id and ignores both arguments.
    if (LoginTypes::LOGIN_TYPE == LoginTypes::ACCOUNT_LOGIN)
        LoginMessages::CG_PLAYER_LOGIN(userName, password);
    else
        LoginMessages::CG_PLAYER_QUICK_LOGIN(MobilePlatformUtils::getUDID());
}
