#pragma once
#include "game/features/settings/SettingsPage.h"

// The player's name and server, and the button to log out. A guest can get an account here.
class SettingsAccountPage : public SettingsPage {
public:
    SettingsAccountPage();

    void setAccountInfo(const std::string& role, const std::string& server, bool isGuest);

    Callback<void()> leaveGame;
    Callback<void()> goOn;
    Callback<void()> bindNew; // to an account that is still to be made
    Callback<void()> bindOld; // to one that the player has

private:
    class BindArea;

    Ref<BaseTextField> role_, server_;
    Ref<BindArea> bindArea_;
};
