#pragma once
#include "runtime/base/Callback.h"

// The one wait of the loop: all transfers and links, and whatever else can be waited for.
namespace Network {

// Waits until something of the network or a watched descriptor is ready, for at most so long, and serves it.
void wait(double mostMilliseconds);
// Whether a transfer or a connection attempt is under way.
bool busy();
// A further descriptor that ends the wait when it can be read, such as the window system's, or with `untilWritable`
// also when it takes bytes. Whoever gives a callback is then called, after the transfers. A second call for the same
// descriptor replaces the first.
void watch(int descriptor, const Callback<void()>& ready = {}, bool untilWritable = false);
void unwatch(int descriptor);

} // namespace Network
