/*
 * Keeps a constant table of named materials and does the sums that turn a paint into colours. A
 * name or a "#rrggbb" comes back from named() or of() as a Paint by value, which flat() and with()
 * copy again with some fields changed. at() then gives the colour for a lightness and texel() the
 * texture's value at a place. No call leaves anything behind, so they can come in any order.
 */
#include "demo/artist/Paint.h"

#include "demo/artist/Noise.h"
#include "runtime/base/Bytes.h"

#include <algorithm>
#include <cmath>
#include <map>

namespace {

using enum Paint::Texture;

// Colours from shadow to glint, flat tone, light, relief, slope, texture, grain.
const std::map<std::string, Paint> PAINTS{
    // metals: a steep way from dark to light makes them shine
    {"gold", {{0x3B2208, 0x8A5B1E, 0xD3A449, 0xF4DC93, 0xFFFBE4}, 0.52f, 0.62f, 2.4f, 0.16f, BRUSHED, 0.05f}},
    {"oldgold", {{0x251507, 0x5E3E19, 0x9C7636, 0xD0AE68, 0xF6E6B8}, 0.48f, 0.52f, 2.2f, 0.14f, BRUSHED, 0.06f}},
    {"bronze", {{0x1E130B, 0x4A3019, 0x7E5830, 0xB68A52, 0xEBCB92}, 0.46f, 0.5f, 3, 0.18f, GRAIN, 0.07f}},
    {"steel", {{0x1C242B, 0x4C5A66, 0x8E9DA9, 0xCBD6DD, 0xFFFFFF}, 0.55f, 0.6f, 3, 0.14f, BRUSHED, 0.06f}},
    {"iron", {{0x0F1215, 0x2A3138, 0x4B5660, 0x808D97, 0xC9D3D9}, 0.45f, 0.5f, 3, 0.14f, GRAIN, 0.08f}},
    {"silver", {{0x32383F, 0x727D88, 0xB4BEC7, 0xE6ECEF, 0xFFFFFF}, 0.55f, 0.55f, 2.4f, 0.14f, BRUSHED, 0.04f}},
    // stones
    {"jade", {{0x0A2A22, 0x1B5645, 0x3C8A6C, 0x86C7A2, 0xEAFBEA}, 0.42f, 0.42f, 5, 0.22f, JADE, 0.16f}},
    {"darkjade", {{0x061C15, 0x123F33, 0x246953, 0x57A083, 0xCFF0DC}, 0.42f, 0.42f, 5, 0.24f, JADE, 0.15f}},
    {"whitejade", {{0x6C7A6A, 0xA9B8A2, 0xD5DEC9, 0xF1F5E8, 0xFFFFFF}, 0.5f, 0.36f, 5, 0.16f, JADE, 0.1f}},
    {"ruby", {{0x2B0308, 0x6E0C17, 0xB8242F, 0xEE6C64, 0xFFE6DC}, 0.42f, 0.5f, 5, 0.24f, JADE, 0.08f}},
    {"sapphire", {{0x06122F, 0x13306E, 0x2B62B4, 0x74ABE8, 0xEAF6FF}, 0.42f, 0.5f, 5, 0.24f, JADE, 0.08f}},
    {"amethyst", {{0x1B0A30, 0x42206B, 0x7544A8, 0xB78AE0, 0xF6EBFF}, 0.42f, 0.5f, 5, 0.24f, JADE, 0.08f}},
    {"amber", {{0x351302, 0x86400A, 0xD28318, 0xF9C65B, 0xFFF8DC}, 0.45f, 0.5f, 5, 0.24f, JADE, 0.08f}},
    {"stone", {{0x1B1B1A, 0x44423E, 0x78746B, 0xABA698, 0xE2DED0}, 0.5f, 0.4f, 4, 0.16f, STONE, 0.16f}},
    // what houses are made of
    {"greentiles", {{0x0B1C1A, 0x1D4540, 0x35756A, 0x6FB09C, 0xD5EEDD}, 0.45f, 0.4f, 4, 0.1f, GRAIN, 0.07f}},
    {"greytiles", {{0x14171B, 0x333A43, 0x59636E, 0x8C97A1, 0xD0D8DC}, 0.45f, 0.4f, 4, 0.1f, GRAIN, 0.08f}},
    {"yellowtiles", {{0x3A1F05, 0x84500F, 0xC98A22, 0xF0C15A, 0xFFF0BE}, 0.45f, 0.4f, 4, 0.1f, GRAIN, 0.07f}},
    {"plaster", {{0x54432F, 0x97805F, 0xD0BA92, 0xEBDCBB, 0xFFF8E6}, 0.5f, 0.2f, 3, 0.1f, STONE, 0.09f}},
    // what windows are made of
    {"lacquer", {{0x070302, 0x150B08, 0x281612, 0x4C2C23, 0x8E5E48}, 0.47f, 0.3f, 4, 0.1f, LACQUER, 0.035f}},
    {"redlacquer", {{0x150302, 0x3A0C08, 0x6E1C13, 0xA83D2A, 0xE79A74}, 0.45f, 0.34f, 5, 0.22f, LACQUER, 0.05f}},
    {"cinnabar", {{0x2E0603, 0x7A170D, 0xB9331F, 0xE06E4B, 0xFFD3B2}, 0.45f, 0.36f, 4, 0.18f, GRAIN, 0.07f}},
    {"brownlacquer", {{0x0D0604, 0x2A170E, 0x4A2C1B, 0x7B5234, 0xC09468}, 0.45f, 0.34f, 5, 0.22f, LACQUER, 0.05f}},
    {"parchment", {{0x6E5230, 0xB4935F, 0xE3CD9F, 0xF2E4C3, 0xFFF9E8}, 0.52f, 0.18f, 5, 0.06f, PAPER, 0.11f}},
    {"wood", {{0x1A0E07, 0x402614, 0x6D4526, 0xA2734A, 0xDDB386}, 0.47f, 0.4f, 3, 0.14f, WOOD, 0.16f}},
    {"leather", {{0x160B06, 0x3D2313, 0x6B4023, 0x9E6A3F, 0xDBA876}, 0.47f, 0.36f, 4, 0.16f, GRAIN, 0.12f}},
    {"bamboo", {{0x24290C, 0x56601F, 0x8E9A41, 0xC4CD7E, 0xF2F6CC}, 0.5f, 0.42f, 4, 0.14f, WOOD, 0.08f}},
    {"ink", {{0x050505, 0x100F0F, 0x1E1C1B, 0x37332F, 0x5E574F}, 0.42f, 0.15f, 2, 0.05f, GRAIN, 0.05f}},
    // cloth
    {"silk", {{0x7D6E55, 0xB7A888, 0xE4D9BF, 0xF8F1DF, 0xFFFFFF}, 0.52f, 0.28f, 6, 0.1f, SILK, 0.05f}},
    {"redsilk", {{0x33060A, 0x74131A, 0xB32A2B, 0xDE6450, 0xFFC7A8}, 0.46f, 0.34f, 6, 0.18f, SILK, 0.06f}},
    {"bluesilk", {{0x0A1533, 0x1C3468, 0x36609E, 0x78A3CF, 0xE0F0FB}, 0.46f, 0.34f, 6, 0.18f, SILK, 0.06f}},
    {"greensilk", {{0x08231A, 0x154A36, 0x2E7A58, 0x72B18B, 0xDDF3DF}, 0.46f, 0.34f, 6, 0.18f, SILK, 0.06f}},
    {"purplesilk", {{0x1D0C2E, 0x43225E, 0x704495, 0xA984C4, 0xEFE1F8}, 0.46f, 0.34f, 6, 0.18f, SILK, 0.06f}},
    {"skin", {{0x7A4328, 0xBE7F56, 0xEBBC93, 0xFAD9B6, 0xFFF2E0}, 0.55f, 0.24f, 6, 0.08f, NONE, 0}},
    {"fairskin", {{0x8E5546, 0xD29B84, 0xF5D5BF, 0xFFEADB, 0xFFF7F0}, 0.55f, 0.2f, 6, 0.06f, NONE, 0}},
    {"hair", {{0x060404, 0x130C0A, 0x261813, 0x5A3D2E, 0xA98468}, 0.42f, 0.3f, 6, 0.12f, STRANDS, 0.1f}},
    {"flame", {{0xA41B05, 0xE4520B, 0xFB9A1E, 0xFFD95A, 0xFFFDE3}, 0.35f, -0.5f, 9, -0.2f, NONE, 0}},
};

} // namespace

