#pragma once
#include "runtime/base/Value.h"

#include <string>

class Stage;

// The one log of the client: the last 200 lines, kept in memory and shown on the stage while debug mode is on
// (Shift + Up). Passwords, tokens, keys and addresses that carry them are never given to it.
class DebugLogConsole {
public:
    // Gives the log its stage. From then on it takes the runtime's lines too.
    static void init(Stage* parent, bool debug = false);

    // A line made of all values. `info` keeps it only in debug mode; `ios` is for what concerns the device.
    template <class... Values> static void info(const Values&... values) {
        if (debugMode())
            append("INFO ", {Value(values)...});
    }
    template <class... Values> static void error(const Values&... values) { append("ERROR ", {Value(values)...}); }
    template <class... Values> static void ios(const Values&... values) { append("IOS ", {Value(values)...}); }

    static bool debugMode();
    static void setDebugMode(bool on); // on once more brings it to the top
    static std::string getLog();

private:
    static void append(const char* tag, const Value::List& values);
};
