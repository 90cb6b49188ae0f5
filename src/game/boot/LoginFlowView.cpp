/*
 * Leads the player from the region list to the server list and on to a login. When no server is
 * set, show loads both lists, one after the other, and settleOn makes a region and a server
 * current. The cards, the account form and the registration all end in logIn, which loads the
 * server's address and then calls connect. Answers may come late, so attempts_ and listRequests_
 * mark the stale ones. servers_ belongs to the current region, while MobileConfig::serverlist may
 * hold those of a region only looked at, which listedRegion_ names.
 */
#include "game/boot/LoginFlowView.h"

#include "core/config/NotificationIds.h"
#include "core/load/LoadItem.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "game/boot/AccountRegistration.h"
#include "game/boot/GamePreloader.h"
#include "game/boot/GameServerConfig.h"
#include "game/boot/LoginMemory.h"
#include "game/boot/LoginScreenView.h"
#include "game/boot/LoginSessionController.h"
#include "game/boot/LoginTypes.h"
#include "game/boot/PlatformChannelRegistry.h"
#include "game/boot/PlatformRegistry.h"
#include "game/config/PanelIds.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "mobile/MobileConfig.h"
#include "mobile/MobilePlatformUtils.h"
#include "runtime/app/NativeText.h"
#include "runtime/base/Text.h"
#include "runtime/display/Stage.h"

namespace {

constexpr double LIST_PATIENCE = 8'000; // milliseconds for the lists; then the player reads that there is no connection

std::string nameOf(const Xml& entry) {
    return entry.attribute("name");
}

// An empty Xml tests as false, and goTo relies on that to tell that no entry has this name.
Xml entryOf(const std::string& name, const std::vector<Xml>& entries) {
    const auto found = std::ranges::find(entries, name, &nameOf);
    return found == entries.end() ? Xml() : *found;
}

void showFailTip(const std::string& languageKey) {
    FloatingNotice::showFailTip(ResourceStore::getLang(languageKey));
}

} // namespace

LoginFlowView::LoginFlowView(const Ref<IAccountLoginUi>& ui)
    : loginUi(ui ? ui : Ref<IAccountLoginUi>(make<LoginScreenView>())),
      registration_(make<AccountRegistration>(loginUi)),
      listPatience_(LIST_PATIENCE, 1, {this, &LoginFlowView::giveUp}) {
    registration_->registered = {this, &LoginFlowView::onRegistered};
}

LoginFlowView::~LoginFlowView() = default;

void LoginFlowView::show() {
    if (!std::exchange(isReady_, true))
        init();
    fillIn();
    // Without a server path, no form is switched to here: onServerList or onNoLists does that when
    // the lists have come or failed.
    if (MobileConfig::curServerPath.empty())
        loadLists();
    else
        checkQuickState();
    if (LoginMemory::isFirstInstall())
        PlatformRegistry::curPlatform().call(PlatformChannelRegistry::FIRST_INSTALL);
    loginUi->refresh();
    views().stageLayers->ui().add(&loginUi->content());

    NotificationBus::subscribeNotification(NotificationIds::QUICK_LOGIN_BTN, {this, &LoginFlowView::quickLogin});
    NotificationBus::subscribeNotification(NotificationIds::ACCOUNT_LOGIN_BTN, {this, &LoginFlowView::accountLogin});
    NotificationBus::subscribeNotification(NotificationIds::ACCOUNT_LOGIN_SWITCH, {this, &LoginFlowView::onSwitch});
    NotificationBus::subscribeNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK,
                                           {this, &LoginFlowView::callbackHandler});
}

void LoginFlowView::close() {
    // Reset here and not in clear, so that a clear on its own keeps the player's choice. After a
    // game, the cards lead to the servers of their heroes again.
    isServerChosen_ = false;
    DisplayUtil::removeFromParent(&loginUi->content());
    clear();
    NotificationBus::unsubscribeNotification(NotificationIds::QUICK_LOGIN_BTN, {this, &LoginFlowView::quickLogin});
    NotificationBus::unsubscribeNotification(NotificationIds::ACCOUNT_LOGIN_BTN, {this, &LoginFlowView::accountLogin});
}

void LoginFlowView::clear() {
    loginUi->clear();
    AlertDialog::clearAll(); // complaints about earlier attempts to log in
    registration_->clear();
    forgetSelection();
    sayWaiting_.stop();
    listPatience_.stop();
    isLoading_ = false;
    shownView_ = 0;
    // Together with forgetSelection, which raises listRequests_, this makes the answers to running
    // list requests stale, so that they can't change a screen that has been left. isLoading_ has
    // to be false for the next loadLists to do anything.
    ++attempts_;
}