// The colour becomes the middle of the five tones. With the default tone of 0.5, at() lands on
// place 2.0 and returns it unchanged. The shadows are 0.25 and 0.62 of it, the lights go 0.4 and
// 0.85 of the way to a warm white.
Paint Paint::of(Rgb colour) {
    Paint paint;
    paint.tones = {colour * 0.25f, colour * 0.62f, colour, colour.towards({1, 0.97f, 0.9f}, 0.4f),
                   colour.towards({1, 0.99f, 0.95f}, 0.85f)};
    paint.grain = 0;
    return paint;
}

// The map is sorted by its keys, so the names come in alphabetical order, "amber" first, and not
// in the order of the table.
std::vector<std::string> Paint::names() {
    std::vector<std::string> names;
    for (const auto& [name, paint] : PAINTS)
        names.push_back(name);
    return names;
}

bool Paint::isKnown(const std::string& name) {
    // Colours written with "#" are not in the table, so they are told by their form. named() makes
    // the same test, and the two have to agree.
    return (name.size() == 7 && name[0] == '#') || PAINTS.contains(name);
}

Paint Paint::named(const std::string& name) {
    // The digits are read as one hexadecimal number: "#3a241b" gives 0x3A241B, which Rgb splits
    // into red 0x3A, green 0x24 and blue 0x1B.
    if (name.size() == 7 && name[0] == '#')
        return of(Rgb(uint32_t(std::stoul(name.substr(1), nullptr, 16))));
    const auto found = PAINTS.find(name);
    if (found == PAINTS.end())
        throw DataError("there is no paint \"" + name + "\"");
    // This is a copy, so a caller can darken its tone without touching the table.
    return found->second;
}

