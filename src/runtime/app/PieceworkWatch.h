#pragma once
#include "runtime/base/Callback.h"

// Called when a piece of `Piecework::doFor` begins and when it has ended, for whoever measures how late a frame may be.
inline Callback<void(bool begins)> pieceworkWatch;
