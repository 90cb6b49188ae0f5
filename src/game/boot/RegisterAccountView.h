#pragma once
#include "game/boot/LoginSubViewBase.h"
#include "runtime/app/NativeText.h"

#include <array>

class BaseTextField;

// The form that makes an account. A line beside each input says what is expected there, or what is wrong.
class RegisterAccountView : public LoginSubViewBase {
public:
    RegisterAccountView();

    void setNotice(const std::string& languageKey, int line, uint32_t colour); // lines 1 to 3
    void submitRegister();
    void resetRegister(); // empties the form
    void attachInputs(bool shown) override;

private:
    void onPassword();

    Ref<NativeText> userName_;
    Ref<NativeText> password_;
    Ref<NativeText> passwordAgain_;
    std::array<Ref<BaseTextField>, 3> notices_;
};
