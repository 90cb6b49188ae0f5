#include "benchmarks/Figures.h"

#include "runtime/app/MemoryUse.h"
#include "runtime/base/Numbers.h"

#include <cmath>
#include <cstdio>
#include <ctime>

namespace {

std::vector<const Figure*>& figures() {
    static std::vector<const Figure*> all;
    return all;
}

double busyMilliseconds() {
    timespec time;
    clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

// One run of the work, as the mean of so many.
double sample(const Work& work, int runs) {
    const double begin = busyMilliseconds();
    for (int i = 0; i < runs; ++i)
        work();
    return (busyMilliseconds() - begin) / runs;
}

// As many runs as a sample needs for the clock to be exact: half a millisecond of work, or one run.
int runsOfSample(const Work& work) {
    work();
    for (int runs = 1;; runs *= 4)
        if (sample(work, runs) * runs >= 0.5)
            return runs;
}

double median(std::vector<double> values) {
    std::sort(values.begin(), values.end());
    return values[values.size() / 2];
}

// Takes samples for about half a second, at least five.
double medianOf(const std::function<double()>& sample) {
    std::vector<double> values;
    const double begin = busyMilliseconds();
    while (values.size() < 5 || (busyMilliseconds() - begin < 500 && values.size() < 1000))
        values.push_back(sample());
    return median(std::move(values));
}

// Three digits that matter, without an exponent.
std::string shortNumber(double value) {
    char text[32];
    std::snprintf(text, sizeof text, "%.2e", value);
    return numberText(std::abs(value) < 1000 ? toNumber(text) : std::round(value));
}

} // namespace

Figure::Figure(std::string name, std::string unit, Limit limit, std::function<double()> measure)
    : name(std::move(name)), unit(std::move(unit)), limit(limit), measure(std::move(measure)) {
    figures().push_back(this);
}

double milliseconds(const Work& work) {
    const int runs = runsOfSample(work);
    return medianOf([&] { return sample(work, runs); });
}

double ratio(const Work& work, const Work& reference) {
    const int runs = runsOfSample(work);
    const int referenceRuns = runsOfSample(reference);
    return medianOf([&] { return sample(work, runs) / sample(reference, referenceRuns); });
}

int64_t heapBytes() {
    return MemoryUse::now().used;
}

// `benchmarks [NAME...]` prints "name value unit limit ok", or "over" where a limit is not kept, and then fails.
int main(int count, char** arguments) {
    const std::vector<std::string> wanted(arguments + 1, arguments + count);
    std::vector<const Figure*> chosen = figures();
    std::sort(chosen.begin(), chosen.end(), [](auto* a, auto* b) { return a->name < b->name; });
    if (!wanted.empty())
        std::erase_if(chosen, [&](const Figure* figure) {
            return std::find(wanted.begin(), wanted.end(), figure->name) == wanted.end();
        });
    if (chosen.size() < wanted.size()) {
        std::fprintf(stderr, "no figure has such a name\n");
        return 2;
    }

    bool allKept = true;
    for (const Figure* figure : chosen) {
        const double value = figure->measure();
        const bool kept = figure->limit.keeps(value);
        std::printf("%s %s%s%s %s %s\n", figure->name.c_str(), shortNumber(value).c_str(),
                    figure->unit.empty() ? "" : " ", figure->unit.c_str(), numberText(figure->limit.value).c_str(),
                    kept ? "ok" : "over");
        std::fflush(stdout);
        allKept = allKept && kept;
    }
    return allKept ? 0 : 1;
}
