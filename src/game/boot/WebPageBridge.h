#pragma once
#include <string>

// The page around the client in its web edition. Other editions have no such page: links are empty there, and addresses
// open in the system's browser.
class WebPageBridge {
public:
    static void initJS(); // lets the page ask for links
    static bool available();
    static void call(const std::string& function); // calls a function of the page

    // An operator's link: "gm_kf" leads to the customer service, "game_shortcut" into this game.
    static std::string getWebURL(const std::string& key);
    static inline std::string qaURL; // the publisher's own customer service

    static void openURL(const std::string& url); // opens the address in a new window
    // The publisher's login page, which leads back to an address.
    static void openOmbrixLogin(const std::string& returnUrl);
};
