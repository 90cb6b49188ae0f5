#pragma once
#include <array>
#include <string>
#include <vector>

struct ItemInstanceRecord;

// The gems in a piece of equipment, as the sets count them. Each piece has up to four sockets: two of the sky and two
// of the land.
struct GemInlayData {
    std::vector<int> skyColors, landColors; // their grades of quality

    static GemInlayData of(const ItemInstanceRecord* item); // nothing has no gems

    std::string content() const;  // a word for each gem, in its colour
    bool isOpen(int color) const; // it has gems of the sky and of the land that are at least so good

    // What is in the sockets, first those of the sky: the template of a gem, or one of these.
    static constexpr int NO_SOCKET = -1, LOCKED = 0, EMPTY = 1;
    using Sockets = std::array<int, 4>;
    static Sockets getInlayIds(const ItemInstanceRecord* item);
    static bool isTmplID(int content) { return content > 2; } // 2 is no gem either
};
