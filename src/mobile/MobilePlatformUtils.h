#pragma once
#include "core/res/ResourceStore.h"
#include "runtime/app/NativeText.h"

#include <string>

// What the game asks of the phone, beside its stage: the phone's own alerts and text inputs, who this device is, and
// the reports that the publisher wants.
class MobilePlatformUtils {
public:
    static void checkPromoteSDK(); // starts the trackers, before anything else
    static void initPreLang();     // the texts below, once there is a language file
    static void initDeivce();      // finds out through whom the player got the game: ResourceStore::F

    static inline std::string OK, CANCEl, NETERROR, PHONE3GERROR;
    static inline std::string EXITGAME = "Exit Game?";

    static constexpr bool QUICK_OPEN = true; // players may begin without an account
    static inline bool isF = true;           // false when nobody knows F, and there is no use in waiting for it

    // Editions that hide a part of the game.
    static bool COVER_OBRX() { return ResourceStore::COVER_OBRX; }
    static bool VIP_CLOSE();

    // ---- Who this device is, for the server. Both let the player in without a password: they are never logged.

    static std::string getUDID();       // the id of a quick login, the same on each call
    static std::string getDeviceInfo(); // what every login request tells of the device, that id included

    // ---- The phone's own alerts, one after the other. The answer is the index of the pressed button: "0" is the
    // first.

    using Answer = Callback<void(const std::string& button)>;
    static void show(const std::string& content, const std::string& first, const std::string& second,
                     const std::string& title = "", const Answer& answer = {});
    static bool checkNetworkStatus(); // says so when there is none, or only the costly one
    // Tells of maintenance and newer versions; true when there was something to tell. To be asked after each load of
    // the application configuration.
    static bool versionCheck();
    static inline bool isUpdateOffered = false; // one that the player may do without is offered once in a run
    static bool isOlder(const std::string& version, const std::string& than); // by as many parts as it has itself

    // ---- Reports to the publisher

    static void initReport() { IOSReportActivate(); } // after each load of the application configuration
    static void IOSReportActivate();
    static void IOSReportLogin(const std::string& userId, const std::string& roleId);

    static void output(const std::string& text); // a trace for developers, see ResourceStore::MOBILE_DEBUG_STATE

    // A line for typing, at the place and in the font of a style; to be attached by its owner.
    static Ref<NativeText> createNativeInput(const std::string& styleName);
    // Where that place is on the stage. On an iPad, start screen and windows stand further in.
    static Rect placeOfInput(const std::string& styleName);
};
