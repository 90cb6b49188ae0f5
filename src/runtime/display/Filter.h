#pragma once
#include <array>
#include <cstdint>
#include <variant>
#include <vector>

// How an object's finished look is changed before it is shown. An object has a list of filters that is always replaced
// whole.

// Each channel becomes the sum of the four old channels (0 to 255) times its row, plus the row's fifth entry. Rows and
// entries stand in the order red, green, blue, alpha.
struct ColorMatrixFilter {
    std::array<double, 20> matrix{1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0};
    bool operator==(const ColorMatrixFilter&) const = default;
};

struct GlowFilter {
    uint32_t color = 0xFF0000;
    double alpha = 1;
    double blurX = 6;
    double blurY = 6;
    double strength = 2; // 10 makes a blur of 2 a hard outline
    int quality = 1;
    bool inner = false;
    bool knockout = false; // only the glow, without the object
    bool operator==(const GlowFilter&) const = default;
};

struct BlurFilter {
    double blurX = 4;
    double blurY = 4;
    int quality = 1;
    bool operator==(const BlurFilter&) const = default;
};

// An inner bevel.
struct BevelFilter {
    double distance = 4;
    double angle = 45; // degrees
    uint32_t highlightColor = 0xFFFFFF;
    double highlightAlpha = 1;
    uint32_t shadowColor = 0x000000;
    double shadowAlpha = 1;
    double blurX = 4;
    double blurY = 4;
    double strength = 1;
    int quality = 1;
    bool operator==(const BevelFilter&) const = default;
};

using Filter = std::variant<ColorMatrixFilter, GlowFilter, BlurFilter, BevelFilter>;
using Filters = std::vector<Filter>;

// Multiplies every channel and then adds to it (-255 to 255).
struct ColorTransform {
    double red = 1, green = 1, blue = 1, alpha = 1;
    double redOffset = 0, greenOffset = 0, blueOffset = 0, alphaOffset = 0;
    bool operator==(const ColorTransform&) const = default;
};

enum class Blend {
    NORMAL, // each child is blended by itself, with the alpha of all its ancestors
    LAYER,  // the object and its children are composed first, then blended as one picture
    SCREEN, // lightens what lies below
};
