#pragma once
#include "runtime/base/Ref.h"

#include <string>

class NativeExtension;

// What the publisher's kit knows of the device. A value that it does not know is the text "null". Each is asked for
// until there is an answer, and remembered from then on. The kit's errors go through to the caller.
class OmbrixGamesKitDeviceInfo {
public:
    static std::string getAppType(); // "ios" or "android"
    static std::string getUUID();
    static std::string getIMEI();
    static std::string getMAC();
    static std::string getDeviceType();
    static std::string getDeviceVersion();
    static std::string getConnectType(); // asked for each time
    static std::string isJailBroken();
    static std::string getAppID();         // the name of the application's package
    static std::string getF();             // through whom the player got the game
    static std::string getOBFastLoginID(); // lets the player in without an account: never to be logged

    static Ref<NativeExtension> getExtContext();

    // Whether a text is a value: neither empty nor "null".
    static bool isKnown(const std::string& value) { return !value.empty() && value != "null"; }
};
