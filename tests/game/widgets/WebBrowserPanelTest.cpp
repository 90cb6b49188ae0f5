/*
 * Opens pages in the browser panel and follows their links by tapping, on the stage that the
 * fixture provides. Here the panel shows a text that ends with the page's address, so a tap near
 * the end of that text follows the link. What goes out to the device is caught in a list, and
 * frames must pass after each step before the screen can be read.
 */
#include "game/widgets/WebBrowserPanel.h"

#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/PanelLayer.h"
#include "game/config/PanelIds.h"
#include "runtime/app/Device.h"
#include "runtime/base/Text.h"
#include "runtime/display/TextField.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class WebBrowserPanelTest : public LayersFixture {
protected:
    WebBrowserPanelTest() {
        Resources::addPicture("component_bg_panelBg", 960, 640);
        browser = make<WebBrowserPanel>();
        Device::instance().urlOpener = {this, [this](const std::string& url) { opened.push_back(url); }};
    }
    ~WebBrowserPanelTest() override {
        browser->close();
        Device::instance().urlOpener = nullptr;
    }

    static std::string page(const std::string& url) { return "There is no web browser in this window.\n\n" + url; }
    // Taps the link in the page, which is the page's own address.
    void followLink(const std::string& url) {
        const TextField& text = *find(page(url));
        const Rect link = text.charBounds(textLength(text.text()) - 2);
        tap(text.toStage({link.x + 2, link.y + 5}));
        frames();
    }

    const Resources resources{"", "<WebBrowserUITitle text='Web'/>"};
    Ref<WebBrowserPanel> browser;
    std::vector<std::string> located;
    std::vector<std::string> opened;
};

} // namespace

TEST_F(WebBrowserPanelTest, WhoeverOpensAPageHearsOfItsLocationsUntilItCloses) {
    browser->openPage("http://login", 0, {this, [this](const std::string& url) {
                                              located.push_back(url);
                                              // Opening the page reports the first location and
                                              // the tap the second, so the panel is closed here
                                              // from inside its own report.
                                              if (located.size() == 2)
                                                  browser->close();
                                          }});
    frames();
    followLink("http://login");
    EXPECT_THAT(located, ElementsAre("http://login", "http://login"));
    EXPECT_FALSE(reads(page("http://login")));
    EXPECT_FALSE(StageLayers::panel().isPanelOpen(PanelIds::WEB_BROWSER));

    // This page is opened without a listener. The count stays at two, so the listener of the first
    // page was let go when that page closed.
    browser->openPage("http://news?cookie=1");
    frames();
    EXPECT_TRUE(reads(page("http://news?cookie=1")));
    EXPECT_EQ(located.size(), 2u);
    EXPECT_TRUE(opened.empty());
}

TEST_F(WebBrowserPanelTest, APageHidesNoQuestion) {
    browser->openPage("http://news");
    frames(2);
    AlertDialog::confirm("The connection was lost.");
    frames(2);
    // The page makes way while the alert is up and comes back by itself once the alerts are
    // cleared.
    EXPECT_FALSE(reads(page("http://news")));
    AlertDialog::clearAll();
    frames(2);
    EXPECT_TRUE(reads(page("http://news")));
}

TEST_F(WebBrowserPanelTest, LinksAboutTheGameLeaveIt) {
    browser->openPage("http://about", WebBrowserPanel::ABOUTTAB);
    frames();
    followLink("http://about");
    // One entry only: opening the page stays in the panel, and just the followed link goes to the
    // device.
    EXPECT_THAT(opened, ElementsAre("http://about"));
    browser->setPageTitle("About");
    EXPECT_TRUE(reads("About"));
    // Without an argument the title falls back to the one in the resources.
    browser->setPageTitle();
    EXPECT_TRUE(reads("Web"));
}
