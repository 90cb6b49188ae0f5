#include "game/boot/ClientMain.h"
#include "runtime/app/Device.h"
#include "runtime/app/Loop.h"
#include "runtime/app/Window.h"
#include "runtime/base/Numbers.h"
#include "runtime/display/Stage.h"
#include "runtime/files/Files.h"

#include <cstdio>

namespace {

constexpr const char* HELP = R"(client [OPTION...]
  Opens the game in a window that plays a phone.
  --package FOLDER    the files that the application is delivered with
  --screen 960x640    the phone's screen, in pixels
  --density 200       and how many of them make an inch
  --system "IOS 1,0,0,0"   or "AND 1,0,0,0"; an iPhone has more than 160 pixels an inch, an iPad less
)";

bool read(const std::vector<std::string>& words) {
    Device& device = Device::instance();
    for (size_t i = 0; i + 1 < words.size(); i += 2) {
        const std::string &name = words[i], &value = words[i + 1];
        if (name == "--package") {
            Files::setFolders({.package = value});
        } else if (name == "--screen") {
            device.screenWidth = toInt(value.substr(0, value.find('x')));
            device.screenHeight = toInt(value.substr(value.find('x') + 1));
        } else if (name == "--density") {
            device.density = toNumber(value);
        } else if (name == "--system") {
            device.version = value;
        } else {
            return false;
        }
    }
    return words.size() % 2 == 0 && device.screenWidth > 0 && device.screenHeight > 0 && device.density > 0;
}

} // namespace

int main(int count, char** words) {
    if (!read({words + 1, words + count})) {
        std::fputs(HELP, stderr);
        return 2;
    }
    if (!Window::possible()) {
        std::fputs("There is no screen here.\n", stderr);
        return 1;
    }
    const Ref<Stage> stage = make<Stage>(Device::instance().screenWidth, Device::instance().screenHeight);
    ClientMain::start(*stage); // which gives the stage the size of the game's window
    const Window window(*stage, "Three Kingdoms");
    Loop::run();
}
