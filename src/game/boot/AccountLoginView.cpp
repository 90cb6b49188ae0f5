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
    : userName_(MobilePlatformUtils::createNativeInput("mobile_userinput")),
      password_(AltLoginScreen::getIosPasswordText("mobile_pswinput")),
      autoLogin_(make<CheckBox>("", false, "bg_choose", "bg_normal", "mobiile_checkBox")) {
    inputContents_->setX(61);
    add(inputContents_);
    addImage("text_account", "mobile_userLabel", inputContents_);
    addImage("text_pw", "mobile_pswLabel", inputContents_);
    addImage("bg_bottom", "mobile_LoginRender_bottombg");
    addImage("bg_input", "mobile_userinputimg", inputContents_);
    addImage("bg_input", "mobile_pswinputimg", inputContents_);
    autoLogin_->setStyleName("mobile_c2");
    autoLogin_->clickCallBack = {this, &AccountLoginView::onAutoLogin};
    DisplayUtil::drawHitBySpace(autoLogin_, 30);
    autoLogin_->setAlpha(0); // an invisible box still takes taps
    inputContents_->add(autoLogin_);
    createButton(" ", "mobile_fbloginBtn", {this, &AccountLoginView::openSocialLogin}, SOCIAL_LOGIN, inputContents_);

    regionLabel_ = createButton(ResourceStore::getLang("mobile_region"), "mobile_regionLabel",
                                {this, [] { switchTo(PanelIds::MOBILE_SERVER); }}, CURRENT_SERVER);
    createButton(ResourceStore::getLang("mobile_return"), "mobile_selectArea",
                 {this, [] { switchTo(PanelIds::MOBILE_QUICK); }});
    enterGameBtn_ = createEnterButton({this, &AccountLoginView::onEnter});
    enterGameBtn_->setDisabled(true);
    createButton(ResourceStore::getLang("mobile_regUser"), "mobile_regUser",
                 {this, [] { switchTo(PanelIds::MOBILE_REG); }}, ALTERNATIVE);
}

void AccountLoginView::setServerLabel(const std::string& text) {
    regionLabel_->setText(text);
}

void AccountLoginView::setEnterDisabled(bool disabled) {
    enterGameBtn_->setDisabled(disabled);
}

void AccountLoginView::setAccount(const std::string& userName) {
    userName_->setText(userName);
    password_->setText("");
}

void AccountLoginView::setSaveUser(bool save) {
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_SAVEUSER, save);
}

void AccountLoginView::setAutoLogin(bool automatic) {
    autoLogin_->setSelected(automatic);
    onAutoLogin();
}

void AccountLoginView::attachInputs(bool shown) {
    for (NativeText* field : {password_.get(), userName_.get()})
        shown ? field->attach() : field->detach();
    const int end = textLength(userName_->text());
    if (shown && !std::exchange(wasShown_, true) && end > 0)
        userName_->setSelection(end, end);
}

void AccountLoginView::onEnter() {
    const std::string userName = userName_->text();
    if (userName == DEBUG_WORD)
        return DebugLogConsole::setDebugMode(!DebugLogConsole::debugMode());
    const std::string password = password_->text();
    password_->setText("");
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_ENTERGAME, userName,
                                      {password});
}

void AccountLoginView::onAutoLogin() {
    DebugLogConsole::setDebugMode(userName_->text() == DEBUG_WORD);
}

void AccountLoginView::openSocialLogin() {
    views().webBrowser().openPage(MobileConfig::curRegion().child("web_fbLogin").text(), 0,
                                  {this, &AccountLoginView::onSocialPage});
}

void AccountLoginView::onSocialPage(const std::string& url) {
    if (!hasPart(url, "cookie="))
        return;
    const size_t begin = url.find('=') + 1;
    const std::string cookie = url.substr(begin, url.find('=', begin) - begin);
    if (!cookie.empty()) {
        cookie_ = cookie;
        const int notice = AlertDialog::info(ResourceStore::getLang("login"));
        const auto ready = [this] { controllers().player().cookieLogin(cookie_); };
        const auto failed = [this, notice] {
            setServerLabel(ResourceStore::getLang("mobile_configFail"));
            AlertDialog::close(notice);
        };
        GameServerConfig::load({this, ready}, {this, failed}, true);
    }
    views().webBrowser.close();
}