Paint Paint::flat() const {
    Paint paint = *this;
    paint.relief = 0;
    paint.slope = 0;
    return paint;
}

Paint Paint::with(float newRelief, float newTone) const {
    Paint paint = *this;
    paint.relief = newRelief;
    paint.tone = newTone;
    return paint;
}

Rgb Paint::at(float lightness) const {
    // Five tones have four steps between them: a lightness of 0.6 becomes place 2.4, which is 0.4
    // of the way from tones[2] to tones[3]. Values outside 0 to 1 get the end tones.
    const float place = std::clamp(lightness, 0.0f, 1.0f) * float(tones.size() - 1);
    // A lightness of 1 gives place 4, which has no tone after it. Held at 3, it goes the whole way
    // from tones[3] to tones[4].
    const size_t lower = std::min(size_t(place), tones.size() - 2);
    return tones[lower].towards(tones[lower + 1], place - float(lower));
}

// The texture's lightness at a place given in px, about -1 to 1.
float Paint::texel(float x, float y) const {
    switch (texture) {
    case NONE:
        return 0;
    case GRAIN:
        return Noise::cloud(x / 6, y / 6, 1, 3);
    case BRUSHED:
        // One unit of noise spans 14 px across but about 1.1 px down, which draws the cloud out
        // into level streaks.
        return Noise::cloud(x / 14, y * 0.9f, 2, 2);
    case JADE: { // veins: clouds bent by other clouds
        const float bend = Noise::cloud(x / 38, y / 30, 3, 3) * 2.4f;
        return Noise::cloud(x / 46 + bend, y / 26 + bend * 0.7f, 4, 4);
    }
    case WOOD: {
        // The cloud shifts the phase of a sine running down the page, so its bands, about 57 px
        // apart (9 times 2 pi), wander like growth rings.
        const float ring = Noise::cloud(x / 90, y / 14, 5, 3) * 5;
        return std::sin(ring * 3 + y / 9) * 0.6f + Noise::cloud(x / 40, y * 0.8f, 6, 2) * 0.6f;
    }
    case PAPER: {
        // Both axes are skewed, so the fibres slant: they sink by 0.3 px for each px to the right.
        const float fibres = Noise::cloud((x + y * 0.4f) / 9, (y - x * 0.3f) * 0.7f, 7, 2);
        return Noise::cloud(x / 90, y / 90, 9, 5) + fibres * 0.16f;
    }
    case SILK: {
        // The two sines repeat about every 3 px (2 pi / 2.1) and together add at most 0.3 either
        // way.
        const float weave = (std::sin(x * 2.1f) + std::sin(y * 2.1f)) * 0.15f;
        return weave + Noise::cloud(x / 60, y / 20, 10, 3) * 0.6f;
    }
    case LACQUER:
        return Noise::cloud(x / 150, y / 90, 11, 4) + Noise::cloud(x / 3, y / 40, 12, 2) * 0.25f;
    case STONE:
        return Noise::cloud(x / 22, y / 22, 13, 5);
    case STRANDS:
        return Noise::cloud(x * 0.6f, y / 70, 14, 3);
    }
    return 0;
}
