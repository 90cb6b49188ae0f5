/*
 * Taps the social login button with different addresses in the region's configuration. An address
 * without a cookie opens in the browser panel, while one that carries a cookie logs in over the
 * game connection without showing a page. openPage() has to set the address before it taps.
 */
#include "core/ui/core/PanelLayer.h"
#include "game/boot/AccountLoginView.h"
#include "game/boot/LoginTypes.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/WebBrowserPanel.h"
#include "mobile/MobileConfig.h"
#include "tests/game/boot/LoginFixture.h"

namespace {

class SocialLoginTest : public LoginFixture {
protected:
    void openPage(const std::string& address) {
        MobileConfig::setCurRegion(Xml::parse("<region><web_fbLogin>" + address + "</web_fbLogin></region>"));
        // Inside the button, which starts at 300, 300 and is 100 by 40.
        tap({380, 320});
        pass(100);
    }
    static bool isPageOpen() { return StageLayers::panel().isPanelOpen(PanelIds::WEB_BROWSER); }

    const Resources styles{"<mobile_fbloginBtn x='300' y='300'/>"};
};

} // namespace

TEST_F(SocialLoginTest, ACookieInThePagesAddressLogsIn) {
    Resources::addPicture("btn_lg_lang_fbLogin", 100, 40);
    start();
    // The login screen is taken away so that the view made here is the one that gets the taps.
    screen->removeFromParent();
    const Ref<AccountLoginView> view = make<AccountLoginView>();
    layers->ui().add(view);

    openPage("http://social/welcome");
    EXPECT_TRUE(isPageOpen());
    views().webBrowser().close();
    // A cookie without a value does neither: no page opens and the type of login stays 0.
    openPage("http://social/?cookie=");
    EXPECT_FALSE(isPageOpen());
    EXPECT_EQ(LoginTypes::LOGIN_TYPE, 0);
    openPage("http://social/?cookie=abc");
    EXPECT_FALSE(isPageOpen());
    TcpServer::Peer peer = game.accept();
    EXPECT_EQ(receive(peer).opcode, OpcodeTable::CG_PLAYER_QUICK_LOGIN);
    EXPECT_EQ(LoginTypes::LOGIN_TYPE, LoginTypes::COOKIE_LOGIN);
}
