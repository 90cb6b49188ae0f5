/*
 * Tests the helpers that stand between the game and the phone: identity, channel, alerts, network
 * check and the offer of a new version. Questions go to a fake phone, which answers from a table,
 * fails on the one call named as broken, and lists the calls that it took. An alert stays open
 * until the test reports a button, "0" for the first and "1" for the second, and that report sets
 * off what comes next. Much of the state is static and is put back by the fixture.
 */
#include "mobile/MobilePlatformUtils.h"

#include "core/Host.h"
#include "core/config/ResourcePaths.h"
#include "core/log/DebugLogConsole.h"
#include "mobile/MobileConfig.h"
#include "runtime/app/Device.h"
#include "tests/support/FakePhone.h"
#include "tests/support/PackageFiles.h"
#include "tests/support/Resources.h"
#include "tests/support/WaitFor.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::MatchesRegex;
using testing::Not;

namespace {

// It is an Object as well so that the callbacks made in the tests can name it as their owner.
class MobilePlatformUtilsTest : public testing::Test, public Object {
protected:
    MobilePlatformUtilsTest() {
        MobilePlatformUtils::OK = "ok";
        MobilePlatformUtils::CANCEl = "no";
    }
    ~MobilePlatformUtilsTest() override {
        // The labels, the configuration, the channel, the language and the mark that an update was
        // offered are all static. A test that leaves one of them changed would alter the outcome
        // of the next.
        MobilePlatformUtils::OK = MobilePlatformUtils::CANCEl = "";
        MobileConfig::mobileConfig = {};
        MobileConfig::setCurRegion({});
        MobileConfig::appID.clear();
        MobilePlatformUtils::isUpdateOffered = false;
        ResourceStore::F = ResourceStore::VERSION = "";
        ResourceStore::LANGUAGE = "zh_CN";
        Device::instance().urlOpener = nullptr;
    }

    static void configure(const std::string& settings) {
        MobileConfig::initMobileConfig(Xml::parse("<c>" + settings + "</c>"));
    }

    const PackageFiles package; // on a new installation
    FakePhone phone;
};

} // namespace

TEST_F(MobilePlatformUtilsTest, AnInstallationKeepsItsId) {
    const std::string id = MobilePlatformUtils::getUDID();
    EXPECT_THAT(id, MatchesRegex("[0-9a-f]{32}"));
    EXPECT_EQ(MobilePlatformUtils::getUDID(), id); // read from the device again
    {
        const FreshFolders otherInstallation;
        // With other folders the id is a different one, so it is kept in the files of the
        // installation and not worked out from the device.
        EXPECT_NE(MobilePlatformUtils::getUDID(), id);
    }
    EXPECT_THAT(DebugLogConsole::getLog(), Not(HasSubstr(id)));
    // An id from the kit goes before the one that is already stored.
    phone.answers["GamesKitANEOMBRIX_getOBFastLoginID"] = "kit";
    EXPECT_EQ(MobilePlatformUtils::getUDID(), "kit");
}

TEST_F(MobilePlatformUtilsTest, TheServerLearnsWhatTheKitKnowsOfTheDevice) {
    ResourceStore::MOBILETYPE = MobileConfig::CONFIG_MOBILE_IPAD;
    phone.answers = {{"GamesKitANEOMBRIX_getOBFastLoginID", "id"},
                     {"GamesKitOMBRIX_getDeviceType", "phone"},
                     {"GamesKitOMBRIX_isJailBroken", false}};
    // Twelve fields in a fixed order, parted by bars. A question without an answer still fills its
    // place, with null or -1, so the later fields do not move up.
    EXPECT_EQ(MobilePlatformUtils::getDeviceInfo(), "ipad|phone|null|null|null|null|id|-1|-1|-1|null|false");
    phone.broken = "GamesKitOMBRIX_getIMEI";
    // A call that fails is not the same as one without an answer: the line ends before the sixth
    // field, and the five that were ready are still returned.
    EXPECT_EQ(MobilePlatformUtils::getDeviceInfo(), "ipad|phone|null|null|null");
}

TEST_F(MobilePlatformUtilsTest, TheChannelComesFromTheKitThePackageOrTheOperator) {
    MobilePlatformUtils::initDeivce();
    // The search in the package ends some time after the call, so its outcome has to be waited
    // for. It finds nothing here, which leaves the choice to the configuration.
    EXPECT_TRUE(waitFor([] { return !MobilePlatformUtils::isF; }));
    configure("<f>operator</f>");
    EXPECT_EQ(ResourceStore::F, "operator");

    package.add(ResourcePaths::getFRes().front(), bytesOf("<c><f>package</f></c>"));
    MobilePlatformUtils::initDeivce();
    EXPECT_TRUE(waitFor([] { return ResourceStore::F == "package"; }));
    configure("<f>operator</f>");
    // The channel found in the package stays, although the configuration names another.
    EXPECT_EQ(ResourceStore::F, "package");

    phone.answers["GamesKitOMBRIX_getF"] = "kit";
    MobilePlatformUtils::initDeivce();
    // No waiting here: the kit's answer is in place when the call returns, and it replaces the
    // channel from the package.
    EXPECT_EQ(ResourceStore::F, "kit");
    EXPECT_TRUE(MobilePlatformUtils::isF);
}

