#pragma once
#include <cstdint>
#include <string>

// A form that makes an account, as AccountRegistration drives it. It has a line beside each input, which says what is
// expected there or what is wrong: 1 for the name, 2 for the password, 3 for the password again.
class IRegistrationForm {
public:
    static constexpr uint32_t ERROR_COLOR = 0x8C1010;
    static constexpr uint32_t RIGHT_COLOR = 0x636355;

    virtual ~IRegistrationForm() = default;

    virtual void setNotice(const std::string& languageKey, int line, uint32_t colour) = 0; // a colour from above
    virtual void submitRegister() = 0;                 // does what the form's button does
    virtual void resetRegister() = 0;                  // empties the form
    virtual bool wantsAddress() const { return true; } // whether user names have to be mail addresses
};