// Runs at the first show only. With no region in the account, that of the quick login is taken;
// loadServerList and onServerList then start from lastRegion_ and lastServer_.
void LoginFlowView::init() {
    const AccountRecord account = LoginMemory::account();
    lastRegion_ = account.region.empty() ? LoginMemory::quick().region : account.region;
    lastServer_ = account.server;
    MobileConfig::isAutoLogin = LoginMemory::autoLogin();
    loginUi->setAutoLogin(MobileConfig::isAutoLogin);
    MobilePlatformUtils::initDeivce();
    MobilePlatformUtils::checkNetworkStatus();
}

// What somebody has typed before the last game is forgotten.
void LoginFlowView::fillIn() {
    const AccountRecord account = LoginMemory::account();
    const bool isKnown = !account.uName.empty() && !account.password.empty();
    loginUi->setAccount(isKnown ? account.uName : "", account.password);
    if (isKnown)
        loginUi->setSaveUser(true);
}

void LoginFlowView::loadLists() {
    if (std::exchange(isLoading_, true))
        return;
    ++attempts_;
    listPatience_.start();
    loginUi->setServerLabel("...");
    const auto sayWaiting = [this] { notice_ = AlertDialog::waittingTxt(ResourceStore::getLang("loadingGame")); };
    sayWaiting_ = Tween::call(1, {this, sayWaiting});
    if (!MobileConfig::regionlist.empty())
        return loadServerList();
    loadList(MobileConfig::getRegionPath(), &LoginFlowView::onRegionList, "mobile_regionFail");
}

// A list that comes after the player has read that there is no connection is welcome, unless a new attempt has begun.
void LoginFlowView::loadList(const std::string& address, void (LoginFlowView::*read)(LoadItem&),
                             const std::string& complaint) {
    // The lambda holds its own copy of the number. Suppose attempt 3 is given up and a tap starts
    // attempt 4: what comes for 3 finds attempts_ at 4 and is ignored.
    const auto isCurrent = [this, attempt = attempts_] { return attempt == attempts_; };
    const auto loaded = [=, this](LoadItem& file) {
        if (isCurrent())
            (this->*read)(file);
    };
    const auto failed = [=, this] {
        // After endLoading the player has already been told, so a late failure stays silent; a
        // late success does not ask for isLoading_.
        if (isCurrent() && isLoading_)
            onNoLists(complaint);
    };
    MobileConfig::load(address, {this, loaded}, {this, failed}, false, LoadConstants::LONG_PATIENCE);
}

void LoginFlowView::giveUp() {
    onNoLists(MobileConfig::regionlist.empty() ? "mobile_regionFail" : "mobile_serverFail");
}

void LoginFlowView::onRegionList(LoadItem& file) {
    if (!MobileConfig::initRegionConfig(MobileConfig::read(file)))
        return onNoLists("mobile_regionFail");
    DebugLogConsole::info("RegionComplete");
    loadServerList();
}

void LoginFlowView::loadServerList() {
    loginUi->setEnterDisabled(true);
    const Xml region = MobileConfig::searchItem(lastRegion_, MobileConfig::regionlist);
    MobileConfig::setCurRegion(region);
    loginUi->setRegionList(MobileConfig::regionlist, nameOf(region));
    if (!region)
        return onNoLists("mobile_regionFail2");
    showRegion();
    listPatience_.start();
    loadList(MobileConfig::getServerListPath(), &LoginFlowView::onServerList, "mobile_serverFail");
    loadAppConfig();
}

void LoginFlowView::onServerList(LoadItem& file) {
    if (!MobileConfig::initSeverList(MobileConfig::read(file)))
        return onNoLists("mobile_serverFail");
    DebugLogConsole::info("ServerListComplete");
    endLoading();
    // settleOn takes listedRegion_ and MobileConfig::serverlist as a pair, so the region has to be
    // noted before the call.
    listedRegion_ = MobileConfig::curRegion();
    settleOn(lastServer_);
    if (!isBusy())
        checkQuickState();
}

