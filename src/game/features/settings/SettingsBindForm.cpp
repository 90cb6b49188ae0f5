/*
 * Offers a guest two forms, one for an account that he has and one for a new account. BindOldForm
 * tests only that both fields are filled, then passes them on through bound. BindNewForm judges
 * nothing itself: it reports each field that is left, and the final submit, through its callbacks,
 * and setNotice lets others write the outcome into one of three lines. resetRegister empties the
 * fields and puts the first hints back.
 */
#include "game/features/settings/SettingsBindForm.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/InputBox.h"
#include "runtime/base/Text.h"

namespace {

constexpr int LONGEST_NAME = 250;
constexpr int LONGEST_PASSWORD = 21; // one more than the rules allow, so that they can say so

// Both arrays run in step with notices_: entry i is the text or the style of line i + 1, so a
// further line needs an entry in each.
constexpr const char* NOTICES[] = {"moblie_n1", "moblie_n2", "moblie_n3"};
constexpr const char* NOTICE_STYLES[] = {"setting_bind_n1", "setting_bind_n2", "setting_bind_n3"};

Ref<InputBox> inputFor(Sprite& form, const std::string& styleName, bool isPassword) {
    const Ref<InputBox> input = make<InputBox>(styleName);
    input->setMaxChars(isPassword ? LONGEST_PASSWORD : LONGEST_NAME);
    input->setRestrict("^ ");
    input->setMasked(isPassword);
    form.add(input);
    return input;
}

} // namespace

// ---- An account that the guest has

BindOldForm::BindOldForm() {
    add(make<SkinBitmap>("component_bg_samllPanelBg", "setting_bindbg"));
    addText(*this, "bind_title")->fitHtml(ResourceStore::getHtmlLang("use_old", {ResourceStore::ACCOUNT_COMPANY}));
    addText(*this, "setting_bind_userLabel", "mobile_user");
    userName_ = inputFor(*this, "setting_bind_userinput", false);
    addText(*this, "setting_bind_pswLabel", "mobile_pwd");
    password_ = inputFor(*this, "setting_bind_pswinput", true);
    addButton(*this, "setting_bind_regOk", "account_bind_old", {this, &BindOldForm::submit});
    addButton(*this, "setting_bind_regReturn", "mobile_return", {this, [this] { left(); }}, ButtonLook::NO);
}

void BindOldForm::submit() {
    // The trimmed values are both tested and passed on, so a name of blanks counts as empty.
    const std::string userName = trim(userName_->value()), password = trim(password_->value());
    // When both are empty, the message is the one for the name.
    if (userName.empty() || password.empty())
        return FloatingNotice::showFailTip(ResourceStore::getLang(userName.empty() ? "loginError1" : "loginError2"));
    bound(userName, password);
}

void BindOldForm::clear() {
    userName_->setValue("");
    password_->setValue("");
}

// ---- A new account

BindNewForm::BindNewForm() {
    add(make<SkinBitmap>("component_bg_samllPanelBg", "setting_bindbg"));
    addText(*this, "bind_title", "quick_reg");
    addText(*this, "setting_bind_gameuser", "mobile_gameuser");
    userName_ = inputFor(*this, "setting_bind_reg_user", false);
    addText(*this, "setting_bind_inputpsw", "moblie_inputpsw");
    password_ = inputFor(*this, "setting_bind_reg_password", true);
    addText(*this, "setting_bind_inputpsw2", "moblie_inputpsw2");
    again_ = inputFor(*this, "setting_bind_reg_password2", true);
    // The lines must exist before the call of resetRegister at the end, because setNotice writes
    // into them.
    for (size_t i = 0; i < notices_.size(); ++i)
        notices_[i] = addText(*this, NOTICE_STYLES[i]);
    addButton(*this, "setting_bind_regOk", "account_bind_new", {this, &BindNewForm::submitRegister});
    addButton(*this, "setting_bind_regReturn", "mobile_return", {this, [this] { left(); }}, ButtonLook::NO);

    userName_->leaveCallBack = {this, [this](InputBox& input) { nameTyped(input.value()); }};
    // Leaving either field reports both passwords as they are at that moment, so that the receiver
    // can compare them.
    for (const Ref<InputBox>& input : {password_, again_})
        input->leaveCallBack = {this, [this](InputBox&) { passwordTyped(password_->value(), again_->value()); }};
    resetRegister();
}

void BindNewForm::setNotice(const std::string& languageKey, int line, uint32_t colour) {
    if (line < 1 || line > int(notices_.size()))
        return;
    // The colour only tells an error from the rest: ERROR_COLOR turns into yellow, and any other
    // value into the colour of the line's own style.
    BaseTextField& notice = *notices_[line - 1];
    notice.fitText(ResourceStore::getLang(languageKey));
    // This form is dark, in contrast to that of the start screen.
    notice.setTextColor(colour == ERROR_COLOR ? QualityColors::YELLOW
                                              : ResourceStore::getStyle(NOTICE_STYLES[line - 1]).textColor());
}

void BindNewForm::submitRegister() {
    // The values go out as typed, with no trim and no test for empty fields, in contrast to
    // BindOldForm.
    submitted(userName_->value(), password_->value(), again_->value());
}

void BindNewForm::resetRegister() {
    for (const Ref<InputBox>& input : {userName_, password_, again_})
        input->setValue("");
    for (size_t i = 0; i < notices_.size(); ++i)
        setNotice(NOTICES[i], int(i) + 1, RIGHT_COLOR);
}
