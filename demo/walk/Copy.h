#pragma once
#include <atomic>
#include <functional>
#include <nlohmann/json.hpp>
#include <string>

// Plays something in a copy of this process, client and server together, and gives what that answers. Nothing of it has
// ever happened here, so a hundred taps can be tried from one and the same moment:
//
//   const nlohmann::json left = inCopy([&] { player.tap("Buy"); player.pass(1); return coins(); });
//
// What goes wrong there is thrown here. Copies run one at a time, and may make copies themselves.
nlohmann::json inCopy(const std::function<nlohmann::json()>& play);

// What has been tried already, by whichever copy and in whichever walk. It has to be made before the walks begin, so
// let it be a global one.
class Tried {
public:
    Tried();
    bool isNew(const std::string& what); // and it is not, from then on

private:
    static constexpr size_t SIZE = 1 << 21;
    std::atomic<uint8_t>* const bits_; // shared by all processes
};
