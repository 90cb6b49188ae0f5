/*
 * Starts the client's environment on made-up devices and checks the window size, the file cache,
 * the error alert and the back key. start() has to describe the device before it calls init(),
 * which works from those values. Device, Host, the loop's error handler and the configuration
 * outlive a test, so the destructor puts them all back.
 */
#include "game/boot/SystemEnvironment.h"

#include "core/ui/core/PanelLayer.h"
#include "game/boot/GamePreloader.h"
#include "game/config/PanelIds.h"
#include "game/widgets/WebBrowserPanel.h"
#include "mobile/MobileConfig.h"
#include "mobile/MobilePlatformUtils.h"
#include "runtime/app/Device.h"
#include "runtime/app/Loop.h"
#include "runtime/display/Picture.h"
#include "tests/support/FakePhone.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

#include <gtest/gtest.h>

namespace {

class SystemEnvironmentTest : public LayersFixture {
protected:
    ~SystemEnvironmentTest() override {
        MobileConfig::mobileConfig = {};
        Loop::setErrorHandler(nullptr);
        Device& device = Device::instance();
        device.activated.clear();
        device.deactivated.clear();
        // The test of the back key adds a listener that refers to one of its local variables, so
        // the listener must not outlive it.
        device.exiting.clear();
        // A fresh Device holds the default values, so they need not be repeated here.
        const Device usual;
        device.version = usual.version;
        device.density = usual.density;
        device.screenWidth = usual.screenWidth;
        device.screenHeight = usual.screenHeight;
        Host::instance() = {};
    }

    void start(const std::string& version, double density = 200, int width = 960, int height = 640) {
        Device& device = Device::instance();
        device.version = version;
        device.density = density;
        device.screenWidth = width;
        device.screenHeight = height;
        SystemEnvironment::init(*stage);
    }

private:
    const Resources resources_{"", "<alertyes text='Yes'/><alertno text='No'/><alertConfirm text='OK'/>"};
};

} // namespace

TEST_F(SystemEnvironmentTest, FitsTheWindowToTheScreen) {
    // A screen wider than 3:2 keeps a height of 640 and gets more width, cut to a whole number:
    // 1920 x 1080 gives 1920 * 640 / 1080 = 1137.8, so 1137. A narrower one keeps a width of 960
    // and gets more height: 2048 x 1536 gives 720. The exception is 1024 x 768 on iOS at density
    // 160, which keeps its own size, while density 161 already gives 960 x 720.
    struct {
        const char* version;
        double density;
        int screenWidth, screenHeight;
        const char* platform;
        // left and top are half of what exceeds 960 x 640, with halves rounded up: (1137 - 960) /
        // 2 = 88.5 gives 89. Two rows keep a top of 0 in spite of their height: the iPad, and 2048
        // x 1536 on iOS, where Android has 40.
        int width, height, left, top;
    } screens[] = {
        {"IOS 1,0,0,0", 200, 960, 640, "iPhone", 960, 640, 0, 0},
        {"IOS 1,0,0,0", 326, 1136, 640, "iPhone", 1136, 640, 88, 0},
        {"AND 4,1,2,3", 240, 800, 480, "AND", 1066, 640, 53, 0},
        {"IOS 1,0,0,0", 160, 1024, 768, "iPad", 1024, 768, 0, 0},
        {"IOS 1,0,0,0", 161, 1024, 768, "iPhone", 960, 720, 0, 40},
        {"IOS 1,0,0,0", 264, 2048, 1536, "iPhone", 960, 720, 0, 0},
        {"AND 4,1,2,3", 264, 2048, 1536, "AND", 960, 720, 0, 40},
        {"AND 4,1,2,3", 440, 1080, 2400, "AND", 1422, 640, 231, 0}, // held upright, 20:9
        {"LNX 11,2,202,7", 96, 1920, 1080, "LNX", 1137, 640, 89, 0},
        {"IOS 1,0,0,0", 458, 2436, 1125, "iPhone", 1385, 640, 213, 0},
        {"unheard of", 96, 960, 640, "", 960, 640, 0, 0},
    };
    for (const auto& screen : screens) {
        SCOPED_TRACE(testing::Message() << screen.version << " " << screen.screenWidth << " x " << screen.screenHeight);
        start(screen.version, screen.density, screen.screenWidth, screen.screenHeight);
        EXPECT_EQ(SystemEnvironment::PLATFORM, screen.platform);
        EXPECT_EQ(StageLayers::WIN_WIDTH, screen.width);
        EXPECT_EQ(StageLayers::WIN_HEIGHT, screen.height);
        EXPECT_EQ(StageLayers::OFFSET_W, screen.left);
        EXPECT_EQ(StageLayers::OFFSET_H, screen.top);
        // The longer side is always the width, even if the device reports itself upright.
        EXPECT_EQ(stage->frame().width(), std::max(screen.screenWidth, screen.screenHeight));
        EXPECT_EQ(stage->frame().height(), std::min(screen.screenWidth, screen.screenHeight));
        // The window's size has lost its fraction, so a stage of the exact 1137.8 would reach
        // beyond a window of 1137. The tiny allowance is for floating point.
        EXPECT_LE(stage->stageWidth(), screen.width + 1e-9) << "a line at the edge stays black";
        EXPECT_LE(stage->stageHeight(), screen.height + 1e-9);
    }
}

