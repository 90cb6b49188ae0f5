#include "game/features/settings/SettingsAccountPage.h"

#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"

class SettingsAccountPage::BindArea : public SettingsPage {
public:
    explicit BindArea(SettingsAccountPage& page) {
        addText("setting_bindIntro", "setting_bindIntro");
        addButton("account_bind_new", "account_bind_new", {&page, [&page] { page.bindNew(); }});
        addButton("account_bind_old", "account_bind_old", {&page, [&page] { page.bindOld(); }});
    }
};

SettingsAccountPage::SettingsAccountPage() {
    addFrame("component_bg_embed", "setting_accountBg");
    addText("SettingUI_accountLabel", "SettingUI_accountLabel");
    role_ = addText("setting_accountText");
    addText("SettingUI_serverLabel", "SettingUI_serverLabel");
    server_ = addText("setting_severTitle");
    addButton("SettingUI_b7", "url_exit", {this, [this] { leaveGame(); }}, 3);
    addButton("url_goon", "url_goon", {this, [this] { goOn(); }});
    bindArea_ = make<BindArea>(*this);
    add(bindArea_);
}

void SettingsAccountPage::setAccountInfo(const std::string& role, const std::string& server, bool isGuest) {
    role_->fitHtml(Html::plain(role));
    server_->fitHtml(Html::plain(server));
    bindArea_->setVisible(isGuest);
}
