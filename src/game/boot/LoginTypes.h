#pragma once

// How a player logs in, and what the forms of the start screen report.
//
// A form sends ACCOUNT_LOGIN_SWITCH with the form that is to be shown (PanelIds::MOBILE_LOGIN ...), or
// ACCOUNT_LOGIN_CALLBACK with one of the CALLBACK ids as body, its first argument as type and the others behind it:
//
//   NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_ENTERGAME,
//                                     userName, {password});
struct LoginTypes {
    static constexpr int QUICK_LOGIN = 1; // as a guest, by the id of the device
    static constexpr int ACCOUNT_LOGIN = 2;
    static constexpr int COOKIE_LOGIN = 3; // by what a social network's page has handed over
    static inline int LOGIN_TYPE = 0;      // of the current link; 0 before the first one
    static bool bindType();                // true: there is no guest who could still get an account

    static constexpr int CALLBACK_CHECKUSERNAME = 1;  // the field of the user name (a NativeText)
    static constexpr int CALLBACK_CHECKPASSWORD = 2;  // password, password again
    static constexpr int CALLBACK_REG = 3;            // user name, password, password again
    static constexpr int CALLBACK_ENTERGAME = 4;      // user name, password
    static constexpr int CALLBACK_SELECTEDAREA = 5;   // name of the region
    static constexpr int CALLBACK_SELECTEDSERVER = 6; // name of the server
    static constexpr int CALLBACK_CONFIRMSERVER = 7;  // nothing
    static constexpr int CALLBACK_SAVEUSER = 8;       // whether to remember the account
};
