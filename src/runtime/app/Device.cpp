#include "runtime/app/Device.h"

#include "runtime/app/Loop.h"
#include "runtime/base/Log.h"
#include "runtime/base/Text.h"

#include <SDL.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

std::string copied; // while there is no window whose system could keep it

bool isWebAddress(const std::string& url) {
    const std::string lower = lowerCase(url);
    return (lower.starts_with("http://") || lower.starts_with("https://")) &&
           std::none_of(url.begin(), url.end(), [](unsigned char c) { return c <= ' ' || c == 0x7F; });
}

// Hands the address to the system's opener as it is: no shell reads it.
void openInBrowser(std::string url) {
    static std::vector<pid_t> openers; // one may live as long as its browser; the others are seen off here
    std::erase_if(openers, [](pid_t opener) { return waitpid(opener, nullptr, WNOHANG) != 0; });

    char program[] = "xdg-open";
    char* arguments[] = {program, url.data(), nullptr};
    pid_t opener = 0;
    if (const int error = posix_spawnp(&opener, program, nullptr, nullptr, arguments, environ))
        return Log::error("The browser could not be opened: " + std::string(strerror(error)));
    openers.push_back(opener);
}

bool hasWindowSystem() {
    return SDL_WasInit(SDL_INIT_VIDEO) != 0;
}

} // namespace

Device& Device::instance() {
    static auto& device = *new Device;
    return device;
}

void Device::openUrl(const std::string& url) {
    if (!isWebAddress(url))
        return Log::error("Only web addresses are opened in the browser.");
    urlOpener ? urlOpener(url) : openInBrowser(url);
}

void Device::copyText(const std::string& text) {
    copied = text;
    if (hasWindowSystem())
        SDL_SetClipboardText(text.c_str());
}

std::string Device::pastedText() const {
    if (!hasWindowSystem())
        return copied;
    const std::unique_ptr<char, void (*)(void*)> text(SDL_GetClipboardText(), SDL_free);
    return text ? validText(text.get()) : std::string();
}

void Device::exit() {
    Loop::report(exiting);
    Loop::quit();
}