void LoginFlowView::onNoLists(const std::string& languageKey) {
    endLoading();
    loginUi->setServerLabel(ResourceStore::getLang(languageKey));
    // When this switches to the account form, the label set above is in sight and the tip below is
    // left out. A busy player on another form gets the tip instead.
    if (!isBusy())
        switchView(PanelIds::MOBILE_LOGIN);
    if (shownView_ != PanelIds::MOBILE_LOGIN) // which has that label, where a tap tries again
        showFailTip(languageKey);
}

// While the lists are on their way, the player may have begun to type or to choose. Nothing takes that from him.
bool LoginFlowView::isBusy() const {
    return shownView_ == PanelIds::MOBILE_REG || shownView_ == PanelIds::MOBILE_SERVER || Stage::main()->focus();
}

void LoginFlowView::endLoading() {
    isLoading_ = false;
    listPatience_.stop();
    sayWaiting_.stop();
    AlertDialog::close(notice_);
}

void LoginFlowView::loadAppConfig() {
    const auto isCurrent = [region = MobileConfig::curRegion()] { return region == MobileConfig::curRegion(); };
    const auto loaded = [=, this](LoadItem& file) {
        if (isCurrent())
            onAppConfig(file);
    };
    const auto failed = [=, this] {
        if (!isCurrent())
            return;
        silentRegion_ = MobileConfig::curRegion();
        loginUi->setServerLabel(ResourceStore::getLang("mobile_appFail"));
    };
    silentRegion_ = {};
    MobileConfig::load(MobileConfig::getAppConfigPath(), {this, loaded}, {this, failed});
}

void LoginFlowView::onAppConfig(LoadItem& file) {
    DebugLogConsole::info("AppConfigComplete");
    MobileConfig::initMobileConfig(MobileConfig::read(file));
    MobilePlatformUtils::initReport();
    MobilePlatformUtils::versionCheck();
}

void LoginFlowView::showRegion() {
    const Xml& region = MobileConfig::curRegion();
    loginUi->setTitle(region.child("login_title").text(), region.child("reg_title").text());
}

void LoginFlowView::showServer() {
    loginUi->setServerLabel(nameOf(MobileConfig::curRegion()) + " - " + MobileConfig::curServerName);
    loginUi->setEnterDisabled(false);
}

void LoginFlowView::checkQuickState() {
    loginUi->showQuickCards(LoginMemory::quick(), LoginMemory::account(),
                            isServerChosen_ ? nameOf(MobileConfig::curRegion()) : "",
                            isServerChosen_ ? MobileConfig::curServerName : "");
    switchView(PanelIds::MOBILE_QUICK);
}

// An override has to call this one: isBusy and onNoLists go by shownView_, which is private and
// set here.
void LoginFlowView::switchView(int viewId) {
    DebugLogConsole::info("switchView", viewId);
    if (!MobileConfig::curServerPath.empty())
        showServer(); // where a complaint may stand
    shownView_ = viewId;
    loginUi->switchView(viewId);
    GamePreloader::instance().readAhead();
}

void LoginFlowView::onSwitch(const Notification& request) {
    const int viewId = request.body.toInt();
    if (viewId == PanelIds::MOBILE_REG)
        registration_->clear(); // the form comes up empty
    // The server view needs regions, the cards need a server, the other forms need nothing. When
    // something is lacking, the wanted form is not opened after the loading: onServerList goes to
    // the cards, or leaves a busy player where he is.
    const bool isMissing = viewId == PanelIds::MOBILE_SERVER  ? MobileConfig::regionlist.empty()
                           : viewId == PanelIds::MOBILE_QUICK ? MobileConfig::curServerPath.empty()
                                                              : false;
    if (isMissing)
        loadLists();
    else if (viewId == PanelIds::MOBILE_QUICK)
        checkQuickState(); // another account may have been used since
    else if (viewId == PanelIds::MOBILE_SERVER)
        openServerView();
    else
        switchView(viewId);
}

// The notification's type carries the first input, its body says what was done, and args hold the
// rest; a further input that isn't there reads as empty text. For the user name check, type is the
// field itself, and anything else is ignored.
void LoginFlowView::callbackHandler(const Notification& event) {
    const std::string first = event.type.toText();
    const auto further = [&](size_t i) { return i < event.args.size() ? event.args[i].toText() : ""; };
    switch (event.body.toInt()) {
    case LoginTypes::CALLBACK_CHECKUSERNAME:
        if (const Ref<NativeText> field = event.type.object<NativeText>())
            registration_->checkUserName(field->text());
        break;
    case LoginTypes::CALLBACK_CHECKPASSWORD:
        return registration_->checkPassword(first, further(0));
    case LoginTypes::CALLBACK_REG:
        return registration_->reg(first, further(0), further(1));
    case LoginTypes::CALLBACK_ENTERGAME:
        return enterGame(first, further(0));
    case LoginTypes::CALLBACK_SELECTEDAREA:
        return selectArea(first);
    case LoginTypes::CALLBACK_SELECTEDSERVER:
        selectedServer_ = first;
        break;
    case LoginTypes::CALLBACK_CONFIRMSERVER:
        return confirmServer();
    default: // an account is always remembered, whatever the boxes say
        break;
    }
}

