#pragma once
#include <string>

// The last game without an account on this device.
struct QuickLoginRecord {
    static constexpr int NONE = 0;  // there was no such game yet
    static constexpr int GUEST = 1; // there was one
    static constexpr int BOUND = 2; // its player has an account by now

    int state = NONE;
    std::string name; // of the role
    std::string server;
};

// The account that was used last on this device.
struct AccountRecord {
    std::string uName;    // of the account
    std::string password; // empty when it is not known
    std::string username; // of the role; empty until its game has started
    std::string region;
    std::string server;
};
