/*
 * Feeds region and server lists to the mobile configuration as XML and reads back what it selects
 * and which addresses it builds. The configuration is static, so the lists, the current choice,
 * the channel and the platform would pass from one test to the next if the fixture did not reset
 * them.
 */
#include "mobile/MobileConfig.h"

#include "core/Host.h"
#include "core/load/LoadPaths.h"
#include "runtime/time/Clock.h"

#include <gtest/gtest.h>

namespace {

class MobileConfigTest : public testing::Test {
protected:
    // The time is held still because it is written into the addresses, which are compared as whole
    // strings.
    MobileConfigTest() { Clock::hold(1'700'000'000'000); }
    ~MobileConfigTest() override {
        Clock::release();
        MobileConfig::regionlist.clear();
        MobileConfig::serverlist.clear();
        MobileConfig::setCurRegion({});
        MobileConfig::setCurServer("");
        ResourceStore::F.clear();
        Host::instance().platform = Host::IPHONE;
    }

    // The name read back may differ from the one asked for, which is how the tests see the
    // fallback.
    static std::string serverOf(const std::string& name) {
        MobileConfig::setCurServer(name);
        return MobileConfig::curServerName;
    }
};

// This parses as XML without trouble, so it can only be turned down for what it contains.
const Xml HOTSPOT = Xml::parse("<html><head><meta name='robots'/></head><body>Pay first!</body></html>");

} // namespace

TEST_F(MobileConfigTest, APageOfAHotspotIsNoList) {
    EXPECT_FALSE(MobileConfig::initRegionConfig(HOTSPOT));
    EXPECT_FALSE(MobileConfig::initRegionConfig({}));
    EXPECT_TRUE(MobileConfig::regionlist.empty());
    EXPECT_TRUE(MobileConfig::initRegionConfig(Xml::parse("<l><r name='Asia'/><r name='Europe'/></l>")));
    EXPECT_TRUE(MobileConfig::initSeverList(Xml::parse("<l><s name='1' url='http://a'/></l>")));
    // A server without an address spoils the list. Like the hotspot's page below, it is refused
    // before anything is replaced, so the earlier entries remain.
    EXPECT_FALSE(MobileConfig::initSeverList(Xml::parse("<l><s name='1'/></l>")));
    EXPECT_FALSE(MobileConfig::initRegionConfig(HOTSPOT));
    EXPECT_EQ(MobileConfig::regionlist.size(), 2u);
    EXPECT_EQ(MobileConfig::serverlist.size(), 1u);
}

TEST_F(MobileConfigTest, AServerIsFoundByItsNameOrChosenForThePlayer) {
    EXPECT_EQ(serverOf("Wei"), "");
    MobileConfig::initSeverList(
        Xml::parse("<l><s name='Wei' url='http://w'/><s name='Shu' url='http://s/' default='0'/>"
                   "<s name='Wu' url='http://u' default='1'/></l>"));
    EXPECT_EQ(serverOf("Wei"), "Wei");
    EXPECT_EQ(MobileConfig::getGameServerConfigPath(), "http://w/config.xml");
    // The address of this server already ends in a slash and gets no second one.
    EXPECT_EQ(serverOf("Shu"), "Shu");
    EXPECT_EQ(MobileConfig::getGameServerConfigPath(), "http://s/config.xml");
    // An unknown name leads to the server marked default='1', not to Shu, whose mark is 0. The
    // last server remains Shu, the one in use before.
    EXPECT_EQ(serverOf("closed"), "Wu");
    EXPECT_EQ(MobileConfig::lastServerName, "Shu");
    MobileConfig::initSeverList(Xml::parse("<l><s name='Wei' url='http://w'/><s name='Shu' url='http://s'/></l>"));
    EXPECT_EQ(serverOf("closed"), "Wei"); // nobody has said which
    EXPECT_FALSE(MobileConfig::searchItem("", MobileConfig::serverlist));
}

TEST_F(MobileConfigTest, AddressesAreFilledIn) {
    MobileConfig::setCurRegion(Xml::parse("<r name='Asia'><resource_url>http://res</resource_url>"
                                          "<verify>http://v?n={uname}&amp;t={time}</verify>"
                                          "<register>http://r?{uname}|{password}|{password}|{password}|{time}|{f}"
                                          "</register></r>"));
    EXPECT_EQ(LoadPaths::RES_ROOT_PATH, "http://res/");
    EXPECT_EQ(MobileConfig::getVerifyPath("a&b"), "http://v?n=a%26b&t=1700000000000_");
    // Only the first two places for the password are filled and the third stays as it is. Name and
    // password are escaped, so "li {" becomes "li%20%7B".
    const std::string start = "http://r?li%20%7B|p%26|p%26|{password}|1700000000000_|";
    const auto path = [] { return MobileConfig::getRegPath("li {", "p&"); };
    // Without a channel the {f} is left standing on an iPhone, while Android puts -1 there.
    EXPECT_EQ(path(), start + "{f}");
    Host::instance().platform = Host::ANDROID;
    EXPECT_EQ(path(), start + "-1");
    Host::instance().platform = Host::IPHONE;
    ResourceStore::F = "7 7";
    EXPECT_TRUE(path().ends_with("|7%207"));
}
