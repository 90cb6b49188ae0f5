#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <vector>

struct Rgb {
    float red = 0;
    float green = 0;
    float blue = 0;

    Rgb() = default;
    Rgb(float r, float g, float b) : red(r), green(g), blue(b) {}
    Rgb(uint32_t colour) // 0xRRGGBB
        : red(float(colour >> 16 & 0xFF) / 255), green(float(colour >> 8 & 0xFF) / 255),
          blue(float(colour & 0xFF) / 255) {}

    Rgb operator*(float by) const { return {red * by, green * by, blue * by}; }
    Rgb operator+(Rgb other) const { return {red + other.red, green + other.green, blue + other.blue}; }
    Rgb towards(Rgb other, float way) const { return *this * (1 - way) + other * way; }
};

// What a shape is made of: its colours in shadow and light, how its edges are rounded, and its grain. The light comes
// from above and a little from the left.
struct Paint {
    enum Texture { NONE, GRAIN, BRUSHED, JADE, WOOD, PAPER, SILK, LACQUER, STONE, STRANDS };

    std::array<Rgb, 5> tones{}; // from the deepest shadow to the brightest glint
    float tone = 0.5f;          // which of them (0 to 1) lies on a flat place
    float light = 0.35f;        // how much edges that face the light, or turn from it, differ
    float relief = 3;           // how many px the rounding reaches in from the edge
    float slope = 0.15f;        // how much the top is lighter than the bottom
    Texture texture = NONE;
    float grain = 0.05f; // how much the texture shows

    // A paint by its name ("gold", "jade", "lacquer" ...: see Paint.cpp), or a plain one in the colour "#rrggbb".
    // Throws DataError for anything else.
    static Paint named(const std::string& name);
    static std::vector<std::string> names();
    static bool isKnown(const std::string& name);
    static Paint of(Rgb colour);

    Paint flat() const; // without rounding and slope: for what is painted on
    Paint with(float newRelief, float newTone) const;

    Rgb at(float lightness) const; // 0 to 1
    float texel(float x, float y) const;
};
