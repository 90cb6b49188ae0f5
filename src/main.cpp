#include "game/boot/ClientMain.h"
#include "runtime/app/Device.h"
#include "runtime/app/Loop.h"
#include "runtime/app/Window.h"
#include "runtime/display/Stage.h"
#include "runtime/files/Files.h"

#include <cstdio>

int main() {
    if (!Window::possible()) {
        std::fputs("There is no screen here.\n", stderr);
        return 1;
    }
    const Device &device = Device::instance();
    const Ref<Stage> stage = make<Stage>(device.screenWidth, device.screenHeight);
    const Window window(*stage, "Client");
    ClientMain::start(*stage);
    Loop::run();
}
