#pragma once
#include "game/frame/NotBuilt.h"
#include "runtime/files/Xml.h"

// The regions and servers that a player can choose from, and what is known of the chosen ones.
class MobileConfig {
public:
    static inline std::vector<Xml> regionlist; // in the order of the file

    static std::string getRegionPath() {
        notBuilt("MobileConfig::getRegionPath");
        return "";
    }
    // A file that names no region, as the page of a hotel's network, counts as none, so that it is asked for again.
    static void initRegionConfig(const Xml &) { notBuilt("MobileConfig::initRegionConfig"); }
};
