#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/boot/IRegistrationForm.h"
#include "runtime/display/Sprite.h"

#include <array>

class BaseTextField;
class InputBox;

// The form in which a guest types the name and password of an account that he has already.
class BindOldForm : public Sprite, public IMouseBlocker {
public:
    BindOldForm();

    Callback<void(const std::string& userName, const std::string& password)> bound;
    Callback<void()> left; // the guest goes back without an account

    void clear();

private:
    void submit();

    Ref<InputBox> userName_, password_;
};

// The form in which a guest makes a new account, see AccountRegistration.
class BindNewForm : public Sprite, public IMouseBlocker, public IRegistrationForm {
public:
    BindNewForm();

    Callback<void(const std::string& userName)> nameTyped;
    Callback<void(const std::string& password, const std::string& again)> passwordTyped;
    Callback<void(const std::string& userName, const std::string& password, const std::string& again)> submitted;
    Callback<void()> left; // the guest goes back without an account

    void setNotice(const std::string& languageKey, int line, uint32_t colour) override;
    void submitRegister() override;
    void resetRegister() override;
    bool wantsAddress() const override { return false; }

private:
    Ref<InputBox> userName_, password_, again_;
    std::array<Ref<BaseTextField>, 3> notices_;
};
