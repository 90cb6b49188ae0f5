/*
 * Runs a login as a chain of events, each of which leaves in the members what the next one needs.
 * Name and password wait for the link, and the token waits until the game's files are loaded. One
 * timer, sceneWatch_, watches over the waiting: it starts with the request, starts anew with the
 * token and again with the start of the game, and stops when the player himself has to act.
 * isEntering_ separates a refused login from trouble after the token. The login type decides what
 * LoginMemory is told.
 */
#include "game/boot/LoginSessionController.h"

#include "core/config/SceneTypeIds.h"
#include "core/log/DebugLogConsole.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "game/boot/GamePreloader.h"
#include "game/boot/LoginFlowView.h"
#include "game/boot/LoginMemory.h"
#include "game/boot/LoginMessages.h"
#include "game/boot/LoginRoleRecord.h"
#include "game/boot/LoginTypes.h"
#include "game/boot/PlatformRegistry.h"
#include "game/boot/RoleCreationView.h"
#include "game/features/notices/NewsBox.h"
#include "game/features/notices/NoticeActionTypes.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/SceneController.h"
#include "game/features/settings/SettingsPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/NetworkFacade.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"
#include "mobile/MobileConfig.h"

namespace {

// The player himself can open the world map, and from there a city, before the server has told him of any.
bool isSomewhere() {
    const SceneBackground* scene = views().stageLayers->currentScene();
    if (!scene)
        return false;
    const bool isMap = scene->id == SceneTypeIds::CITY || scene->id == SceneTypeIds::WORLDMAP;
    const int current = views().city().currentSceneId();
    // A city or the world map counts only if the server has told of the current scene, or if that
    // is HEGEMONCITY. Other kinds of scene count by being there.
    return !isMap || current == SceneTypeIds::HEGEMONCITY || controllers().scene().getSceneInfo(current);
}

} // namespace

void LoginSessionController::connectLogin(const std::string& userName, const std::string& password, int loginType) {
    // Both are kept because the request can go out only when the link is up and login() is called.
    userName_ = userName;
    password_ = password;
    connect(loginType);
}

void LoginSessionController::cookieLogin(const std::string& cookie) {
    cookie_ = cookie;
    connect(LoginTypes::COOKIE_LOGIN);
}

void LoginSessionController::connect(int loginType) {
    LoginTypes::LOGIN_TYPE = loginType;
    // A new login must not inherit a binding, or a guest would be stored as BOUND and an old
    // request would let a new answer through.
    isBindAsked_ = isBound_ = false;
    NetworkFacade& network = NetworkFacade::instance();
    network.close(); // after a refusal the link is still up, and only a new one asks again
    network.connect(ResourceStore::SERVER_IP, ResourceStore::SERVER_PORTS);
}

void LoginSessionController::login() {
    sceneWatch_.start();
    PlatformRegistry::curPlatform().login(userName_, password_);
}

void LoginSessionController::onLoginAlert(const std::string& text) {
    // Before the token, an alert is the server's answer, so the waiting ends. After it, the first
    // scene is still to come and the watch runs on.
    if (!isEntering_)
        sceneWatch_.stop();
    if (!isEntering_ || views().isEnterGame()) {
        PriceQuestion::onRefusal();
        return AlertDialog::confirm(text);
    }
    // The token has come but the game is not shown yet, so the loading screen makes room, and the
    // views are shown once the player has confirmed.
    GamePreloader::instance().giveWay(); // there is nothing behind it to go on with
    AlertDialog::confirm(text, [] { views().show(); });
}

void LoginSessionController::onLoginCookie(const std::string& cookie) {
    cookie_ = cookie;
}

void LoginSessionController::onLoginToken(const std::string& token, int32_t serverSeconds) {
    token_ = token;
    // This is set before loading begins, so that an alert during the loading is not taken for a
    // refused login.
    isEntering_ = true;
    sceneWatch_.start();
    views().loadGame();
    ServerClock::updateTimeDelta(serverSeconds);
}

// The pings are answered even when nobody could read what should have opened the game.
void LoginSessionController::lookForScene() {
    // The watch is not stopped here: slow files are no reason to give up.
    if (GamePreloader::instance().isLoading())
        return;
    sceneWatch_.stop();
    if (isSomewhere())
        return;
    // No scene has come in time, so the login is treated like a lost connection.
    NetworkFacade::instance().close();
    NetworkFacade::instance().connectionLost();
}

void LoginSessionController::clear() {
    isNewRole = isEntering_ = false;
    sceneWatch_.stop();
}

// The list itself is not used; its arrival is what leads to the creation of a role. The watch
// stops, as the player may take any time over it, and onLoginToken starts it again.
void LoginSessionController::onRoleList(const std::vector<LoginRoleRecord>&) {
    isNewRole = true;
    sceneWatch_.stop();
    views().login().close();
    views().createRole().show();
}

void LoginSessionController::startGame() {
    // Being started before the token is checked, the watch also ends a start that fails for want
    // of a token.
    sceneWatch_.start(); // the patience begins anew, since the files may have taken their time
    if (token_.empty())
        return DebugLogConsole::error("token error");
    LoginMessages::CG_START_GAME(token_);
    showRoleOnLogin("", MobileConfig::curServerName); // the role's name comes with the player's information
    ServerClock::start();
}

void LoginSessionController::showRoleOnLogin(const std::string& roleName, const std::string& serverName) {
    // The login type stays QUICK_LOGIN after a binding, so isBound_ is needed to keep a later call
    // from setting the state back to GUEST. Types other than these two store nothing.
    if (LoginTypes::LOGIN_TYPE == LoginTypes::QUICK_LOGIN)
        LoginMemory::setQuickShO(isBound_ ? QuickLoginRecord::BOUND : QuickLoginRecord::GUEST, roleName, serverName);
    else if (LoginTypes::LOGIN_TYPE == LoginTypes::ACCOUNT_LOGIN)
        LoginMemory::setUserShO(roleName, serverName);
}

void LoginSessionController::checkBindReminder(int level) {
    constexpr int FROM_LEVEL = 10;
    // Level 9 is passed over, level 10 brings the notice. That it was shown is not recorded, so
    // each further call shows it again.
    if (LoginTypes::LOGIN_TYPE != LoginTypes::QUICK_LOGIN || isBound_ || level < FROM_LEVEL)
        return;
    const Ref<PopupNoticeRecord> notice = make<PopupNoticeRecord>();
    notice->id = 10000;
    notice->noticeType = 1;
    notice->icon = "900006";
    notice->title = ResourceStore::getLang("message_quick_bind_title");
    notice->desc = ResourceStore::getLang("message_quick_bind_desc");
    notice->buttonText = ResourceStore::getLang("message_quick_bind_button");
    notice->actionType = NoticeActionTypes::ACTION_QUICK_BIND;
    NewsBox::show(notice);
}

void LoginSessionController::onBindAccountOk() {
    // One request lets one answer through; a second answer finds the flag down.
    if (!std::exchange(isBindAsked_, false))
        return; // the start screen would no longer let the guest in, and he has nothing else
    isBound_ = true;
    PlayerPropertyController& player = controllers().playerProps();
    SettingsPanel& settings = views().settings();
    // The panel must keep its entries after closing, since name and password are read from it
    // below.
    settings.close();
    LoginMemory::setQuickShO(QuickLoginRecord::BOUND);
    LoginMemory::setUserShO(player.playerBrief.name, MobileConfig::curServerName, settings.userName(),
                            settings.passWord());
    player.reportLogin();
}
