#pragma once
#include "runtime/base/Value.h"

#include <string>

class Sprite;

// The one log of the client: the last 200 lines, shown on the stage while debug mode is on (Shift + Up). Passwords,
// tokens, keys and addresses that carry them are never given to it.
class DebugLogConsole {
public:
    static void init(Sprite *parent, bool debug = false);

    template <class... Values> static void info(const Values &...values) {
        if (debugMode())
            append("INFO ", {Value(values)...});
    }
    template <class... Values> static void error(const Values &...values) { append("ERROR ", {Value(values)...}); }
    template <class... Values> static void ios(const Values &...values) { append("IOS ", {Value(values)...}); }

    static bool debugMode();
    static void setDebugMode(bool on);
    static std::string getLog();

private:
    static void append(const char *tag, const Value::List &values);
};
