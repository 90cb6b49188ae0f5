#include "game/boot/SystemEnvironment.h"

#include "core/log/DebugLogConsole.h"
#include "core/res/UnpackedImages.h"
#include "core/sound/SoundManager.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "game/boot/GamePreloader.h"
#include "game/boot/PlatformRegistry.h"
#include "game/boot/WebPageBridge.h"
#include "game/frame/NetworkFacade.h"
#include "gameskit/OmbrixGamesKitDeviceInfo.h"
#include "mobile/MobileConfig.h"
#include "mobile/MobilePlatformUtils.h"
#include "runtime/app/Device.h"
#include "runtime/app/Loop.h"
#include "runtime/app/MemoryUse.h"
#include "runtime/base/Text.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Timer.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <new>

namespace {

constexpr double DPI_PHONE = 160; // a denser screen of that maker counts as a phone
constexpr double DPI_PAD3 = 264;  // of a tablet that counts as a phone, and only has other proportions

struct Size {
    int width;
    int height;
};

// A word, and four numbers: "AND 7,0,1,2".
bool isVersion(std::string_view text) {
    const size_t blank = std::min(text.find(' '), text.size());
    const auto isWord = [](uint8_t c) { return std::isalnum(c) || c == '_'; };
    const auto isNumber = [](uint8_t c) { return std::isdigit(c) || c == ','; };
    return blank < text.size() && std::ranges::all_of(text.substr(0, blank), isWord) &&
           std::ranges::all_of(text.substr(blank + 1), isNumber) && std::ranges::count(text, ',') == 3;
}

std::string platformOf(const Device& device) {
    if (!isVersion(device.version))
        return "";
    const std::string system = device.version.substr(0, 3);
    if (system != "IOS")
        return system;
    return device.density > DPI_PHONE ? SystemEnvironment::IPHONE : SystemEnvironment::IPAD;
}

// What the game is laid out for on this device. Where the screen is wider or higher, the window grows.
Size designSize() {
    if (SystemEnvironment::isIPad())
        return {StageLayers::WIN_WIDTH_MAX, StageLayers::WIN_HEIGHT_MAX};
    const int width = StageLayers::WIN_WIDTH_MIN;
    const bool isTablet =
        SystemEnvironment::PLATFORM == SystemEnvironment::IPHONE && Device::instance().density == DPI_PAD3;
    return {width,
            isTablet ? StageLayers::WIN_HEIGHT_MAX * width / StageLayers::WIN_WIDTH_MAX : StageLayers::WIN_HEIGHT_MIN};
}

int margin(double whole, int part) {
    return int(std::floor((whole - part) / 2 + 0.5));
}

void adjustLayout(Stage& stage, Size screen) {
    const Size design = designSize();
    const bool isWider = screen.width * design.height > design.width * screen.height;
    const double width = isWider ? double(screen.width) * design.height / screen.height : design.width;
    const double height = isWider ? design.height : double(screen.height) * design.width / screen.width;
    SystemEnvironment::appScale = isWider ? screen.height / height : screen.width / width;

    StageLayers::FULL_WIDTH = screen.width;
    StageLayers::FULL_HEIGHT = screen.height;
    StageLayers::OFFSET_W = margin(width, design.width);
    StageLayers::OFFSET_H = margin(height, design.height);
    StageLayers::WIN_WIDTH = int(width);
    StageLayers::WIN_HEIGHT = int(height);
    // The window has whole units; they fill the screen to its last pixel.
    const double pixelsPerUnit =
        std::max(double(screen.width) / StageLayers::WIN_WIDTH, double(screen.height) / StageLayers::WIN_HEIGHT);
    stage.resize(screen.width / pixelsPerUnit, screen.height / pixelsPerUnit, pixelsPerUnit);
    stage.setOrigin({double(StageLayers::OFFSET_W), double(StageLayers::OFFSET_H)});
}

void onUncaughtError(const std::exception& error) {
    if (dynamic_cast<const std::bad_alloc*>(&error)) {
        DebugLogConsole::ios(error.what());
        NetworkFacade::instance().connectionLost();
    }
    static Weak<Object> shown; // as long as its dialog is there: an error may come with every frame
    const std::string report = std::string("SysError:") + error.what();
    if (shown || MobileConfig::mobileConfig.child("catch_error").text() != "1")
        return DebugLogConsole::ios(report);
    const Ref<Object> dialog = make<Object>();
    shown = dialog;
    AlertDialog::confirm(escapeMarkup(report), [dialog] {});
}

void onBackKey(const KeyEvent& event) {
    if (event.code != Key::BACK || !StageLayers::rootLayout)
        return; // while the client starts there is nothing to lose: the system may leave it
    event.prevented = true;
    if (GamePreloader::instance().isCovering())
        return; // nobody would see the question
    StageLayers::panel().closeAll();
    static Weak<Object> asked; // as long as the question is there: the key is often pressed several times
    if (asked)
        return;
    const Ref<Object> question = make<Object>();
    asked = question;
    AlertDialog::askshow(MobilePlatformUtils::EXITGAME, [question](int, uint32_t button) {
        if (button == AlertType::YESBTN)
            PlatformRegistry::curPlatform().quitApp();
    });
}

void onActivated() {
    SoundManager::setSoundOff(false);
}

void onDeactivated() {
    SoundManager::setSoundOff(true);
}

// To give memory back takes so long that a player would see it, and most of it is soon wanted again. So it waits for
// the loading screen.
void giveBackUnseen() {
    constexpr int64_t MUCH = 64 << 20;
    if (GamePreloader::instance().isCovering() && MemoryUse::now().unused > MUCH)
        MemoryUse::giveBack();
}

// The player has left the application, so nobody sees that this takes a moment.
void giveMemoryBack() {
    UnpackedImages::letGo();
    MemoryUse::giveBack();
}

} // namespace

