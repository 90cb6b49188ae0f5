#pragma once
#include "core/mvc/IView.h"
#include "game/boot/IAccountLoginUi.h"
#include "runtime/files/Xml.h"
#include "runtime/time/Timer.h"
#include "runtime/time/Tween.h"

class AccountRegistration;
class LoadItem;
struct Notification;

// The start screen: finds out which regions and servers there are, lets the player choose, and hands what he logs in
// with to the LoginSessionController.
class LoginFlowView : public IView {
public:
    explicit LoginFlowView(const Ref<IAccountLoginUi>& ui = {}); // by default a LoginScreenView
    ~LoginFlowView() override;

    void show() override;
    void close() override;
    void clear() override;
    bool outlastsPlayer() const override { return true; }

protected:
    virtual void switchView(int viewId); // PanelIds::MOBILE_LOGIN ...
    virtual void confirmServer();
    virtual void connect(const std::string& userName, const std::string& password, int loginType);
    void enterGame(const std::string& userName, const std::string& password);

    const Ref<IAccountLoginUi> loginUi;

private:
    void init();
    void fillIn();

    // What there is to choose from. When it cannot be had, the account form says so; its way to the servers or back to
    // the cards tries again.
    void loadLists();
    void loadServerList();
    void loadList(const std::string& address, void (LoginFlowView::*read)(LoadItem&), const std::string& complaint);
    void loadAppConfig();
    void onRegionList(LoadItem& file);
    void onServerList(LoadItem& file);
    void onAppConfig(LoadItem& file);
    void onNoLists(const std::string& languageKey);
    void giveUp();
    void endLoading();
    bool isBusy() const;
    void showRegion();
    void showServer();

    void checkQuickState();
    void goTo(const std::string& regionName, const std::string& server, const Callback<void()>& arrived);
    void quickLogin();
    void accountLogin();
    void logIn(const std::string& userName, const std::string& password, int loginType);
    void onRegistered(const std::string& userName, const std::string& password);

    // What the player does on the forms.
    void onSwitch(const Notification& request);
    void callbackHandler(const Notification& event);
    void openServerView();
    void selectArea(const std::string& regionName);
    void forgetSelection();
    void loadServersOf(const Xml& region, const Callback<void()>& loaded, const Callback<void()>& failed);
    void settleOn(const std::string& server);

    const Ref<AccountRegistration> registration_;
    bool isReady_ = false;
    bool isLoading_ = false;
    int shownView_ = 0; // 0 before the first form
    int attempts_ = 0;  // number of attempts to load the lists
    Timer listPatience_;
    Tween sayWaiting_;         // says that the lists take their time
    Xml silentRegion_;         // the region whose settings could not be had
    int notice_ = 0;           // number of the AlertDialog that says so
    std::vector<Xml> servers_; // the servers of the current region
    std::string lastRegion_;   // the region of the remembered account
    std::string lastServer_;
    bool isServerChosen_ = false; // by the player, since the last game

    // In the server view, until the choice is confirmed.
    Xml selectedRegion_;
    std::string selectedServer_;
    Xml listedRegion_; // whose servers MobileConfig holds
    int listRequests_ = 0;
};
