/*
 * Carries the client from the bare stage into a running game, in steps that each hand on to the
 * next. init sets up layers and input, then show drops what the last session left and waits for
 * the region list, a failure or a timeout before startLogin. Once the server lets the player in,
 * loadGame loads the resources with startGame as its callback, and enterMainScene takes the
 * loading screen away. The last two share isEnterGame_: loadGame lowers it and enterMainScene
 * raises it.
 */
#include "game/frame/ViewManager.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/interactive/keyboard/KeyboardShortcuts.h"
#include "core/load/ResourceLoader.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/res/UnpackedImages.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/ToolTip.h"
#include "game/boot/FixedServerLoginFlow.h"
#include "game/boot/GamePreloader.h"
#include "game/boot/GameServerConfig.h"
#include "game/boot/LoginFlowView.h"
#include "game/boot/LoginSessionController.h"
#include "game/boot/PlatformRegistry.h"
#include "game/boot/RoleCreationView.h"
#include "game/boot/SystemEnvironment.h"
#include "game/features/hud/MainHudView.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/NetworkFacade.h"
#include "mobile/MobileConfig.h"
#include "mobile/MobilePlatformUtils.h"
#include "runtime/time/Timer.h"
#include "runtime/time/Tween.h"

ViewManager& ViewManager::instance() {
    return NotificationBus::createObject<ViewManager>();
}

LoginFlowView& ViewManager::login() {
    if (PlatformRegistry::curPlatform().useGameLogin())
        return NotificationBus::createObject<LoginFlowView>();
    return NotificationBus::createObject<FixedServerLoginFlow>();
}

void ViewManager::init(Stage& stage) {
    // The layers come first: show, at the end, already clears them, and scene changes later reach
    // them through this field.
    stageLayers = make<StageLayers>(&stage);
    MouseDispatcher::init();
    MouseDispatcher::gloalmove = &ToolTip::move;
    KeyboardShortcuts::init();
    show();
}

void ViewManager::show() {
    NetworkFacade::instance().close();
    GamePreloader::instance().forget();
    GameServerConfig::forget();
    ResourceLoader::Instance().forgetFailures();
    StageLayers::clear();
    // This only empties the row. No scene gets its own clear() here, unlike one that makes way for
    // another.
    scenes_.clear();
    curSceneType = -1;
    NotificationBus::clear();
    NotificationBus::endViews();
    UnpackedImages::letGo(); // the last player's windows take no room beside the next one's city
    PlatformRegistry::curPlatform().clear();
    Tween::completeAll();
    MobilePlatformUtils::initPreLang();
    MobilePlatformUtils::initDeivce();

    if (ResourceStore::USE_REGIONLIST_VERION || !MobileConfig::regionlist.empty())
        return startLogin(); // the login view loads versioned lists
    // On a dead line, the login view is the one to say so. It loads a list of its own then, which a late answer must
    // not replace. The timer lasts until the process ends.
    static Timer& patience = *new Timer(3'000, 1, [] { views().startLogin(); });
    // Reads the state before stopping the timer, so only the first outcome counts. An answer after
    // 2 seconds finds it running and goes on; one after 4 seconds finds it run out and is dropped.
    const auto isAwaited = [] {
        const bool isRunning = patience.running();
        patience.stop();
        return isRunning;
    };
    const auto loaded = [this, isAwaited](LoadItem& regions) {
        if (isAwaited())
            fileHandler(regions);
    };
    const auto failed = [this, isAwaited] {
        if (isAwaited())
            startLogin();
    };
    // Started before the load, so that even an answer that comes at once finds it running.
    patience.start();
    MobileConfig::load(MobileConfig::getRegionPath(), {this, loaded}, {this, failed});
}

void ViewManager::fileHandler(LoadItem& regions) {
    MobileConfig::initRegionConfig(MobileConfig::read(regions)); // when it is no list, the login view tries again
    startLogin();
}

void ViewManager::startLogin() {
    GamePreloader::instance().hide();
    PlatformRegistry::curPlatform().start();
}

void ViewManager::loadGame() {
    login().close();
    if (controllers().player().isNewRole)
        createRole.close();
    // Lowered for each entry, or enterMainScene would return at once for the second player of a
    // session.
    isEnterGame_ = false;
    GamePreloader::instance().loadGameRes({this, &ViewManager::startGame});
}

void ViewManager::startGame() {
    SystemEnvironment::GC();
    controllers().player().startGame();
    PlatformRegistry::curPlatform().enterGame();
    SkinResources::init();
    mainHud().show();
}

// Only the first call after loadGame does anything; later scene changes may call it freely.
void ViewManager::enterMainScene() {
    if (isEnterGame_)
        return;
    isEnterGame_ = true;
    GamePreloader::instance().hide();
    mainHud().show();
    DebugLogConsole::info("enterMainScene");
}
