#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/player/AssistantCheckRecord.h"

#include <string>
#include <vector>

class AccountRegistration;
class SettingsWindow;

// The window of the settings: the player's account, which a guest can get here; his choices for this device and role,
// see GameSettingsData; and the options of the assistant. The messages for these options are in notices/SystemMessages.
class SettingsPanel : public WindowView {
public:
    SettingsPanel();
    ~SettingsPanel() override;

    // The options of the assistant, as the server offers them.
    std::vector<AssistantCheckRecord> assistantChecks;
    void buildAssistantChecks();
    void updateAssistantChecks(const std::vector<AssistantCheckRecord>& checks);
    void setAssistantCheck(int id, int state);

    // The account to which the player wants to be bound. Until the server agrees, only this view knows it.
    const std::string& userName() const { return userName_; }
    const std::string& passWord() const { return password_; }

private:
    void onShow() override;
    void bindAccount(const std::string& userName, const std::string& password);
    void openWebPage(const std::string& page, const std::string& titleKey);
    void leaveGame();

    const Ref<SettingsWindow> window_;
    const Ref<AccountRegistration> registration_; // goes on when the window closes
    std::string userName_;
    std::string password_;
};
