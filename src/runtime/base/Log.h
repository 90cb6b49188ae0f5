#pragma once
#include "runtime/base/Callback.h"

#include <string>
#include <string_view>

// Where the runtime says what went wrong. Until somebody takes the lines over, they go to standard error.
// Passwords, tokens and keys never get here: whoever writes a line drops them first.
namespace Log {

void error(std::string_view line);

// The game's own log takes the lines from here on.
void setSink(Callback<void(const std::string&)> sink);

} // namespace Log
