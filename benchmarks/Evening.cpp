#include "benchmarks/Figures.h"

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

// What a walk has noted; the client plays it in a process of its own.
double figureOf(const std::string& walk, const std::string& name) {
    const fs::path pictures = fs::temp_directory_path() / ("evening." + std::to_string(::getpid()));
    const fs::path program = fs::read_symlink("/proc/self/exe").parent_path() / "walks";
    double noted = 1e9; // when it has failed, which it says itself
    if (std::system((program.string() + " --pictures " + pictures.string() + " " + walk + " >/dev/null").c_str()) ==
        0) {
        std::ifstream figures(pictures / walk / "figures");
        std::string word;
        for (double value = 0; figures >> word >> value;)
            if (word == name)
                noted = value;
    }
    fs::remove_all(pictures);
    return noted;
}

// What a second round through the whole game leaves behind.
const Figure memory("evening-memory", "MB", atMost(5), [] { return figureOf("evening", "memory"); });
// The longest that any frame of that round has kept a core busy.
const Figure frame("evening-frame", "ms", atMost(33), [] { return figureOf("evening", "frame"); });
// From the call to the first frame, when it is not the first time: the slowest of all windows and scenes.
const Figure window("slowest-window", "ms", atMost(16), [] { return figureOf("every-window", "window"); });

} // namespace