TEST_F(SystemEnvironmentTest, SmallDevicesRememberFewerFiles) {
    start("IOS 1,0,0,0");
    EXPECT_EQ(Host::instance().cacheMax, 30);
    FakePhone phone;
    // A phone that fails to tell its type is treated like one that was never asked.
    phone.broken = "GamesKitOMBRIX_getDeviceType";
    start("IOS 1,0,0,0");
    EXPECT_EQ(Host::instance().cacheMax, 30);
    phone.broken.clear();
    phone.answers["GamesKitOMBRIX_getDeviceType"] = "iPod4,1";
    start("IOS 1,0,0,0");
    EXPECT_EQ(Host::instance().cacheMax, 10);
    // The phone still answers "iPod4,1", but that counts on iOS only.
    start("LNX 1,0,0,0");
    EXPECT_EQ(Host::instance().cacheMax, 30);
}

TEST_F(SystemEnvironmentTest, AnErrorInEveryFrameIsShownOnce) {
    start("IOS 1,0,0,0");
    // The text holds a markup sign on purpose: the alert has to show it as it is.
    const Callback<void()> fail{this, [] { throw std::runtime_error("a < b"); }};
    Loop::guard(fail);
    // Without catch_error in the configuration the error is not shown to the player.
    EXPECT_FALSE(reads("SysError:a < b"));
    MobileConfig::mobileConfig = Xml::parse("<c><catch_error>1</catch_error></c>");
    for (int i = 0; i < 3; ++i)
        Loop::guard(fail);
    EXPECT_TRUE(reads("SysError:a < b"));
    tapOn("OK");
    // One tap has to be enough after three errors, so no further alerts may lie beneath the first.
    EXPECT_FALSE(reads("SysError:a < b"));
    Loop::guard(fail);
    EXPECT_TRUE(reads("SysError:a < b"));
    // This takes the alert away without its button being tapped. Whatever holds back a second
    // alert must not wait for that tap, or later errors would never be seen.
    StageLayers::clear(); // back to the start screen, without an answer
    Loop::guard(fail);
    EXPECT_TRUE(reads("SysError:a < b"));
}

TEST_F(SystemEnvironmentTest, TheBackKeyClosesAllWindowsAndAsksOnAndroid) {
    // Tells whether the client took the key for itself. If not, the system may act on it.
    const auto press = [this] {
        const KeyEvent back{.code = Key::BACK};
        stage->key(back);
        return back.prevented;
    };
    start("IOS 1,0,0,0");
    EXPECT_FALSE(press());
    start("AND 1,0,0,0");
    const Ref<WebBrowserPanel> browser = make<WebBrowserPanel>();
    browser->show();
    EXPECT_TRUE(press());
    EXPECT_FALSE(StageLayers::panel().isPanelOpen(PanelIds::WEB_BROWSER));
    press(); // once more, in impatience
    EXPECT_TRUE(reads(MobilePlatformUtils::EXITGAME));
    bool hasLeft = false;
    Device::instance().exiting.add({this, [&] { hasLeft = true; }});
    tapOn("No");
    // Two presses must have left a single question, since one "No" removes it.
    EXPECT_FALSE(reads(MobilePlatformUtils::EXITGAME));
    EXPECT_FALSE(hasLeft);
    pass(500);
    press();
    EXPECT_TRUE(reads(MobilePlatformUtils::EXITGAME));
    pass(500);
    tapOn("No");

    GamePreloader::instance().loadConfigRes(*stage);
    pass(1'000); // without its files the client stays behind the loading screen
    // The key is still taken while loading, but the question would lie behind the loading screen,
    // so it is not asked.
    EXPECT_TRUE(press());
    EXPECT_FALSE(reads("No")) << "nobody would see it";
    GamePreloader::instance().hide();
    StageLayers::rootLayout = nullptr;
    EXPECT_FALSE(press()) << "a client that has not started can be left at once";
}
