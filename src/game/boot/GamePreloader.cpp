/*
 * Runs lists of files one after another through a single loader and calls each list's callback
 * when it is done. The start goes from the settings to the start screen's files and then to
 * GameBootstrap. onFile stores settings, texts and layouts in ResourceStore, or keeps a scene's
 * files and reads its animations. The cover of current_ decides which screen shows and whether a
 * missing file stops the list. A list counts as loading until both the loader and unread_ are
 * finished.
 */
#include "game/boot/GamePreloader.h"

#include "core/ani/AnimationData.h"
#include "core/config/ResourcePaths.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/LatePack.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/utils/DisplayUtil.h"
#include "game/boot/GameBootstrap.h"
#include "game/boot/LoadingScreen.h"
#include "game/frame/ViewManager.h"
#include "mobile/MobilePlatformUtils.h"
#include "runtime/app/Loop.h"
#include "runtime/display/Stage.h"

namespace {

// The large pack. The start screen needs next to nothing of it.
bool isCommonPack(const std::string& path) {
    // The slash in front keeps out a file whose longer name merely ends the same way.
    return path.ends_with(std::string("/") + ResourcePaths::COMMON_UI_NAME + "." + LoadPaths::RES);
}

} // namespace

GamePreloader& GamePreloader::instance() {
    return NotificationBus::createObject<GamePreloader>();
}

GamePreloader::GamePreloader() : screen_(make<LoadingScreen>()) {}

void GamePreloader::loadConfigRes(Stage& stage) {
    stage_ = &stage;
    MobilePlatformUtils::output("loadConfigRes");
    load({ResourcePaths::getConfigRes(), {this, &GamePreloader::loadLoginRes}});
}

// The login list must name the common pack, because the result of the search is used unchecked. A
// pack on the device leaves the list and is read later; otherwise it loads with the other files.
void GamePreloader::loadLoginRes() {
    std::vector<std::string> files = ResourcePaths::getLoginRes();
    const auto common = std::ranges::find_if(files, &isCommonPack);
    const Ref<LatePack> pack = make<LatePack>(*common);
    if (pack->isOnDevice()) {
        commonPack_ = pack;
        commonPack_->damaged = {this, &GamePreloader::onDamagedPack};
        files.erase(common);
    }
    load({files, {this, &GamePreloader::enterLogin}, Cover::START});
    // The picture arrives through onFile. Added after the loading screen, the logo lies above it
    // for two seconds.
    if (logo_->picture())
        showLogo();
}

void GamePreloader::showLogo() {
    logo_->setSize(stage_->stageWidth(), stage_->stageHeight());
    // Cancels the stage's offset: an origin of (20, 0) puts the logo at (-20, 0).
    logo_->setPosition(Point{} - stage_->origin());
    stage_->add(logo_);
    logoTime_.start();
}

void GamePreloader::hideLogo() {
    // The logo must be off the stage before enterLogin runs, since that checks its parent.
    DisplayUtil::removeFromParent(logo_);
    if (loginLoaded_)
        enterLogin();
}

// Needs two events in either order. Files ready after 1.2 seconds wait for the logo to go at 2
// seconds, when hideLogo calls again; files ready after 3 seconds open the start screen at once.
void GamePreloader::enterLogin() {
    loginLoaded_ = true;
    if (!logo_->parent())
        GameBootstrap::init(*stage_);
}

void GamePreloader::readAhead() {
    if (commonPack_)
        screenComesIn_.start();
}

void GamePreloader::readCommonPack() {
    commonPack_->start();
}

// As if the start had waited for it.
void GamePreloader::onDamagedPack(LoadItem& item) {
    screen_->show(*stage_);
    screen_->errorHandler(item);
}

void GamePreloader::loadGameRes(const Callback<void()>& enterGame) {
    std::vector<std::string> missing = ResourcePaths::getGameRes();
    if (commonPack_ && !commonPack_->finish())
        missing.push_back(commonPack_->path()); // nobody plays without it, and the next copy may be whole
    // Runs after the common pack may have been added, so a copy that was fetched at an earlier
    // login is not fetched again.
    std::erase_if(missing, [this](const std::string& file) { return gameFiles_.contains(file); });
    load({missing, enterGame, Cover::START, "loadingCity"});
}

void GamePreloader::loadBattleRes(const Callback<void()>& enterBattle, std::vector<std::string> paths) {
    paths.push_back(ResourcePaths::getEffectPath(ResourcePaths::BATTLE_GO_EFFECT));
    load({paths, enterBattle, Cover::SCENE, "loadingBattle"});
}

void GamePreloader::loadStoryRes(const Callback<void()>& enterStory, const std::vector<std::string>& paths) {
    load({paths, enterStory, Cover::SCENE, "loadingStory"});
}

void GamePreloader::hide() {
    screen_->hide();
}

void GamePreloader::giveWay() {
    current_.cover == Cover::START ? screen_->giveWay() : hide(); // behind a battle's there is a scene to be seen
}

bool GamePreloader::isCovering() const {
    return screen_->parent() && screen_->parent() == stage_.get();
}

void GamePreloader::forget() {
    waiting_.clear();
    loader_.abandon(); // a file that never comes must not keep the next player waiting
    unread_.clear();
    reading_.stop();
    stalled_.stop();
    if (current_.cover == Cover::SCENE) {
        hide();
        current_.done = {}; // a file that still arrives must not begin it
    }
    // Comes last, because releaseScene keeps the files for as long as isLoading is true.
    releaseScene();
}

void GamePreloader::releaseScene() {
    // While something loads, sceneFiles_ may already belong to the next scene.
    if (!isLoading())
        sceneFiles_.clear();
}

