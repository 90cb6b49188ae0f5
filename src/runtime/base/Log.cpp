/*
 * Hands each error line to the sink, or to standard error while no sink can be reached.
 */
#include "runtime/base/Log.h"

#include <cstdio>

namespace {
Callback<void(const std::string&)> sink;
}

void Log::error(std::string_view line) {
    // False again once the sink's owner is gone.
    if (sink)
        sink(std::string(line));
    else
        std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
}

void Log::setSink(Callback<void(const std::string&)> taker) {
    sink = std::move(taker);
}
