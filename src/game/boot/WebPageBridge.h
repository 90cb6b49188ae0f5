#pragma once
#include "game/frame/NotBuilt.h"

#include <string>

// The page around the client, in its web edition.
class WebPageBridge {
public:
    static bool available() { return false; }                                  // whether there is one
    static void call(const std::string &) { notBuilt("WebPageBridge::call"); } // a function of the page
    static void openOmbrixLogin(const std::string &) { notBuilt("WebPageBridge::openOmbrixLogin"); }
};
