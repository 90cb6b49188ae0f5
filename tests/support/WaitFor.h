#pragma once
#include <functional>

// Lets the network and the timers run until the condition holds; false after a minute of real time. The clock may be
// held meanwhile.
bool waitFor(const std::function<bool()>& condition);
