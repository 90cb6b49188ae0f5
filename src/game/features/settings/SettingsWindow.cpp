/*
 * Switches between three pages by tabs and lets a form cover the account page. Each change of page
 * or form goes through showForm, which first takes both forms away, so that at most one is in the
 * window and the account page is not hidden when there is none.
 */
#include "game/features/settings/SettingsWindow.h"

#include "core/ui/tab/TabBar.h"
#include "game/config/PanelIds.h"
#include "game/features/settings/SettingsAccountPage.h"
#include "game/features/settings/SettingsBindForm.h"
#include "game/features/settings/SettingsHelpPage.h"
#include "game/features/settings/SettingsOptionsPage.h"

SettingsWindow::SettingsWindow()
    : account(make<SettingsAccountPage>()), options(make<SettingsOptionsPage>()), help(make<SettingsHelpPage>()),
      bindNew(make<BindNewForm>()), bindOld(make<BindOldForm>()), tabs_(make<TabBar>()) {
    panelId = PanelIds::SETTING;
    tabs_->setStyleName("SettingUI_tab");
    tabs_->addItem("SettingUI_account", {this, [this] { showPage(account); }});
    tabs_->addItem("SettingUI_title", {this, [this] { showPage(options); }});
    tabs_->addItem("SettingUI_tabhelp", {this, [this] { showPage(help); }});
    add(tabs_);
    tabs_->selectIndex(0);
    account->bindNew = {this, [this] { showForm(bindNew); }};
    account->bindOld = {this, [this] { showForm(bindOld); }};
    bindNew->left = bindOld->left = {this, [this] { showForm(nullptr); }};
}

void SettingsWindow::showPage(Sprite* page) {
    showForm(nullptr);
    for (Sprite* other : std::initializer_list<Sprite*>{account, options, help})
        if (other != page)
            other->removeFromParent();
    add(page);
}

void SettingsWindow::showForm(DisplayObject* form) {
    // Both forms are reset even when one of them is about to be shown, so nothing is carried over
    // from its last use.
    bindNew->resetRegister();
    bindNew->removeFromParent();
    bindOld->clear();
    bindOld->removeFromParent();
    // Hidden, not removed: it is still the page of its tab and comes back when the form goes.
    account->setVisible(!form);
    if (form)
        add(form);
}
