/*
 * Joins the settings window to the stored choices, the sound, the registration and the platform.
 * The constructor hands the callbacks of the pages and forms to their handlers, and onShow
 * refreshes the options and the account. A new account passes from its form through the
 * registration to bindAccount, while an old one goes there directly; both end in the same request
 * to the server.
 */
#include "game/features/settings/SettingsPanel.h"

#include "core/res/ResourceStore.h"
#include "core/sound/SoundManager.h"
#include "core/ui/core/AlertDialog.h"
#include "game/boot/AccountRegistration.h"
#include "game/boot/LoginMessages.h"
#include "game/boot/LoginTypes.h"
#include "game/boot/PlatformRegistry.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/settings/GameSettingsData.h"
#include "game/features/settings/SettingsAccountPage.h"
#include "game/features/settings/SettingsBindForm.h"
#include "game/features/settings/SettingsHelpPage.h"
#include "game/features/settings/SettingsOptionsPage.h"
#include "game/features/settings/SettingsWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/WebBrowserPanel.h"
#include "mobile/MobileConfig.h"

SettingsPanel::SettingsPanel()
    : window_(own<SettingsWindow>()),
      registration_(make<AccountRegistration>(Ref<IRegistrationForm>(window_->bindNew))) {
    window_->account->leaveGame = {this, &SettingsPanel::leaveGame};
    window_->account->goOn = {this, &SettingsPanel::close};
    // The choice is stored for later and also applied to the sound at once.
    window_->options->musicSwitched = {this, [](bool on) {
                                           GameSettingsData::setMusicOn(on);
                                           SoundManager::setMusicVolume(on);
                                       }};
    window_->options->audioSwitched = {this, [](bool on) {
                                           GameSettingsData::setAudioOn(on);
                                           SoundManager::setAudioVolume(on);
                                       }};
    window_->options->confirmSwitched = &GameSettingsData::setConfirm;
    window_->options->webOpened = {this, &SettingsPanel::openWebPage};
    // Typing and submitting go to the registration, which hands a finished account to bindAccount.
    window_->bindNew->nameTyped = {registration_.get(), &AccountRegistration::checkUserName};
    window_->bindNew->passwordTyped = {registration_.get(), &AccountRegistration::checkPassword};
    window_->bindNew->submitted = {registration_.get(), &AccountRegistration::reg};
    registration_->registered = {this, &SettingsPanel::bindAccount};
    window_->bindOld->bound = {this, &SettingsPanel::bindAccount};
}

SettingsPanel::~SettingsPanel() = default;

void SettingsPanel::onShow() {
    window_->options->showSettings();
    // Takes both forms away and resets them, so the window starts with the account page uncovered.
    window_->showForm(nullptr);
    // Without a region there is no server name to show, and the account page keeps what it had.
    if (const Xml& region = MobileConfig::curRegion())
        window_->account->setAccountInfo(controllers().playerProps().playerBrief.name,
                                         region.attribute("name") + " - " + MobileConfig::curServerName,
                                         !LoginTypes::bindType());
    if (ResourceStore::OPERATION_COM == PlatformRegistry::DROVANE)
        window_->options->showEditionInfo();
    else
        window_->options->setVersion("Version:" + ResourceStore::VERSION);
}

void SettingsPanel::buildAssistantChecks() {
    window_->help->buildChecks(assistantChecks);
}

void SettingsPanel::updateAssistantChecks(const std::vector<AssistantCheckRecord>& checks) {
    window_->help->refreshChecks(checks);
}

void SettingsPanel::setAssistantCheck(int id, int state) {
    window_->help->setCheck(id, state != 0);
}

void SettingsPanel::bindAccount(const std::string& userName, const std::string& password) {
    // With one part missing nothing is sent, and the form stays open for another try.
    if (userName.empty() || password.empty())
        return;
    // Both are stored before the request goes out, so an answer finds them here.
    userName_ = userName;
    password_ = password;
    LoginMessages::CG_BIND_ACCOUNT(userName, password);
    window_->showForm(nullptr);
}

// `page` names a child element of the region's XML, whose text is the address to open; `titleKey`
// is looked up in the language texts.
void SettingsPanel::openWebPage(const std::string& page, const std::string& titleKey) {
    close();
    views().webBrowser().openPage(MobileConfig::curRegion().child(page).text());
    views().webBrowser().setPageTitle(ResourceStore::getLang(titleKey));
}

// The window closes before the question appears, so a player who answers no is back in the game
// and not in the settings.
void SettingsPanel::leaveGame() {
    close();
    AlertDialog::askshow(ResourceStore::getLang("game_exit"), [](int, uint32_t button) {
        if (button != AlertType::YESBTN)
            return;
        // The return to the login comes second, so it happens only if quitApp comes back.
        PlatformRegistry::curPlatform().quitApp();
        PlatformRegistry::curPlatform().returnToLogin();
    });
}
