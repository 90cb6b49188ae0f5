#pragma once
#include <string>

class LoadItem;

// What the operator's account service has answered: an object, sometimes in parentheses.
class AccountServiceReply {
public:
    explicit AccountServiceReply(const LoadItem& file);

    bool isReadable() const { return isReadable_; } // when not, everything below is false too
    bool isNameFree() const { return valid_ == "Y" && isMade(); }
    bool isNameTaken() const { return reason_ == "用户已登录"; }
    bool isMade() const { return result_ == "true"; }     // the account exists now
    const std::string& reason() const { return reason_; } // why the service has refused, for the log

private:
    bool isReadable_ = false;
    std::string valid_;
    std::string result_;
    std::string reason_;
};
