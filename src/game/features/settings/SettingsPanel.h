#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/player/AssistantCheckRecord.h"

#include <string>
#include <vector>

class AccountRegistration;
class SettingsWindow;

// What the player chooses for this device and role, see GameSettingsData; his account, which a guest can get here; and
// what the assistant does for him.
class SettingsPanel : public WindowView {
public:
    SettingsPanel();
    ~SettingsPanel() override;

    void clear() override;

    // The options of the assistant, as the server offers them.
    std::vector<AssistantCheckRecord> assistantChecks;
    void buildAssistantChecks();
    void updateAssistantChecks(const std::vector<AssistantCheckRecord>& checks);
    void setAssistantCheck(int id, int state);

    // The account to which the player wants to be bound. It is nowhere else before the server has agreed.
    const std::string& userName() const { return userName_; }
    const std::string& passWord() const { return password_; }

private:
    void onShow() override;
    void onClose() override;
    void bindAccount(const std::string& userName, const std::string& password);
    void openWebPage(const std::string& page, const std::string& titleKey);
    void leaveGame();

    const Ref<SettingsWindow> window_;
    const Ref<AccountRegistration> registration_;
    std::string userName_;
    std::string password_;
};
