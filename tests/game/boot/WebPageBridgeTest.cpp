/*
 * Checks which links the surrounding web page gets through getURL and where the client opens
 * addresses itself. A FakePhone plays the page, and the replaced URL opener collects what would go
 * to the browser. The links and the opener are globals, so the destructor resets them.
 */
#include "game/boot/WebPageBridge.h"

#include "core/res/ResourceStore.h"
#include "runtime/app/Device.h"
#include "tests/support/FakePhone.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::EndsWith;

namespace {

class WebPageBridgeTest : public testing::Test, public Object {
protected:
    WebPageBridgeTest() {
        Device::instance().urlOpener = {this, [this](const std::string& url) { opened.push_back(url); }};
        ResourceStore::operation = Xml::parse("<l><gm_kf>http://help</gm_kf><game_shortcut>http://go</game_shortcut>"
                                              "<forum>http://forum</forum></l>");
    }
    ~WebPageBridgeTest() override {
        Device::instance().urlOpener = nullptr;
        ResourceStore::operation = {};
        ResourceStore::OPERATION_COM.clear();
        WebPageBridge::qaURL.clear();
    }

    std::vector<std::string> opened;
};

} // namespace

TEST_F(WebPageBridgeTest, ThePageAsksForTheLinksOfTheOperator) {
    FakePhone page;
    // The page has to exist first, since this puts getURL among the functions offered to it.
    WebPageBridge::initJS();
    const auto link = [&](const std::string& key) { return page.offered["getURL"](key); };
    EXPECT_EQ(link("forum"), "http://forum");
    EXPECT_EQ(link("nothing"), "");
    EXPECT_EQ(link("gm_kf"), "http://help");
    ResourceStore::OPERATION_COM = ResourceStore::OMBRIX;
    // For this operator the configured help link gives way to "2", and qaURL in turn goes before
    // both.
    EXPECT_EQ(link("gm_kf"), "2");
    WebPageBridge::qaURL = "http://qa";
    EXPECT_EQ(link("gm_kf"), "http://qa");

    EXPECT_EQ(link("game_shortcut"), "");
    page.answers["getShortCut"] = "\u4E09 - s 1 - http://a.b/?c=d - more";
    // The page's answer is split at " - " into game, server, address and a rest that is dropped.
    // The game is percent-encoded as UTF-8, "s 1" loses its blank, and the address goes in
    // unchanged.
    EXPECT_EQ(link("game_shortcut"), "http://go?url=http://a.b/?c=d&game=%E4%B8%89&server=s1");
}

TEST_F(WebPageBridgeTest, AddressesOpenInThePageOrInTheBrowser) {
    WebPageBridge::openURL("http://a");
    // An empty address opens nothing, so it is absent from the list below.
    WebPageBridge::openOmbrixLogin("");
    WebPageBridge::openOmbrixLogin("http://game&logout=1");
    FakePhone page;
    WebPageBridge::openURL("http://b");
    // Only a page that says it is not Chrome is asked to open the window itself.
    page.answers["isChrome"] = false;
    WebPageBridge::openURL("http://c");
    EXPECT_THAT(opened, ElementsAre("http://a", EndsWith("/login/?gc=jx&url=http://game&logout=1"), "http://b"));
    EXPECT_EQ(page.calls.back(), "openWin:http://c");
}
