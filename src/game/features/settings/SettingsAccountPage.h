#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// The page with the player's name and server, and the button to log out. A guest can get an account here.
class SettingsAccountPage : public Sprite {
public:
    SettingsAccountPage();

    void setAccountInfo(const std::string& role, const std::string& server, bool isGuest);

    // Taps on the buttons.
    Callback<void()> leaveGame;
    Callback<void()> goOn;
    Callback<void()> bindNew; // the guest wants a new account
    Callback<void()> bindOld; // the guest has an account already

private:
    class BindArea;

    Ref<BaseTextField> role_, server_;
    Ref<BindArea> bindArea_;
};