// ---- Logging in

// A card leads to the server on which its hero lives, since on any other one the player would be asked for a new hero.
// Whoever has chosen another server wants just that.
void LoginFlowView::goTo(const std::string& regionName, const std::string& server, const Callback<void()>& arrived) {
    if (isServerChosen_)
        return arrived();
    const Xml region = entryOf(regionName, MobileConfig::regionlist);
    // A region that isn't in the list is treated like the current one. Then no file is needed:
    // servers_ is searched, and a server not found there leaves the current one in place.
    if (!region || region == MobileConfig::curRegion()) {
        if (entryOf(server, servers_)) {
            // MobileConfig may still hold the servers of a region that was only looked at, so both
            // halves of the pair are put back before settleOn reads them.
            listedRegion_ = MobileConfig::curRegion();
            MobileConfig::serverlist = servers_;
            settleOn(server);
        }
        return arrived();
    }
    notice_ = AlertDialog::info(ResourceStore::getLang("login"));
    // Suppose region A is current and the hero lives in B: loadServersOf puts B into
    // listedRegion_, settleOn makes B and the server current, and only then does `arrived` log in,
    // since enterGame saves whatever is current. The notice is closed first because logIn stores a
    // new one in notice_.
    const auto loaded = [=, this] {
        AlertDialog::close(notice_);
        settleOn(server);
        loadAppConfig();
        arrived();
    };
    const auto failed = [this] {
        AlertDialog::close(notice_);
        showFailTip("mobile_serverFail");
    };
    loadServersOf(region, {this, loaded}, {this, failed});
}

void LoginFlowView::quickLogin() {
    const QuickLoginRecord quick = LoginMemory::quick();
    goTo(quick.region, quick.server, {this, [this] { logIn("", "", LoginTypes::QUICK_LOGIN); }});
}

void LoginFlowView::accountLogin() {
    const AccountRecord account = LoginMemory::account();
    if (account.password.empty()) { // without a keyring on the device, the player types it here
        loginUi->setAccount(account.uName, "");
        switchView(PanelIds::MOBILE_LOGIN);
    }
    goTo(account.region, account.server, {this, [=, this] { enterGame(account.uName, account.password); }});
}

// The form is filled before the attempt, so the player can repeat it there if it fails. goTo is
// not used: the new account enters on the current server.
void LoginFlowView::onRegistered(const std::string& userName, const std::string& password) {
    switchView(PanelIds::MOBILE_LOGIN);
    loginUi->setAccount(userName, password);
    enterGame(userName, password);
}

// Blanks alone count as empty, but the texts are saved and sent as typed: " ann" keeps its blank.
// Saving comes before the server's answer and takes the current region and server, so goTo must
// have settled them by then.
void LoginFlowView::enterGame(const std::string& userName, const std::string& password) {
    if (trim(userName).empty())
        return showFailTip("loginError1");
    if (trim(password).empty())
        return showFailTip("loginError2");
    LoginMemory::saveUserInfo({.uName = userName,
                               .password = password,
                               .username = "",
                               .region = nameOf(MobileConfig::curRegion()),
                               .server = MobileConfig::curServerName});
    logIn(userName, password, LoginTypes::ACCOUNT_LOGIN);
}

void LoginFlowView::logIn(const std::string& userName, const std::string& password, int loginType) {
    notice_ = AlertDialog::info(ResourceStore::getLang("login"));
    if (silentRegion_ && silentRegion_ == MobileConfig::curRegion())
        loadAppConfig();
    const auto ready = [=, this] {
        showServer();
        connect(userName, password, loginType);
    };
    const auto failed = [this] {
        AlertDialog::close(notice_);
        loginUi->setServerLabel(ResourceStore::getLang("mobile_configFail"));
        showFailTip("mobile_configFail"); // the cards have no such label
    };
    // Only the last request is answered, so a second tap before the file is there leads to one
    // connect, with the later tap's data.
    GameServerConfig::load({this, ready}, {this, failed});
}

