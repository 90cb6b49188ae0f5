/*
 * Runs the chosen walks in processes of their own and counts the failures. `main` forks one child
 * for each walk, with at most `together` of them at a time; that child forks again for each part
 * and waits for it before the next. So the parts of a walk share the device folder on disk, but no
 * memory. Results come back only as exit codes: a failed part ends its walk, and a failed walk
 * makes the program return 1.
 */
#include "demo/walk/LateAnswers.h"
#include "demo/walk/Walk.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/time/Clock.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

constexpr const char* HELP = R"(walks [OPTION...] [NAME...]
  Leads the client through its features without a window, and takes pictures of them. A NAME stands for the walk that
  is called so, else for all that have it in their name.
  --screen 960x640     the phone's screen
  --pictures FOLDER    where they go (out/pictures)
  --together NUMBER    how many walks run at a time
  --late yes           tries each request also with an answer that comes late, see LateAnswers.h
  --without NAME       leaves out those that have this in their name
The walks:
)";

struct Options {
    std::vector<Walk> walks;
    std::string pictures = "out/pictures";
    Phone phone;
    bool isLate = false;
    std::vector<std::string> without;
    // hardware_concurrency may answer 0 when the number is not known, hence the lower limit.
    int together = std::max(1, int(std::thread::hardware_concurrency()));
};

// Nothing when the words make no sense.
std::optional<Options> read(const std::vector<std::string>& words) {
    Options options;
    size_t i = 0;
    // Options come in pairs before the names. A last word that begins with "--" but has no value
    // after it ends this loop, and is then looked up as a walk's name.
    for (; i + 1 < words.size() && words[i].starts_with("--"); i += 2) {
        const std::string &name = words[i], &value = words[i + 1];
        if (name == "--screen")
            options.phone = {toInt(value.substr(0, value.find('x'))), toInt(value.substr(value.find('x') + 1))};
        else if (name == "--pictures")
            options.pictures = value;
        else if (name == "--late")
            options.isLate = value == "yes";
        else if (name == "--without")
            options.without.push_back(value);
        else if (name == "--together")
            options.together = toInt(value);
        else
            return {};
    }
    for (; i < words.size(); ++i) {
        // Appends the walks that fit and tells whether there were any. A walk that fits two of the
        // words is in the list twice, and runs twice.
        const auto add = [&](const auto& isMeant) {
            std::ranges::copy_if(Walk::all(), std::back_inserter(options.walks), isMeant);
            return std::ranges::any_of(Walk::all(), isMeant);
        };
        // The exact name goes first, so a walk whose name is part of another's can still be run
        // alone. A word that fits nothing makes the whole command line invalid.
        if (!add([&](const Walk& walk) { return walk.name == words[i]; }) &&
            !add([&](const Walk& walk) { return hasPart(walk.name, words[i]); }))
            return {};
    }
    if (options.walks.empty())
        options.walks = Walk::all();
    // This comes after the names and the default, so it also takes out walks that were named. The
    // list may end up empty; then nothing runs and the program returns 0.
    for (const std::string& part : options.without)
        std::erase_if(options.walks, [&](const Walk& walk) { return hasPart(walk.name, part); });
    // Long walks start first, so that they run beside the short ones instead of holding up the
    // end. Within both groups the order stays.
    std::ranges::stable_partition(options.walks, &Walk::isLong);
    if (options.phone.width <= 0 || options.phone.height <= 0 || options.together <= 0)
        return {};
    return options;
}

// One start of the client, in a process of its own, since a client starts once in its life.
int runPart(const Walk& walk, size_t part, const Walker::Place& place, bool isLate) {
    constexpr int64_t DAY = 86'400'000;
    // Time and random numbers depend only on the part, so each run meets the same ones: part 2
    // begins two days after part 0, with seed 3. Both are set before the Walker is made, which may
    // already use them.
    Clock::hold(1'700'000'000'000 + int64_t(part) * DAY);
    seedRandom(uint32_t(part + 1));
    const Ref<Walker> player = make<Walker>(walk.name, place);
    const Ref<LateAnswers> late = isLate ? make<LateAnswers>(*player) : nullptr;
    try {
        walk.parts[part](*player);
        // LateAnswers gathers its faults instead of throwing them, so they are thrown here to be
        // reported like any other failure.
        if (late && !late->faults.empty())
            throw std::runtime_error("late answers\n    " + join(late->faults, "\n    "));
        player->finish();
        return 0;
    } catch (const std::exception& error) {
        player->reportFailure(error.what());
        return 1;
    }
}

// All parts of a walk, one after the other.
bool run(const Walk& walk, const Options& options) {
    // This runs in the walk's own process, so the process number keeps walks that run side by side
    // apart. The folder outlives the single parts, since a later part goes on with what an earlier
    // one left there.
    const fs::path device = fs::temp_directory_path() / ("walk." + std::to_string(::getpid()) + "." + walk.name);
    fs::remove_all(fs::path(options.pictures) / walk.name);
    bool good = true;
    for (size_t part = 0; part < walk.parts.size() && good; ++part) {
        const pid_t child = ::fork();
        // The child has to end here; if it returned, it would go on with the loop as a second
        // parent.
        if (child == 0)
            std::exit(runPart(walk, part, {device, fs::absolute(options.pictures), options.phone},
                              options.isLate && !walk.isLong));
        int status = 0;
        ::waitpid(child, &status, 0);
        // A part that was ended by a signal has no exit code, and counts as failed too.
        good = WIFEXITED(status) && WEXITSTATUS(status) == 0;
        if (WIFSIGNALED(status))
            std::fprintf(stderr, "%s: ended by signal %d\n", walk.name.c_str(), WTERMSIG(status));
    }
    fs::remove_all(device);
    // The keyring lies beside the device folder, not in it, so removing the folder does not reach
    // it.
    fs::remove(device.string() + ".keyring");
    return good;
}

} // namespace

int main(int count, char** words) {
    const std::optional<Options> options = read({words + 1, words + count});
    if (!options) {
        std::fputs(HELP, stderr);
        for (const Walk& walk : Walk::all())
            std::fprintf(stderr, "  %s\n", walk.name.c_str());
        return 2;
    }
    int running = 0, failed = 0;
    // Takes whichever walk ends first, not the one that was started first.
    const auto awaitOne = [&] {
        int status = 0;
        ::wait(&status);
        --running;
        failed += !WIFEXITED(status) || WEXITSTATUS(status) != 0;
    };
    for (const Walk& walk : options->walks) {
        // With `together` at 4, the fifth walk starts only when one of the first four has ended.
        if (running == options->together)
            awaitOne();
        // `_exit` skips the exit handlers and output buffers that the child has copied from its
        // parent.
        if (::fork() == 0)
            ::_exit(run(walk, *options) ? 0 : 1);
        ++running;
    }
    while (running > 0)
        awaitOne();
    std::printf("%d passed, %d failed\n", int(options->walks.size()) - failed, failed);
    return failed == 0 ? 0 : 1;
}
