#pragma once
#include <string>

class Picture;

// Every picture that is made passes here once. It keeps no figures: whoever looks for what fills the memory counts
// here.
struct MemoryStats {
    static constexpr int SKIN = 1, LOADED = 2, FRAME = 3; // from a skin pack, a file of its own, an animation

    static void sumSize(int /*kind*/, const std::string& /*name*/, const Picture& /*picture*/) {}
};
