/*
 * Reads small XML settings through ResourceStore and checks the static values they leave behind in
 * ResourceStore and LoadPaths. Whether Host counts as mobile decides if the server address is
 * taken over. Since these values outlive a test, the fixture puts them back in its destructor. The
 * last test runs without the fixture and cleans up after itself.
 */
#include "core/Host.h"
#include "core/load/LoadPaths.h"
#include "core/load/LocalFileCache.h"
#include "core/res/ResourceStore.h"
#include "core/utils/LocalSharedStore.h"
#include "tests/runtime/files/FreshFolders.h"

#include <gtest/gtest.h>

class StartupConfigTest : public testing::Test {
protected:
    // This body runs before folders is destroyed, so the cache path is set back while that object
    // still exists.
    ~StartupConfigTest() override {
        read("<language>zh_CN</language>");
        LocalFileCache::setPath("ipad");
        Host::instance().isMobile = true;
        LoadPaths::RESOURCE_LIST.clear();
        LoadPaths::MODIFIED.clear();
    }
    static void read(const std::string& settings) {
        ResourceStore::setConfig(Xml::parse("<config>" + settings + "</config>"));
    }

    const FreshFolders folders;
};

TEST_F(StartupConfigTest, DependsOnTheEdition) {
    const std::string settings = "<mobile>android</mobile><resource>hd</resource><region>http://a.b/list</region>"
                                 "<server_ip>1.2.3.4</server_ip><server_port>80,81</server_port><version>1.4</version>"
                                 "<language>en_US</language><load>1</load><debug>1</debug>";
    // On mobile the address in the settings is passed over, and an address left by an earlier test
    // would look as if it had been read.
    ResourceStore::SERVER_IP.clear();
    read(settings);
    EXPECT_EQ(ResourceStore::MOBILETYPE, "android");
    // The region address is given a closing slash if it has none.
    EXPECT_EQ(ResourceStore::REGION, "http://a.b/list/");
    EXPECT_EQ(ResourceStore::SERVER_IP, "");
    EXPECT_EQ(ResourceStore::LANGUAGE, "en_US");
    EXPECT_EQ(ResourceStore::DEBUG_STATE, 1);
    EXPECT_EQ(LoadPaths::LOAD_MODE, LoadPaths::MD5_LOAD);
    EXPECT_EQ(LoadPaths::MD5_UPDATE_PATH, "assets/1.4");
    LocalFileCache::save("map", Bytes{1});
    EXPECT_EQ(LocalFileCache::find("map"), LoadConstants::CACHE) << "each start would fetch everything again";

    // The same settings are read once more, so the edition alone accounts for the difference.
    Host::instance().isMobile = false;
    read(settings);
    EXPECT_EQ(ResourceStore::SERVER_IP, "1.2.3.4");
    EXPECT_EQ(ResourceStore::SERVER_PORTS, "80,81");
}

TEST_F(StartupConfigTest, ReadsSwitchesAsTheyAreWritten) {
    // The results stand in the order of the list: region list version, hidden logo, automatic
    // login, cover. Each call reads a new configuration, so a switch that is not written falls
    // back to its default instead of keeping its last value.
    const auto switched = [](const std::string& settings) {
        read(settings);
        return std::vector<bool>{ResourceStore::USE_REGIONLIST_VERION, ResourceStore::HIDE_LOGO,
                                 ResourceStore::IS_AUTOLOGIN, ResourceStore::COVER_OBRX};
    };
    using Switches = std::vector<bool>;
    EXPECT_EQ(switched("<none/>"), (Switches{true, false, false, false}));
    // The space before the 1 of hide_logo does no harm.
    EXPECT_EQ(switched("<useRegionListVersion>0</useRegionListVersion><hide_logo> 1</hide_logo>"
                       "<auto_login>1</auto_login><cover_obrx>1</cover_obrx>"),
              (Switches{false, true, true, true}));
    // A switch that is written but empty is off, even the region list version, which is on when it
    // is missing. Neither 2 nor 01 turns on the switches that want a 1.
    EXPECT_EQ(switched("<useRegionListVersion/><hide_logo>2</hide_logo><auto_login>01</auto_login>"),
              (Switches{false, false, false, false}));
    // The region list version takes 2 for on, unlike hide_logo above.
    EXPECT_EQ(switched("<useRegionListVersion>2</useRegionListVersion>"), (Switches{true, false, false, false}));
}

TEST_F(StartupConfigTest, CompletesTheLoginPage) {
    // An address without a scheme gets http, an https one is left alone, and an empty one stays
    // empty instead of becoming a bare scheme.
    for (const auto& [written, address] : std::map<std::string, std::string>{
             {"a.b", "http://a.b"}, {"http://a.b", "http://a.b"}, {"https://a.b", "https://a.b"}, {"", ""}}) {
        read("<domain>" + written + "</domain>");
        EXPECT_EQ(ResourceStore::DOMAIN_URL, address);
    }
}

TEST_F(StartupConfigTest, ListsTheVersionsOfFiles) {
    // The stored map is picked up by setModifiedList as well, beside the list that it is given.
    LocalSharedStore::addData("_modified", Value::Map{{"name", 5}});
    // A path that does not begin with assets gets assets/resource/ in front. For x/y.png the later
    // entry wins over version 1, and its unreadable version counts as 0. The name of the element
    // makes no difference.
    ResourceStore::setModifiedList(Xml::parse("<list><f url='assets/x.png' version='3'/><f url='x/y.png' version='1'/>"
                                              "<g url='x/y.png' version='abc'/></list>"));
    EXPECT_EQ(LoadPaths::RESOURCE_LIST,
              (std::map<std::string, int>{{"assets/x.png", 3}, {"assets/resource/x/y.png", 0}}));
    EXPECT_EQ(LoadPaths::MODIFIED, (Value::Map{{"name", 5}}));
    // The fixture empties LoadPaths::MODIFIED but not the store it was read from.
    LocalSharedStore::delData("_modified");
}

TEST(ChannelValue, IsNeverEmpty) {
    // Empty text and the written word null both become -1, while 1002 is passed on unchanged.
    for (const auto& [value, sent] : std::map<std::string, std::string>{{"", "-1"}, {"null", "-1"}, {"1002", "1002"}}) {
        ResourceStore::F = value;
        EXPECT_EQ(ResourceStore::getFValue(), sent);
    }
    ResourceStore::F.clear();
}
