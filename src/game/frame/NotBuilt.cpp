#include "game/frame/NotBuilt.h"

#include "core/log/DebugLogConsole.h"

#include <set>

void notBuilt(const std::string &operation) {
    static std::set<std::string> known;
    if (known.insert(operation).second)
        DebugLogConsole::error("not built yet: " + operation);
}
