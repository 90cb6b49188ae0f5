#pragma once
#include <cstdint>
#include <functional>
#include <string>

// The figures that `./bench` prints, each with the limit that it must keep. To add one, write into a .cpp file of this
// folder:
//
//   static const Figure stillFrame("still-frame", "ms", atMost(0.05), [] {
//       Battle battle;                                          // made once, not measured
//       return milliseconds([&] { battle.stage.paintFrame(); });
//   });
//
// A limit in milliseconds holds on the machine that it was set on. Where there is something to compare with, make the
// figure a ratio: both sides are then measured in the same run, and it holds everywhere.

struct Limit {
    double value;
    bool least; // whether more is better
    bool keeps(double figure) const { return least ? figure >= value : figure <= value; }
};
inline Limit atMost(double value) {
    return {value, false};
}
inline Limit atLeast(double value) {
    return {value, true};
}

struct Figure {
    Figure(std::string name, std::string unit, Limit limit, std::function<double()> measure);

    std::string name;
    std::string unit; // "" for a plain number, as a ratio is one
    Limit limit;
    std::function<double()> measure;
};

using Work = std::function<void()>;

// How long one run of the work keeps a core busy: the median of many runs, after one that does not count. Time spent
// waiting is left out, and so is what other programs do.
double milliseconds(const Work& work);

// How many times as long the work takes as the reference. They take turns, so that both meet the same machine.
double ratio(const Work& work, const Work& reference);

// The bytes that the program has on its heap right now. Take the difference over some work, after one run of it that
// fills the caches.
int64_t heapBytes();
