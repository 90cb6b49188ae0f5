#pragma once
#include <algorithm>
#include <cmath>
#include <cstdint>

// Smooth random numbers over the plane, the same on every machine. `seed` gives another pattern.
namespace Noise {

inline float dot(int x, int y, uint32_t seed) { // 0 to 1
    uint32_t h = uint32_t(x) * 374761393u + uint32_t(y) * 668265263u + seed * 2246822519u;
    h = (h ^ h >> 13) * 1274126177u;
    return float((h ^ h >> 16) & 0xFFFFFF) / float(0xFFFFFF);
}

inline float smooth(float x, float y, uint32_t seed) { // 0 to 1
    const float left = std::floor(x), top = std::floor(y);
    const int column = int(left), row = int(top);
    float u = x - left, v = y - top;
    u = u * u * (3 - 2 * u);
    v = v * v * (3 - 2 * v);
    const float upper = dot(column, row, seed) * (1 - u) + dot(column + 1, row, seed) * u;
    const float lower = dot(column, row + 1, seed) * (1 - u) + dot(column + 1, row + 1, seed) * u;
    return upper * (1 - v) + lower * v;
}

// Several layers, each twice as fine and half as strong as the one before: clouds, stains, ridges. -1 to 1, mostly near
// 0.
inline float cloud(float x, float y, uint32_t seed, int layers = 4) {
    float sum = 0, strength = 1, all = 0;
    for (int i = 0; i < layers; ++i) {
        sum += strength * (smooth(x, y, seed + uint32_t(i)) * 2 - 1);
        all += strength;
        strength /= 2;
        x = x * 2 + 17.3f;
        y = y * 2 + 5.7f;
    }
    return sum / all * 1.4f;
}

} // namespace Noise

// From 0 to 1 while the value goes from one number to the other, gently at both ends.
inline float smoothStep(float from, float to, float value) {
    const float way = std::clamp((value - from) / (to - from), 0.0f, 1.0f);
    return way * way * (3 - 2 * way);
}
