#include "runtime/app/Loop.h"

#include "runtime/base/Log.h"

#include <stdexcept>

namespace {

bool quitting = false;
Callback<void(const std::exception &)> errorHandler;

void report(const std::exception &error) {
    if (!errorHandler)
        return Log::error(error.what());
    try {
        errorHandler(error);
    } catch (const std::exception &second) {
        Log::error(std::string(error.what()) + "; the error handler failed too: " + second.what());
    }
}

} // namespace

void Loop::quit() {
    quitting = true;
}

void Loop::setErrorHandler(Callback<void(const std::exception &)> handler) {
    errorHandler = std::move(handler);
}

void Loop::guard(const Callback<void()> &function) {
    try {
        function();
    } catch (const std::exception &error) {
        report(error);
    } catch (...) {
        report(std::runtime_error("an error of no known kind"));
    }
}
