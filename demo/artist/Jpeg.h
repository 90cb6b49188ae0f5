#pragma once
#include "runtime/base/Bytes.h"

class Picture;

Bytes jpegOf(const Picture& picture, int quality); // on black where it lets something through
