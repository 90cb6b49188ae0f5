/*
 * Logs through the phone's extension or, without one, to standard error, where the extension's
 * status codes go too.
 */
#include "plexa/ane/DeviceContext.h"

#include <cstdio>

namespace {

void trace(const std::string& line) {
    std::fprintf(stderr, "%s\n", line.c_str());
}

} // namespace

void DeviceContext::debugLog(const std::string& log) {
    if (NativeExtension* extension = initExtension())
        extension->call("debugLog", {log});
    else
        trace(log);
}

std::string DeviceContext::getNetworkStatus() {
    NativeExtension* extension = initExtension();
    const Value status = extension ? extension->call("getNetworkStatus") : Value();
    // An answer that is not text counts as unknown, like a missing extension.
    return status.isText() ? status.toText() : "";
}

void DeviceContext::onStatus(const NativeExtension::Status& status) {
    trace(status.code);
}
