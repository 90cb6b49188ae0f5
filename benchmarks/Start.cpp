#include "benchmarks/Figures.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <vector>

namespace {

// The shortest of several starts of the client, each in a process of its own: whatever else the machine does only makes
// them longer. The program says "NAME MILLISECONDS" for each step.
double shortestOfStarts(const std::string& step) {
    const std::string program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "timing";
    std::vector<double> values;
    while (values.size() < 5) {
        FILE* said = ::popen(program.c_str(), "r");
        char name[16];
        double value = 0;
        while (std::fscanf(said, "%15s %lf", name, &value) == 2)
            if (name == step)
                values.push_back(value);
        if (::pclose(said) != 0)
            return 1e9; // it says itself what went wrong
    }
    return *std::min_element(values.begin(), values.end());
}

const Figure start("start-to-login", "ms", atMost(600), [] { return shortestOfStarts("start"); });
const Figure token("token-to-start", "ms", atMost(300), [] { return shortestOfStarts("token"); });

} // namespace
