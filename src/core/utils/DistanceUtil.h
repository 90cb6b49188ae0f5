#pragma once
#include "runtime/base/Numbers.h"

#include <cmath>

// Distances on a map, in whole units: divided by a speed they give the duration of a way.
class DistanceUtil {
public:
    // The square of the distance, of which 32 bits are kept.
    static int32_t dist(int32_t x1, int32_t y1, int32_t x2, int32_t y2) {
        const uint32_t width = uint32_t(x2) - uint32_t(x1);
        const uint32_t height = uint32_t(y2) - uint32_t(y1);
        return static_cast<int32_t>(width * width + height * height);
    }
    static int32_t dist2(int32_t x1, int32_t y1, int32_t x2, int32_t y2) {
        return toInt(std::sqrt(dist(x1, y1, x2, y2)));
    }
};