void SystemEnvironment::init(Stage& stage) {
    DebugLogConsole::init(&stage);
    checkPlayerVersion(stage);
    if (PLATFORM == AND) {
        stage.keyPressed.add(&onBackKey);
        Device::instance().activated.add(&onActivated);
        Device::instance().deactivated.add(&onDeactivated);
    }
    Device::instance().deactivated.add(&giveMemoryBack);
    Host::instance().cacheMax = cacheMax();
    Host::instance().collectMemory = &SystemEnvironment::GC;
    Host::instance().trace = &MobilePlatformUtils::output;
    WebPageBridge::initJS();
    Loop::setErrorHandler(&onUncaughtError);
}

void SystemEnvironment::checkPlayerVersion(Stage& stage) {
    const Device& device = Device::instance();
    Host::instance().platform = platformOf(device);
    Host::instance().isMobile = PLATFORM == AND || PLATFORM == IPHONE || PLATFORM == IPAD;
    adjustLayout(
        stage, {std::max(device.screenWidth, device.screenHeight), std::min(device.screenWidth, device.screenHeight)});
    DebugLogConsole::ios("PLATFORM=" + PLATFORM, "density:", device.density);
    DebugLogConsole::error("full w,h:", StageLayers::FULL_WIDTH, StageLayers::FULL_HEIGHT);
    DebugLogConsole::error("window w,h:", StageLayers::WIN_WIDTH, StageLayers::WIN_HEIGHT);
    DebugLogConsole::error("appScale:", appScale);
    DebugLogConsole::error("appLeftOffset:", StageLayers::OFFSET_W);
    DebugLogConsole::error("appTopOffset:", StageLayers::OFFSET_H);
}

int SystemEnvironment::cacheMax() {
    if (!isMobile())
        return 30;
    std::string type;
    Loop::guard([&] { type = OmbrixGamesKitDeviceInfo::getDeviceType(); }); // a broken kit must not end the start
    const int most = hasPart(type, "iPod") ? 10 : 30;
    DebugLogConsole::ios("deviceType:", type, "cacheMax:", most);
    return most;
}

void SystemEnvironment::GC() {
    GamePreloader::instance().releaseScene();
    static Timer& pause = *new Timer(100, 1, &giveBackUnseen); // until the loading screen is there, if one comes
    pause.start();
}
