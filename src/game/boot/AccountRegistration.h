#pragma once
#include "runtime/base/Callback.h"

#include <string>

class IRegistrationForm;
class LoadItem;

// Makes a new account with what the player types into a registration form: checks it, asks the operator's account
// service whether the name is free, and has the account made. The form shows what is wrong beside each field. Whoever
// owns both says what the new account is for, in `registered`.
class AccountRegistration : public Object {
public:
    explicit AccountRegistration(const Ref<IRegistrationForm>& form) : form_(form) {}

    Callback<void(const std::string& userName, const std::string& password)> registered;

    void checkUserName(const std::string& name); // the player has left the field
    void checkPassword(const std::string& password, const std::string& again);
    void reg(const std::string& userName, const std::string& password, const std::string& again);
    void clear(); // answers that are still to come have no effect

private:
    enum NameState {
        USR_OK,
        USR_CHECKING,     // the service has been asked
        USR_LENGTH_ERROR, // no name, or not one that could do
        USR_NET_ERROR,
        USR_CHECK_ERROR, // the service refuses it
        USR_REG          // the service has been asked, and a yes makes the account at once
    };
    enum PasswordState { PSW_OK, PSW_LENGTH_ERROR, PSW_EQUAL_ERROR };

    void checkComp(const LoadItem& reply);
    void checkFailed(); // the next attempt to register asks again
    void regComp(const LoadItem& reply, const std::string& userName, const std::string& password);
    std::string refusal(const std::string& password, const std::string& again) const; // as a language key
    void showError(const std::string& languageKey, int line);
    void showRight(const std::string& languageKey, int line);

    const Ref<IRegistrationForm> form_;
    NameState name_ = USR_LENGTH_ERROR;
    PasswordState password_ = PSW_LENGTH_ERROR;
    std::string checkedName_; // the name about which the service was asked last
    bool isSent_ = false;     // the account has been asked for, and there is no answer yet
    int notice_ = 0;          // number of the notice that asks the player to wait
};
