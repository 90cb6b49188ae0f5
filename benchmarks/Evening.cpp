#include "benchmarks/Figures.h"

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <map>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

using Noted = std::map<std::string, double>;

// What a walk notes; nothing when it fails, which it says itself. The client plays it in a process of its own.
Noted play(const std::string& walk) {
    const fs::path pictures = fs::temp_directory_path() / ("evening." + std::to_string(::getpid()));
    const fs::path program = fs::read_symlink("/proc/self/exe").parent_path() / "walks";
    Noted noted;
    if (std::system((program.string() + " --pictures " + pictures.string() + " " + walk + " >/dev/null").c_str()) ==
        0) {
        std::ifstream figures(pictures / walk / "figures");
        std::string word;
        for (double value = 0; figures >> word >> value;)
            noted[word] = value;
    }
    fs::remove_all(pictures);
    return noted;
}

double figureOf(const std::string& walk, const std::string& name) {
    static std::map<std::string, Noted> played;
    if (!played.contains(walk))
        played[walk] = play(walk);
    const Noted& noted = played[walk];
    return noted.contains(name) ? noted.at(name) : 1e9;
}

// What a second round through the whole game leaves behind.
const Figure memory("evening-memory", "MB", atMost(5), [] { return figureOf("evening", "memory"); });
// How long the third-slowest frame of that round has kept a core busy, as long as it would be on a machine that has
// nothing else to do.
const Figure frame("evening-frame", "ms", atMost(20), [] { return figureOf("evening", "frame"); });
// How many frames of both rounds came too late for a screen that shows sixty a second.
const Figure lateFrames("evening-late-frames", "", atMost(8), [] { return figureOf("evening", "late-frames"); });
// The most that the client and the server beside it held meanwhile.
const Figure mostMemory("evening-most-memory", "MB", atMost(130), [] { return figureOf("evening", "most-memory"); });
// From the call to the first frame, when it is not the first time: the slowest of all windows and scenes.
const Figure window("slowest-window", "ms", atMost(16), [] { return figureOf("every-window", "window"); });

} // namespace