TEST_F(MobilePlatformUtilsTest, AlertsComeOneByOneAndEachHasItsAnswer) {
    std::string answers;
    const auto note = [&](const std::string& name) {
        return MobilePlatformUtils::Answer(this,
                                           [&answers, name](const std::string& button) { answers += name + button; });
    };
    // Only the first alert reaches the phone at once. Each report answers the one that is open and
    // brings up the next, so three alerts need three reports.
    MobilePlatformUtils::show("one", "a", "b", "title", note("one"));
    MobilePlatformUtils::show("two", "a", "b");
    MobilePlatformUtils::show("three", "a", "b", "", note("three"));
    EXPECT_THAT(phone.calls, ElementsAre("showAlert:title,one,a,b"));
    phone.report("1");
    phone.report("0");
    // The second report went to "two", which has no listener. It adds nothing to the answers but
    // still makes way for "three".
    EXPECT_EQ(answers, "one1");
    phone.report("0");
    EXPECT_EQ(answers, "one1three0");
    phone.report("0"); // one that the game has not asked for
    EXPECT_EQ(phone.calls.size(), 3u);
}

TEST_F(MobilePlatformUtilsTest, AnAlertThatFailsHoldsUpNoOther) {
    phone.broken = "showAlert";
    // The failed call is not listed by the phone, and the alert it was for does not count as open.
    // So "two" is shown at once, without a report in between.
    MobilePlatformUtils::show("one", "a", "b");
    phone.broken.clear();
    MobilePlatformUtils::show("two", "a", "b");
    EXPECT_THAT(phone.calls, ElementsAre("showAlert:,two,a,b"));
    // Until this report "two" is open, and any later alert would have to wait behind it.
    phone.report("0");
}

TEST_F(MobilePlatformUtilsTest, AsksAgainUntilThereIsANetwork) {
    phone.answers["getNetworkStatus"] = "Unknown";
    EXPECT_FALSE(MobilePlatformUtils::checkNetworkStatus());
    // Either button asks for the network again. It is still unknown after this one, so a second
    // alert follows. After the next one there is WiFi, and the count stays at two.
    phone.report("1");
    EXPECT_EQ(phone.count("showAlert"), 2);
    phone.answers["getNetworkStatus"] = "WiFi";
    phone.report("0");
    EXPECT_EQ(phone.count("showAlert"), 2);
    EXPECT_TRUE(MobilePlatformUtils::checkNetworkStatus());
    // If the question itself fails, the network is taken to be there, so the player is not stopped
    // by it.
    phone.broken = "getNetworkStatus";
    EXPECT_TRUE(MobilePlatformUtils::checkNetworkStatus());
}

TEST_F(MobilePlatformUtilsTest, InputsStandFurtherInOnAnIPad) {
    const Resources resources("<name x='10' y='20' w='200' h='30'/>");
    EXPECT_EQ(MobilePlatformUtils::placeOfInput("name"), (Rect{10, 20, 200, 30}));
    Host::instance().platform = Host::IPAD;
    // The corner moves from 10, 20 to 40, 80 while the size stays the same.
    EXPECT_EQ(MobilePlatformUtils::placeOfInput("name"), (Rect{40, 80, 200, 30}));
    // The fixture does not put the platform back, so the test does it.
    Host::instance().platform = Host::IPHONE;
}

TEST_F(MobilePlatformUtilsTest, VersionsAreComparedByTheirNumbers) {
    // As text "1.11.4" would come before "1.9.0", but as numbers 11 is more than 9. A version that
    // only lacks the last part, as 1.2 beside 1.2.5, does not count as older, while an empty one
    // is older than 1.
    struct {
        const char *version, *than;
        bool isOlder;
    } cases[] = {{"1.11.4", "1.9.0", false}, {"1.9.0", "1.11.4", true}, {"1.2", "1.2.5", false},
                 {"1.2.0", "1.2", false},    {"1.2.1", "", false},      {"", "1", true}};
    for (const auto& [version, than, isOlder] : cases)
        EXPECT_EQ(MobilePlatformUtils::isOlder(version, than), isOlder) << version << " and " << than;
}

TEST_F(MobilePlatformUtilsTest, OffersANewVersionOnceUnlessItIsNeeded) {
    std::vector<std::string> opened;
    Device::instance().urlOpener = {this, [&](const std::string& url) { opened.push_back(url); }};
    ResourceStore::LANGUAGE = "en_US";
    ResourceStore::VERSION = "1.4";
    MobileConfig::setCurRegion(Xml::parse("<r><report>http://store/{appID}</report></r>"));
    const std::string texts =
        "<appID>42</appID><en_US><update_content>new</update_content><update_title>may</update_title>"
        "<force_update>must</force_update><uphold_content>closed</uphold_content>"
        "<uphold_url>http://news</uphold_url></en_US>";
    // The installed 1.4 is below the last version, so the update is offered. The second button
    // turns it down, and the next check is silent because the offer is remembered.
    configure(texts + "<version_last>1.5</version_last>");
    EXPECT_TRUE(MobilePlatformUtils::versionCheck());
    phone.report("1");
    EXPECT_FALSE(MobilePlatformUtils::versionCheck());
    // Below the limit the update is a must: the earlier refusal does not matter, and each check
    // shows the alert again. The first button opens the store both times.
    configure(texts + "<version_limit>1.5</version_limit>");
    for (int i = 0; i < 2; ++i) {
        EXPECT_TRUE(MobilePlatformUtils::versionCheck());
        phone.report("0");
    }
    // While the service is closed the alert has no title, and its first button leads to the news
    // instead of the store.
    configure(texts + "<uphold>1</uphold>");
    EXPECT_TRUE(MobilePlatformUtils::versionCheck());
    phone.report("0");
    EXPECT_THAT(phone.calls, ElementsAre("showAlert:may,new,ok,no", "showAlert:must,new,ok,no",
                                         "showAlert:must,new,ok,no", "showAlert:,closed,ok,no"));
    // Three entries for four alerts, since the one answered with "1" opened nothing. The 42 comes
    // from the configuration and is put in the place of {appID}.
    EXPECT_THAT(opened, ElementsAre("http://store/42", "http://store/42", "http://news"));
}
