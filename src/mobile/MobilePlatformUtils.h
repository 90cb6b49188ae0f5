#pragma once
#include "game/frame/NotBuilt.h"

class Stage;

// The phone's own services: its dialogs, ids and reports.
class MobilePlatformUtils {
public:
    static void checkPromoteSDK() { notBuilt("MobilePlatformUtils::checkPromoteSDK"); } // starts the trackers
    static void initPreLang() { notBuilt("MobilePlatformUtils::initPreLang"); }
    static void initDeivce(Stage &) { notBuilt("MobilePlatformUtils::initDeivce"); }
    static void output(const std::string &) {} // traces of a debug edition
    static bool COVER_OBRX() { return false; }
};
