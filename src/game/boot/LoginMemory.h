#pragma once
#include <string>

// The last game without an account on this device.
struct QuickLoginRecord {
    static constexpr int NONE = 0;  // nobody has played as a guest yet
    static constexpr int GUEST = 1; // a guest has played
    static constexpr int BOUND = 2; // the guest has got an account since

    int state = NONE;
    std::string name; // the role's name
    std::string server;
    std::string region{};
};

// The account that was used last on this device.
struct AccountRecord {
    std::string uName{};    // the account's name
    std::string password{}; // empty when it is not known
    std::string username{}; // the role's name; empty until its game has started
    std::string region{};
    std::string server{};
};

// What this device remembers of its logins: in named objects, but the password in the system's keyring.
struct LoginMemory {
    static QuickLoginRecord quick();
    static AccountRecord account();
    static bool autoLogin();
    static bool isFirstInstall(); // nobody has logged in with an account yet

    // Each changes what is given, and keeps the rest. A server is one of the current region.
    static void setQuickShO(int state = 0, const std::string& name = "", const std::string& server = "");
    static void setUserShO(const std::string& name = "", const std::string& server = "", const std::string& uName = "",
                           const std::string& password = "");
    static void saveUserInfo(const AccountRecord& account); // a login with this account begins

    static void clear(); // as on a new device, the password included
};
