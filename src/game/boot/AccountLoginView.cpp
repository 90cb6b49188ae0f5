#include "game/boot/AccountLoginView.h"

#include "core/config/NotificationIds.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/tab/CheckBox.h"
#include "core/utils/DisplayUtil.h"
#include "game/boot/GameServerConfig.h"
#include "game/boot/LoginSessionController.h"
#include "game/boot/LoginTypes.h"
#include "game/config/PanelIds.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/WebBrowserPanel.h"
#include "mobile/AltLoginScreen.h"
#include "mobile/MobileConfig.h"
#include "mobile/MobilePlatformUtils.h"
#include "runtime/base/Text.h"

namespace {

// As user name, this word switches the log console on and off.
constexpr char DEBUG_WORD[] = "dbgShow";

} // namespace

AccountLoginView::AccountLoginView()
    : input_username(MobilePlatformUtils::createNativeInput("mobile_userinput")),
      input_password(AltLoginScreen::getIosPasswordText("mobile_pswinput")),
      autoLogin(make<CheckBox>("", false, "bg_choose", "bg_normal", "mobiile_checkBox")) {
    inputContents_->setX(61);
    add(inputContents_);
    addImage("text_account", "mobile_userLabel", inputContents_);
    addImage("text_pw", "mobile_pswLabel", inputContents_);
    addImage("bg_bottom", "mobile_LoginRender_bottombg");
    addImage("bg_input", "mobile_userinputimg", inputContents_);
    addImage("bg_input", "mobile_pswinputimg", inputContents_);
    autoLogin->setStyleName("mobile_c2");
    autoLogin->clickCallBack = {this, &AccountLoginView::onAutoLogin};
    DisplayUtil::drawHitBySpace(autoLogin, 30);
    autoLogin->setAlpha(0); // it still takes taps
    inputContents_->add(autoLogin);
    createButton(" ", "mobile_fbloginBtn", {this, &AccountLoginView::openSocialLogin}, SOCIAL_LOGIN, inputContents_);

    regionLabel = createButton(ResourceStore::getLang("mobile_region"), "mobile_regionLabel",
                               {this, [] { switchTo(PanelIds::MOBILE_SERVER); }}, CURRENT_SERVER);
    createButton(ResourceStore::getLang("mobile_return"), "mobile_selectArea",
                 {this, [] { switchTo(PanelIds::MOBILE_QUICK); }});
    enterGameBtn = createEnterButton({this, &AccountLoginView::onEnter});
    enterGameBtn->setDisabled(true);
    createButton(ResourceStore::getLang("mobile_regUser"), "mobile_regUser",
                 {this, [] { switchTo(PanelIds::MOBILE_REG); }}, ALTERNATIVE);
}

void AccountLoginView::setServerLabel(const std::string& text) {
    regionLabel->setText(text);
}

void AccountLoginView::setEnterDisabled(bool disabled) {
    enterGameBtn->setDisabled(disabled);
}

void AccountLoginView::setAccount(const std::string& userName) {
    input_username->setText(userName);
    input_password->setText("");
}

void AccountLoginView::setSaveUser(bool save) {
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_SAVEUSER, save);
}

void AccountLoginView::setAutoLogin(bool automatic) {
    autoLogin->setSelected(automatic);
    onAutoLogin();
}

void AccountLoginView::attachInputs(bool shown) {
    for (NativeText* field : {input_password.get(), input_username.get()})
        shown ? field->attach() : field->detach();
    const int end = textLength(input_username->text());
    if (shown && !std::exchange(wasShown_, true) && end > 0)
        input_username->setSelection(end, end);
}

void AccountLoginView::onEnter() {
    const std::string userName = input_username->text();
    if (userName == DEBUG_WORD)
        return DebugLogConsole::setDebugMode(!DebugLogConsole::debugMode());
    const std::string password = input_password->text();
    input_password->setText("");
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_ENTERGAME, userName,
                                      {password});
}

void AccountLoginView::onAutoLogin() {
    DebugLogConsole::setDebugMode(input_username->text() == DEBUG_WORD);
}

void AccountLoginView::openSocialLogin() {
    ViewManager::instance().webBrowser().openPage(MobileConfig::curRegion().child("web_fbLogin").text(), 0,
                                                  {this, &AccountLoginView::onSocialPage});
}

void AccountLoginView::onSocialPage(const std::string& url) {
    if (!hasPart(url, "cookie="))
        return;
    const size_t begin = url.find('=') + 1;
    const std::string cookie = url.substr(begin, url.find('=', begin) - begin);
    if (!cookie.empty()) {
        _tcookie = cookie;
        AlertDialog::info(ResourceStore::getLang("login"));
        const auto ready = [this] { ControllerRegistry::instance().player().cookieLogin(_tcookie); };
        const auto failed = [this] {
            setServerLabel(ResourceStore::getLang("mobile_configFail"));
            AlertDialog::close();
        };
        GameServerConfig::load({this, ready}, {this, failed}, true);
    }
    ViewManager::instance().webBrowser().close();
}