void GamePreloader::load(List list) {
    waiting_.push_back(std::move(list));
    loadNext();
}

void GamePreloader::loadNext() {
    // Safe to call at any time: it does nothing while a list is loading, and whoever finishes a
    // list calls it again.
    if (isLoading() || waiting_.empty())
        return;
    current_ = std::move(waiting_.front());
    waiting_.pop_front();
    // A new list cancels the countdown that a missing file has started towards leaving the game.
    reading_.stop();
    if (current_.cover == Cover::START)
        screen_->show(*stage_);
    if (current_.cover == Cover::SCENE)
        screen_->showBattleLoading(*stage_);
    if (!current_.tip.empty()) {
        screen_->setTipText(ResourceStore::getLang(current_.tip));
        DebugLogConsole::setDebugMode(DebugLogConsole::debugMode()); // back above the loading screen
    }
    const bool isScene = current_.cover == Cover::SCENE;
    std::vector<Ref<LoadItem>> lastScene; // until the new one has taken what both have
    if (isScene) {
        lastScene.swap(sceneFiles_);
        stalled_.start();
    }
    loader_.setCallBacks({this, &GamePreloader::onFile}, {this, &GamePreloader::onLoaded},
                         {this, &GamePreloader::onProgress}, {this, &GamePreloader::onError});
    loader_.setNeedsAll(!isScene);
    loader_.setFileList(current_.paths);
    loader_.load();
}

void GamePreloader::onProgress(const std::string& fileName, int loaded, int total, int percent) {
    // Each sign of progress restarts the full wait. The check keeps late progress from reviving a
    // timer that begin has stopped, or from starting one for a list that is no scene.
    if (stalled_.running())
        stalled_.start();
    screen_->progressHandler(fileName, loaded, total, percent);
}

void GamePreloader::beginWithoutRest() {
    loader_.abandon(); // what still arrives is kept all the same
    begin();
}

void GamePreloader::onFile(LoadItem& item) {
    if (current_.cover == Cover::SCENE) {
        sceneFiles_.push_back(&item);
        // An animation listed twice is read once, since the second insert reports false. Success
        // and damage both end in onRead, so a broken file cannot hold up the scene.
        if (item.fileExt == LoadPaths::IMG && unread_.insert(item.realUrl).second)
            AnimationData::load(item.realUrl, {this, [this](AnimationData& data) { onRead(data.resPath); }},
                                {this, [this](LoadItem& damaged) { onRead(damaged.realUrl); }});
        return;
    }
    const std::string& name = item.fileName;
    if (name == ResourcePaths::CONFIG) {
        ResourceStore::setConfig(item.xml);
    } else if (name == ResourcePaths::PLATFORM_LOGO) {
        logo_->setPicture(item.picture);
    } else if (name == ResourcePaths::RES_STYLE_NAME) {
        ResourceStore::layoutRes = item.xml;
    } else if (name == ResourcePaths::RES_LANG_NAME) {
        ResourceStore::langRes = item.xml;
        // These texts can be set only now, because the language file has just arrived.
        screen_->setTipText(ResourceStore::getLang("loadingGame"));
        screen_->setBarLabel(ResourceStore::getLang("preloadingBarText"));
    } else if (name == ResourcePaths::RES_COM_NAME) {
        ResourceStore::operation = item.xml;
    } else if (name == ResourcePaths::MODIFIED_NAME) {
        ResourceStore::setModifiedList(item.xml);
    } else if (name == ResourcePaths::RES_TUTOR_NAME) {
        ResourceStore::tutorRes = item.xml;
    } else if (item.fileExt == LoadPaths::RES) {
        // Comes after the tests by name, so a file with a role of its own is not read as a pack as
        // well.
        ResourceStore::readResData(item.bytes);
    }
    // Only files that have arrived are noted. One that failed is asked for again at the next
    // login.
    gameFiles_.insert(item.realUrl);
}

void GamePreloader::onRead(const std::string& animation) {
    if (stalled_.running())
        stalled_.start(); // the phone is slow, and not the line
    // Begins when the last animation is read and the loader has finished. If the loader is still
    // working, onLoaded takes over. A report that comes after begin or forget has cleared unread_
    // erases nothing and is ignored.
    if (unread_.erase(animation) > 0 && unread_.empty() && !loader_.isWorking())
        begin();
}

void GamePreloader::onLoaded() {
    if (unread_.empty())
        begin();
}

void GamePreloader::begin() {
    // Must be empty before the next list, or isLoading would stay true and loadNext would refuse
    // to start.
    unread_.clear();
    stalled_.stop();
    Loop::later({this, &GamePreloader::loadNext});
    // A scene is uncovered before its callback runs. A START cover stays until someone calls hide.
    if (current_.cover == Cover::SCENE)
        hide();
    // The callback may start another list, which overwrites current_. Taking it out first keeps it
    // alive while it runs and makes a second call impossible.
    std::exchange(current_.done, {})();
}

void GamePreloader::onError(LoadItem& item) {
    if (current_.cover == Cover::SCENE)
        return; // its stand-in will show
    // A failed list does not block the queue: whatever waits is tried on the next turn of the
    // loop.
    Loop::later({this, &GamePreloader::loadNext});
    if (current_.cover == Cover::NONE) // the start-up settings load unseen
        screen_->show(*stage_);
    screen_->errorHandler(item);
    // Only lists with a tip lead back to the start screen, after five seconds to read the message.
    // The login files have none, so there the error stays.
    if (!current_.tip.empty())
        reading_.start();
}

void GamePreloader::leaveGame() {
    // The loading screen steps back first, or it would cover the question.
    giveWay();
    AlertDialog::confirm(ResourceStore::getLang("loadingError"), [] { views().show(); });
}