void LoginFlowView::connect(const std::string& userName, const std::string& password, int loginType) {
    controllers().player().connectLogin(userName, password, loginType);
}

// ---- Choosing a server

// What the player has only looked at is forgotten.
void LoginFlowView::openServerView() {
    const Xml& region = MobileConfig::curRegion();
    // Suppose A is current and the player looked at B without confirming: selectedRegion_ is still
    // B, so both lists, serverlist and listedRegion_ go back to A. forgetSelection also turns away
    // an answer for B that is still on its way.
    if (selectedRegion_ || listedRegion_ != region) {
        forgetSelection();
        listedRegion_ = region;
        MobileConfig::serverlist = servers_;
        loginUi->setRegionList(MobileConfig::regionlist, nameOf(region));
        loginUi->setServerList(servers_, MobileConfig::curServerName);
        loginUi->setServerOkDisabled(servers_.empty());
    }
    switchView(PanelIds::MOBILE_SERVER);
    if (servers_.empty() && region)
        selectArea(nameOf(region)); // its servers could not be had before
}

void LoginFlowView::selectArea(const std::string& regionName) {
    selectedRegion_ = MobileConfig::searchItem(regionName, MobileConfig::regionlist);
    selectedServer_.clear();
    // A confirmation before the list is there would settle on the region listed before, so the
    // button stays disabled until `loaded`; after a failure it remains so.
    loginUi->setServerOkDisabled(true);
    if (!selectedRegion_)
        return FloatingNotice::showFailTip(ResourceStore::getLang("mobile_serverFail") + "!");

    const auto loaded = [this] {
        loginUi->setServerList(MobileConfig::serverlist, "");
        loginUi->setServerOkDisabled(false);
    };
    loadServersOf(selectedRegion_, {this, loaded}, {this, [] { showFailTip("mobile_serverFail"); }});
}

void LoginFlowView::forgetSelection() {
    selectedRegion_ = {};
    selectedServer_.clear();
    ++listRequests_;
}

// Calls back only for the region that was asked for last, and only while the player still chooses.
void LoginFlowView::loadServersOf(const Xml& region, const Callback<void()>& loaded, const Callback<void()>& failed) {
    // Tapping region A may take number 5, tapping B then takes 6. When A's file comes, 5 is no
    // longer the latest, and neither `loaded` nor `failed` is called.
    const auto isCurrent = [this, request = ++listRequests_] { return request == listRequests_; };
    // The lambdas copy the region: selectArea passes selectedRegion_ itself, which forgetSelection
    // may empty before the file is there.
    const auto read = [=, this](LoadItem& file) {
        if (!isCurrent())
            return;
        if (!MobileConfig::initSeverList(MobileConfig::read(file)))
            return failed();
        listedRegion_ = region;
        loaded();
    };
    const auto giveUp = [=] {
        if (isCurrent())
            failed();
    };
    MobileConfig::load(region.child("server_list").text(), {this, read}, {this, giveUp});
}

// From now on the listed region is the current one, and this server of it.
void LoginFlowView::settleOn(const std::string& server) {
    // confirmServer passes selectedServer_ by reference, and forgetSelection empties it. So
    // `server` is good only up to that call; after it, the name comes from
    // MobileConfig::curServerName. servers_ takes over the list so that openServerView can restore
    // it later.
    if (listedRegion_ != MobileConfig::curRegion())
        MobileConfig::setCurRegion(listedRegion_);
    MobileConfig::setCurServer(server);
    servers_ = MobileConfig::serverlist;
    forgetSelection();
    loginUi->setRegionList(MobileConfig::regionlist, nameOf(listedRegion_));
    loginUi->setServerList(servers_, MobileConfig::curServerName);
    loginUi->setServerOkDisabled(false);
    showRegion();
    showServer();
}

void LoginFlowView::confirmServer() {
    // A server picked from the current region's list leaves selectedRegion_ empty, and a region
    // picked alone leaves selectedServer_ empty; either counts as a choice. From then on goTo
    // keeps to it until close.
    if (selectedRegion_ || !selectedServer_.empty()) { // else everything stays as it was
        settleOn(selectedServer_);
        isServerChosen_ = true;
    }
    showServer();
    loadAppConfig();
    switchView(PanelIds::MOBILE_LOGIN);
}
