/*
 * Builds the form for a new account and reports what is typed, without judging it. The user name
 * is reported when its field loses the focus, the two passwords also at each change, and all three
 * together when the enter button is tapped. A verdict can be shown through setNotice, which writes
 * into the line of the field concerned. The inputs are not added as children, so attachInputs has
 * to be called when the form comes or goes.
 */
#include "game/boot/RegisterAccountView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/boot/IRegistrationForm.h"
#include "game/boot/LoginTypes.h"
#include "mobile/AltLoginScreen.h"
#include "mobile/MobilePlatformUtils.h"

namespace {

constexpr const char* NOTICES[] = {"moblie_n1", "moblie_n2", "moblie_n3"}; // texts and styles
constexpr int MAX_PASSWORD = 21; // one more than the rules allow, so that they can say so
// The caret excludes what follows it, so anything but a blank can be typed.
constexpr char NO_BLANKS[] = "^ ";

// The further values may be missing, in which case the list in the notification is empty.
template <class... Further> void send(int callbackId, const Value& first, const Further&... further) {
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, callbackId, first, {Value(further)...});
}

} // namespace

RegisterAccountView::RegisterAccountView()
    : userName_(MobilePlatformUtils::createNativeInput("mobile_reg_user")),
      password_(AltLoginScreen::getIosPasswordText("mobile_reg_password", 0xFFFFFF, MAX_PASSWORD)),
      passwordAgain_(AltLoginScreen::getIosPasswordText("mobile_reg_password2", 0xFFFFFF, MAX_PASSWORD)) {
    // Children added later lie above earlier ones, so the pictures come before the notices and
    // buttons. Their skins appear only with showImages.
    addImage("bg_bottom", "mobile_LoginRender_bottombg");
    addImage("text_gameaccount", "mobile_gameuser");
    addImage("text_pwinput", "moblie_inputpsw");
    addImage("text_pwsure", "moblie_inputpsw2");
    for (const char* frame : {"mobile_gameuserFrame", "moblie_inputpswFrame", "moblie_inputpsw2Frame"})
        addImage("bg_input", frame);
    for (size_t i = 0; i < notices_.size(); ++i) {
        // One name serves as the key of the text and as the style. NOTICES needs an entry for each
        // element of notices_, since the loop counts by the latter.
        notices_[i] = make<StyledLabel>(NOTICES[i], NOTICES[i]);
        notices_[i]->setOutlined(false); // the notices stand on a light ground
        add(notices_[i]);
    }
    createEnterButton({this, &RegisterAccountView::submitRegister});
    createButton(ResourceStore::getLang("mobile_return"), "mobile_regReturn",
                 {this, &RegisterAccountView::backToLogin});

    for (NativeText* field : {userName_.get(), password_.get(), passwordAgain_.get()})
        field->setRestrict(NO_BLANKS);
    // This passes the field itself and not its text, unlike the reports on the passwords.
    userName_->focusLost.add({this, [this] { send(LoginTypes::CALLBACK_CHECKUSERNAME, userName_); }});
    // Both fields lead to the same check with both texts, since a change in either can make them
    // equal or different.
    for (NativeText* field : {password_.get(), passwordAgain_.get()}) {
        field->focusLost.add({this, &RegisterAccountView::onPassword});
        field->changed.add({this, &RegisterAccountView::onPassword});
    }
}

void RegisterAccountView::setNotice(const std::string& languageKey, int line, uint32_t colour) {
    // Lines count from 1 and the array from 0; a number outside 1 to 3 is ignored.
    if (line < 1 || line > int(notices_.size()))
        return;
    notices_[line - 1]->setTextColor(colour);
    notices_[line - 1]->fitText(ResourceStore::getLang(languageKey));
}

void RegisterAccountView::submitRegister() {
    send(LoginTypes::CALLBACK_REG, userName_->text(), password_->text(), passwordAgain_->text());
}

void RegisterAccountView::resetRegister() {
    for (NativeText* field : {userName_.get(), password_.get(), passwordAgain_.get()})
        field->setText("");
    // The standing texts return after the fields are emptied, so if that sets off a check, its
    // verdict does not remain.
    for (size_t i = 0; i < notices_.size(); ++i)
        setNotice(NOTICES[i], int(i) + 1, IRegistrationForm::RIGHT_COLOR);
}

void RegisterAccountView::attachInputs(bool shown) {
    for (NativeText* field : {password_.get(), passwordAgain_.get(), userName_.get()})
        shown ? field->attach() : field->detach();
}

void RegisterAccountView::onPassword() {
    send(LoginTypes::CALLBACK_CHECKPASSWORD, password_->text(), passwordAgain_->text());
}
