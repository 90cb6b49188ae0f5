#pragma once
#include "game/boot/LoginSubViewBase.h"
#include "runtime/app/NativeText.h"

class CheckBox;

// The form for players who have an account: name, password, server, and the ways to the other forms.
class AccountLoginView : public LoginSubViewBase {
public:
    AccountLoginView();

    void setServerLabel(const std::string& text);
    void setEnterDisabled(bool disabled);
    void setAccount(const std::string& userName); // the password is never shown again
    void setSaveUser(bool save);                  // the form has no box for this; it only reports the choice
    void setAutoLogin(bool automatic);
    void attachInputs(bool shown) override;

private:
    void onEnter();
    void onAutoLogin();

    // Logs in through a page of a social network, which hands over a cookie in its address.
    void openSocialLogin();
    void onSocialPage(const std::string& url);

    const Ref<Sprite> inputContents_ = make<Sprite>();
    Ref<NativeText> userName_;
    Ref<NativeText> password_;
    Ref<CheckBox> autoLogin_; // invisible, but still takes taps
    Ref<Button> regionLabel_;
    Ref<Button> enterGameBtn_;
    std::string cookie_;
    bool wasShown_ = false;
};
