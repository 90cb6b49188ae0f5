#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/boot/IRegistrationForm.h"
#include "game/features/settings/SettingsPage.h"

#include <array>

class InputBox;

// Binds a guest to an account that he has already: he types its name and password.
class BindOldForm : public SettingsPage, public IMouseBlocker {
public:
    BindOldForm();

    Callback<void(const std::string& userName, const std::string& password)> bound;
    Callback<void()> left;

    void clear();

private:
    void submit();

    Ref<InputBox> userName_, password_;
};

// Binds a guest to a new account, see AccountRegistration.
class BindNewForm : public SettingsPage, public IMouseBlocker, public IRegistrationForm {
public:
    BindNewForm();

    Callback<void(const std::string& userName)> nameTyped;
    Callback<void(const std::string& password, const std::string& again)> passwordTyped;
    Callback<void(const std::string& userName, const std::string& password, const std::string& again)> submitted;
    Callback<void()> left;

    void setNotice(const std::string& languageKey, int line, uint32_t colour) override;
    void submitRegister() override;
    void resetRegister() override;
    bool wantsAddress() const override { return false; }

private:
    Ref<InputBox> userName_, password_, again_;
    std::array<Ref<BaseTextField>, 3> notices_;
};
