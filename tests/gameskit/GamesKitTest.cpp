/*
 * Asks the kit's device info and reporting service questions that a fake phone answers from a
 * table, while it records the calls made to it. The kit keeps some of its answers from one call to
 * the next, so the order of the steps within a test matters.
 */
#include "gameskit/OmbrixGamesKitDeviceInfo.h"
#include "gameskit/OmbrixGamesKitHttpService.h"
#include "runtime/app/Device.h"
#include "tests/support/FakePhone.h"

#include <gtest/gtest.h>

using Kit = OmbrixGamesKitDeviceInfo;

TEST(GamesKit, RemembersTheFirstAnswer) {
    EXPECT_EQ(Kit::getF(), "null"); // there is no kit yet
    FakePhone phone;
    Value& f = phone.answers["GamesKitOMBRIX_getF"];
    Value& connection = phone.answers["GamesKitOMBRIX_getConnectType"];
    Value& mac = phone.answers["GamesKitOMBRIX_getMAC"];
    // With a phone but no answer the result is still "null", and this one is not kept: 77 is taken
    // up below.
    EXPECT_EQ(Kit::getF(), "null");
    f = 77;
    connection = "WiFi";
    mac = "";
    EXPECT_EQ(Kit::getF() + Kit::getConnectType() + Kit::getMAC(), "77WiFinull");
    f = 78;
    connection = nullptr;
    mac = "00:01";
    // The 77 is kept though the phone now says 78, and the empty address, given out as "null", is
    // kept too. The connection type is asked anew each time.
    EXPECT_EQ(Kit::getF() + Kit::getConnectType() + Kit::getMAC(), "77nullnull");
}

TEST(GamesKit, IsStartedOnceOnAndroid) {
    FakePhone phone;
    phone.answers["GamesKitOMBRIX_getAppType"] = "android";
    Kit::getF();
    Kit::getMAC();
    EXPECT_EQ(phone.count("GamesKitOMBRIX_INIT"), 1);
}

TEST(GamesKit, TellsWhenTheGameGoesToTheBackgroundWhereTheSystemDoesNot) {
    for (const bool isIos : {true, false}) {
        FakePhone phone;
        OmbrixGamesKitHttpService::instance().reportActivateEvent("", "", "", "", ""); // the kit does not know yet
        phone.answers["GamesKitOMBRIX_getAppType"] = isIos ? "ios" : "android";
        OmbrixGamesKitHttpService::instance().reportActivateEvent("jx", "7", "", "id", "1.2");
        EXPECT_EQ(phone.calls.back(), "GamesKitOMBRIX_reportActivateEvent:"
                                      "[[gameid,jx],[f,7],[domain,],[appid,id],[versionid,1.2]]");
        phone.calls.clear();
        // The second deactivation in a row adds no report, so two rounds give four reports on
        // Android and none on iOS.
        for (int i = 0; i < 2; ++i) {
            Device::instance().deactivated();
            Device::instance().deactivated();
            Device::instance().activated();
        }
        const std::vector<std::string> reports{
            "GamesKitOMBRIX_reportDeactivateEvent:", "GamesKitOMBRIX_reportActivateEvent:[]",
            "GamesKitOMBRIX_reportDeactivateEvent:", "GamesKitOMBRIX_reportActivateEvent:[]"};
        EXPECT_EQ(phone.calls, isIos ? std::vector<std::string>() : reports);
    }
}
