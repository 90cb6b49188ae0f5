/*
 * Builds the account page and passes its taps to whoever fills the public callbacks. The area with
 * the two bind buttons is built in any case, and setAccountInfo shows it only to a guest.
 */
#include "game/features/settings/SettingsAccountPage.h"

#include "core/ui/core/WindowParts.h"
#include "core/utils/Html.h"

class SettingsAccountPage::BindArea : public Sprite {
public:
    explicit BindArea(SettingsAccountPage& page) {
        addText(*this, "setting_bindIntro", "setting_bindIntro");
        addButton(*this, "account_bind_new", "account_bind_new", {&page, [&page] { page.bindNew(); }});
        addButton(*this, "account_bind_old", "account_bind_old", {&page, [&page] { page.bindOld(); }});
    }
};

SettingsAccountPage::SettingsAccountPage() {
    addFrame(*this, "setting_accountBg", "component_bg_embed");
    addText(*this, "SettingUI_accountLabel", "SettingUI_accountLabel");
    role_ = addText(*this, "setting_accountText");
    addText(*this, "SettingUI_serverLabel", "SettingUI_serverLabel");
    server_ = addText(*this, "setting_severTitle");
    // The lambda looks up leaveGame at the tap and not here, so the owner can set it after the
    // page is made.
    addButton(*this, "SettingUI_b7", "url_exit", {this, [this] { leaveGame(); }}, ButtonLook::NO);
    addButton(*this, "url_goon", "url_goon", {this, [this] { goOn(); }});
    bindArea_ = make<BindArea>(*this);
    add(bindArea_);
}

void SettingsAccountPage::setAccountInfo(const std::string& role, const std::string& server, bool isGuest) {
    // fitHtml takes markup, so the names go through Html::plain first.
    role_->fitHtml(Html::plain(role));
    server_->fitHtml(Html::plain(server));
    bindArea_->setVisible(isGuest);
}
