#pragma once
#include <cstdint>
#include <string>

enum class TextAlign { LEFT, CENTER, RIGHT };

// How a text looks. Sizes are in stage units.
struct TextFormat {
    std::string font = "tahoma"; // a name that the runtime maps to an installed font with Chinese glyphs
    int size = 12;
    uint32_t color = 0x000000;
    bool bold = false;
    bool underline = false;
    double leading = 0; // added between lines
    double letterSpacing = 0;
    TextAlign align = TextAlign::LEFT;

    bool operator==(const TextFormat&) const = default;
};
