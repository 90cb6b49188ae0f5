/*
 * Supplies the common behaviour that operator platforms inherit. A platform with a kit shows the
 * login button, whose tap leads either to the game's own login or to the kit, depending on
 * useGameLogin. The static helpers put together what a kit is told.
 */
#include "game/boot/DefaultPlatform.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "game/boot/GamePreloader.h"
#include "game/boot/LoginFlowView.h"
#include "game/boot/PlatformLoginButtonScreen.h"
#include "game/frame/ViewManager.h"
#include "mobile/MobileConfig.h"
#include "mobile/MobilePlatformUtils.h"
#include "runtime/app/Device.h"
#include "runtime/files/Json.h"

#include <nlohmann/json.hpp>

void DefaultPlatform::quitApp() {
    Device::instance().exit();
}

void DefaultPlatform::returnToLogin() {
    views().show();
}

Ref<Bitmap> DefaultPlatform::platformLogo() const {
    return nullptr;
}

std::string DefaultPlatform::platformButtonName() const {
    return ResourceStore::getLang("platform_openBtnName");
}

// May be called repeatedly: the newest kit and name replace the old ones, while the button screen
// is made once and added only when it has no parent. Index 0 puts it behind the rest of the ui
// layer.
void DefaultPlatform::showLoginButton(const Ref<IOperatorKit>& kit, const std::string& platformName) {
    kit_ = kit;
    platformName_ = platformName;
    if (!loginButtonScreen_) {
        loginButtonScreen_ = make<PlatformLoginButtonScreen>();
        loginButtonScreen_->loginCallback = {this, &DefaultPlatform::onLoginButton};
    }
    if (!loginButtonScreen_->parent())
        views().stageLayers->ui().addAt(loginButtonScreen_, 0);
    GamePreloader::instance().readAhead();
}

void DefaultPlatform::hideLoginButton() {
    DisplayUtil::removeFromParent(loginButtonScreen_);
}

// With the inherited useGameLogin the kit is not asked. Where a platform overrides it with false,
// the kit gets LOGIN and the platform name; without a kit the tap does nothing.
void DefaultPlatform::onLoginButton() {
    if (useGameLogin())
        views().login().show();
    else if (kit_)
        kit_->doLogic(LOGIN, {platformName_});
}

std::string DefaultPlatform::sessionJson(const std::string& openId, const std::string& sessionId) {
    return Json{{"openid", openId}, {"sessionid", sessionId}, {"fValue", currentF()}}.dump();
}

std::string DefaultPlatform::channelId() {
    return ResourceStore::CHANNEL_ID;
}

std::string DefaultPlatform::currentF() {
    return ResourceStore::F;
}

std::string DefaultPlatform::regionCheckVersion() {
    const std::vector<Xml>& regions = MobileConfig::regionlist;
    return regions.empty() ? "" : regions.front().child("check_version").text();
}

void DefaultPlatform::sendVersion(IOperatorKit& kit) {
    kit.doLogic(VERSION, {ONLYSIGN, currentF(), regionCheckVersion()});
}

// Polls every half second while isF is set and F is still empty. If isF is not set, the three
// spaces count as an answer, so onFReady is called at once.
void DefaultPlatform::waitForF() {
    const std::string f = MobilePlatformUtils::isF ? currentF() : "   "; // what kits take for unknown
    // Drops a look that is still pending, so that a second call does not poll alongside the first.
    nextLook_.stop();
    if (f.empty())
        nextLook_ = Tween::call(0.5, {this, &DefaultPlatform::waitForF});
    else
        onFReady(f);
}
