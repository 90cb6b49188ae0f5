#pragma once
#include "demo/walk/Walker.h"

#include <functional>
#include <string>
#include <vector>

// A walk leads the whole client through a feature, as a player would, against the stand-in server and without a window.
// The clock is held, so nothing takes longer than the client needs for it. A walk is a file in this folder:
//
//   // A player who has never been here starts without an account.
//   const Walk newPlayer("new-player", [](Walker& player) {
//       player.start();
//       player.tap("text_start");
//       player.see("selectchar_create");
//       player.fill(1, "Zhao Yun");
//       player.picture("name");
//       player.tap("text_start_up");
//       player.seeCity();
//   });
//
// It begins with an empty device and a server that knows nobody. A further part begins on the next day, on the same
// device and with the same server: Walk("account", first, second).
struct Walk {
    using Part = std::function<void(Walker& player)>;

    template <class... Parts>
    Walk(const std::string& name, const Parts&... parts) : Walk(name, std::vector<Part>{parts...}) {}
    Walk(std::string name, std::vector<Part> parts);

    std::string name;
    std::vector<Part> parts;
    bool isLong = false;

    static std::vector<Walk>& all();
};

// A walk through many features. It begins before the others, so that no core waits for it in the end.
struct LongWalk : Walk {
    template <class... Parts> LongWalk(const std::string& name, Parts... parts) : Walk(name, parts...) {
        all().back().isLong = true;
    }
};
