#pragma once
#include "runtime/base/Bytes.h"

class Picture;

// A film of some seconds in which the camera travels over a picture: from near its left edge away, until all of it can
// be seen.
Bytes filmOf(Picture& picture);
