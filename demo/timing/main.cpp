#include "demo/walk/Walker.h"
#include "game/config/OpcodeTable.h"
#include "runtime/app/Window.h"

#include <cstdio>
#include <ctime>
#include <filesystem>
#include <unistd.h>

// Starts the client as a phone does, with a window that nobody sees and a speaker that nobody hears, and says in
// milliseconds
//   start   how long that kept a core busy, from the start of the process until the start screen takes taps
//   token   how long it took from the server's token until the request that begins the game

namespace {

// With what the system does for this process, and without what others do meanwhile.
double busyMilliseconds() {
    timespec time{};
    ::clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

// When it was said.
double waitForMessage(Walker& player, int opcode) {
    double at = -1;
    player.wait("message " + std::to_string(opcode) + " comes", [&] {
        for (const DemoServer::Said& said : player.server.talk)
            if (said.opcode == opcode)
                at = said.at;
        return at >= 0;
    });
    return at;
}

void measure(Walker& player) {
    player.start();
    const Window window(*Stage::main(), "");
    player.see("text_start");
    std::printf("start %.1f\n", busyMilliseconds());

    player.tap("text_start");
    player.see("selectchar_create");
    player.fill(1, "Zhao Yun");
    player.tap("text_start_up");
    const double token = waitForMessage(player, OpcodeTable::GC_LOGIN_TOKEN);
    std::printf("token %.1f\n", waitForMessage(player, OpcodeTable::CG_START_GAME) - token);
}

} // namespace

int main() {
    ::setenv("SDL_VIDEODRIVER", "dummy", 1);
    ::setenv("SDL_AUDIODRIVER", "dummy", 1);
    const std::filesystem::path device =
        std::filesystem::temp_directory_path() / ("timing." + std::to_string(::getpid()));
    int status = 0;
    {
        const Ref<Walker> player = make<Walker>("timing", Walker::Place{device, device, {}});
        try {
            measure(*player);
        } catch (const std::exception& error) {
            player->reportFailure(error.what());
            status = 1;
        }
    }
    std::filesystem::remove_all(device);
    return status;
}
