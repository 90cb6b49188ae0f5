#include "demo/artist/Kinds.h"
#include "demo/artist/Noise.h"
#include "runtime/base/Bytes.h"
#include "runtime/base/Text.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>

// Backgrounds in the manner of old blue-and-green scrolls: steep hills that fade into mist, a sun, water, pines.

namespace {

struct Mood {
    Rgb zenith, skyline;  // of the sky
    Rgb sun;              // or moon
    Rgb mist;             // and the foot of every hill
    Rgb far, blue, green; // hills: the farthest, and the two that near ones alternate between
    Rgb gold;             // the line along their ridges
    Rgb pine;             // trees
    float strength;       // of near hills against the mist
};

const std::map<std::string, Mood> MOODS{
    {"day", {0xC9D8CF, 0xF4EBD2, 0xF3D9A0, 0xF5ECD4, 0xA9C3BC, 0x2A6585, 0x33795C, 0xD9B45F, 0x1F4A3C, 0.95f}},
    {"dawn", {0xB8C4CC, 0xF9DFBC, 0xFFC988, 0xFBE7CA, 0xC0B9BD, 0x476C8C, 0x4B7F72, 0xE8B86A, 0x2C4746, 0.9f}},
    {"dusk", {0x4A3D5E, 0xF0A266, 0xFF8A4C, 0xEFA978, 0x9C7286, 0x3A3E6B, 0x34505F, 0xF0B060, 0x1C2534, 0.95f}},
    {"night", {0x0A1526, 0x2B4F68, 0xF3EFD8, 0x54788C, 0x2C4B63, 0x12304E, 0x14403F, 0x8FA38A, 0x071A22, 0.95f}},
    {"snow", {0xA9B8C4, 0xE6EBEC, 0xF7F1E2, 0xF1F4F3, 0xC6D1D8, 0x7F9AAF, 0x9DB2BB, 0xC8BFA0, 0x3C5560, 0.9f}},
    {"war", {0x2A1310, 0xC65D32, 0xFFB25E, 0xB4603C, 0x7E3F2E, 0x371D20, 0x3C2A22, 0xD98A44, 0x170C0A, 0.97f}},
};

// The skyline of one row of hills: for each column how high it stands, in px.
std::vector<float> skylineOf(int columns, float pxPerColumn, float tallest, float breadth, uint32_t seed) {
    std::vector<float> heights(size_t(columns), 0.0f);
    const float width = float(columns) * pxPerColumn;
    const int hills = int(width / breadth * 2.2f) + 2;
    for (int i = 0; i < hills; ++i) {
        const float middle = width * (float(i) + Noise::dot(i, 1, seed)) / float(hills - 1) - breadth * 0.3f;
        const float rise = Noise::dot(i, 2, seed), half = breadth * (0.34f + 0.5f * Noise::dot(i, 3, seed));
        const float height = tallest * (0.28f + 0.72f * rise * rise);
        const float steep = 1.5f + Noise::dot(i, 4, seed) * 1.3f; // round tops and steep flanks
        for (int x = 0; x < columns; ++x) {
            const float away = std::abs(float(x) * pxPerColumn - middle) / half;
            const float here = height * std::exp(-std::pow(away, steep) * 1.1f);
            heights[size_t(x)] = std::max(heights[size_t(x)], here);
        }
    }
    for (int x = 0; x < columns; ++x) {
        const float place = float(x) * pxPerColumn;
        heights[size_t(x)] += (Noise::cloud(place / 34, 0.5f, seed + 40, 4) * 0.07f +
                               Noise::cloud(place / 5, 0.5f, seed + 50, 2) * 0.008f) *
                              tallest;
    }
    return heights;
}

// A row of hills, from its skyline down into the mist.
struct Range {
    float foot;     // where its mist begins, in px from the top
    float tallest;  // px
    float nearness; // 0 far, 1 near
    Rgb colour;
    uint32_t seed;
};

void drawRange(Artwork& art, const Range& range, const Mood& mood, bool gold) {
    const float px = 1.0f / float(art.dotsPerPx());
    const std::vector<float> heights =
        skylineOf(int(art.width()) * art.dotsPerPx(), px, range.tallest, 120 + 190 * range.nearness, range.seed);
    const auto heightAt = [&](float x) { return heights[size_t(std::clamp(x / px, 0.0f, float(heights.size() - 1)))]; };
    art.wash(art.everything(), [&](float x, float y) {
        const float top = range.foot - heightAt(x), below = y - top;
        if (below < 0)
            return Artwork::Tone{0, 0};
        // Rock: strokes that run down the slopes, lighter on the side of the light.
        const float slope = (heightAt(x + 7) - heightAt(x - 7)) / 14;
        const float bend = Noise::cloud(x / 60, y / 60, range.seed + 3, 2) * 26;
        const float strokes = Noise::cloud((x + slope * below * 0.7f + bend) / 15, y / 48, range.seed + 5, 4);
        const float light =
            std::clamp(slope * 0.32f, -0.22f, 0.22f) + strokes * 0.2f * (0.35f + 0.65f * range.nearness);
        Rgb colour = range.colour * (1 + light);
        colour = colour.towards(0xFFF4D8, std::clamp(light, 0.0f, 0.25f));
        // Ochre half way down, mist at the foot.
        const float depth = below / std::max(60.0f, range.tallest * 0.95f);
        colour = colour.towards(mood.skyline.towards(0xC99B5C, 0.35f), smoothStep(0.25f, 0.95f, depth) * 0.45f);
        const float fog = smoothStep(0.12f, 1.0f, depth + Noise::cloud(x / 170, y / 50, range.seed + 9, 3) * 0.2f);
        colour = colour.towards(mood.mist, fog * 0.96f);
        const float edge = std::clamp(below / px, 0.0f, 1.0f);
        return Artwork::Tone{colour, edge * (0.62f + 0.38f * range.nearness) * mood.strength};
    });
    if (!gold)
        return;
    art.wash(art.everything(), [&](float x, float y) { // a thin line of gold along the ridge
        const float steep = std::sqrt(1 + std::pow((heightAt(x + 2) - heightAt(x - 2)) / 4, 2.0f));
        const float away = std::abs(y - (range.foot - heightAt(x)) - 0.8f) / steep;
        return Artwork::Tone{mood.gold, std::clamp(1.5f - away, 0.0f, 1.0f) * 0.7f};
    });
}

void drawMist(Artwork& art, float middle, float height, const Mood& mood, uint32_t seed, float strength) {
    art.wash(art.rect({0, middle - height, art.width(), height * 2}), [&](float x, float y) {
        const float band = 1 - std::abs(y - middle) / height;
        const float cloud = Noise::cloud(x / 260, y / 46, seed, 4) * 0.5f + 0.5f;
        return Artwork::Tone{mood.mist,
                             std::clamp(band * 1.4f, 0.0f, 1.0f) * smoothStep(0.25f, 0.8f, cloud) * strength};
    });
}

struct Ground {
    Rgb light, dark, mark;
};
const std::map<std::string, Ground> GROUNDS{
    {"stone", {0xB5AA94, 0x5D564A, 0x3D372E}}, {"grass", {0x9CAC6C, 0x3F5A36, 0x2C4228}},
    {"sand", {0xD9BF8C, 0x85683F, 0x6A4E2C}},  {"snow", {0xF3F6F6, 0x9FB1BC, 0x879BA8}},
    {"wood", {0xA87B4E, 0x4F311D, 0x2B180D}},
};

// How much of a place on the plain is road: an avenue into the depth and streets across it.
float roadAt(float flatX, float flatY, uint32_t seed, float& edge) {
    const float wander = Noise::cloud(flatX / 60, flatY / 60, seed + 21, 3) * 16;
    const float avenue = 150 - std::abs(flatX + wander);
    const float street = 95 - std::abs(std::fmod(flatY + wander + 400, 760.0f) - 380);
    edge = std::max(avenue, street);
    return smoothStep(-10, 14, edge);
}

// A pavement of flat stones without an order: which of them lies at a place of the plain, and how far its edge is.
struct Slab {
    float tone; // 0 to 1, another one for each stone
    float edge; // px of the plain
};

Slab slabAt(float flatX, float flatY, uint32_t seed) {
    constexpr float WIDE = 58, DEEP = 150; // the plain lies flat before us
    const float u = flatX / WIDE, v = flatY / DEEP;
    float nearest = 9, next = 9;
    Slab slab{0, 0};
    for (int row = int(std::floor(v)) - 1, i = 0; i < 3; ++i, ++row)
        for (int column = int(std::floor(u)) - 1, j = 0; j < 3; ++j, ++column) {
            const float x = float(column) + 0.15f + 0.7f * Noise::dot(column, row, seed + 31);
            const float y = float(row) + 0.15f + 0.7f * Noise::dot(column, row, seed + 32);
            const float away = std::hypot(u - x, v - y);
            if (away < nearest)
                slab.tone = Noise::dot(column, row, seed + 33);
            next = std::min(next, std::max(away, nearest));
            nearest = std::min(nearest, away);
        }
    slab.edge = (next - nearest) * WIDE / 2;
    return slab;
}

// How a plain lies before us. Seen from higher up, the far things are larger, and more of the plain is in view.
struct View {
    float farthest;                                                         // how large things are at the far edge
    float depth;                                                            // of what is in view
    float near(float way) const { return farthest + way * (1 - farthest); } // `way` is 0 there and 1 in front
    float flatY(float nearness) const { return depth / nearness; }
};
constexpr View LOW{0.14f, 900}, HIGH{0.6f, 2700};

enum class Roads { NONE, TRODDEN, PAVED };

// A plain seen from above its edge, where figures stand. Its marks grow towards us.
void drawGround(Artwork& art, float from, const View& view, const Ground& ground, bool tiles, Roads roads,
                const Mood& mood, uint32_t seed) {
    const float tall = float(art.height()) - from;
    const float middle = float(art.width()) / 2;
    const Rgb air = mood.skyline.towards(mood.mist, 0.5f);
    art.wash(art.rect({0, from, art.width(), tall}), [&](float x, float y) {
        const float way = (y - from) / tall, near = view.near(way);
        const float flatX = (x - middle) / near, flatY = view.flatY(near); // where that is on the plain
        float tone = 0.62f - way * 0.2f + Noise::cloud(flatX / 190, flatY / 190, seed, 5) * 0.24f;
        float mark = 0;
        if (tiles) {
            const float row = std::floor(flatY / 130), shift = row * 0.5f;
            const float length = 171'000 / view.depth; // 190 px, or less where all is smaller
            const float u = flatX / length + shift, v = flatY / 130;
            const float gapU = std::min(u - std::floor(u), std::ceil(u) - u) * length * near;
            const float gapV = (v - std::floor(v)) * 130 * near * near * 0.8f;
            mark = std::max(std::clamp(1.6f - gapU, 0.0f, 1.0f), std::clamp(1.6f - gapV, 0.0f, 1.0f)) *
                   (0.2f + 0.5f * way);
            tone += (Noise::dot(int(std::floor(u)), int(row), seed) - 0.5f) * 0.16f;
        } else {
            const float tuft = Noise::cloud(flatX / 15, flatY / 30, seed + 3, 3);
            tone += tuft * 0.1f * near;
        }
        Rgb colour = ground.dark.towards(ground.light, std::clamp(tone, 0.0f, 1.0f)).towards(ground.mark, mark);
        if (roads != Roads::NONE) { // an avenue into the depth and streets across it, of trodden earth
            float edge;
            const float road = roadAt(flatX, flatY, seed, edge);
            const Ground& paved = GROUNDS.at("sand");
            const float slab = Noise::cloud(flatX / 26, flatY / 18, seed + 23, 2);
            const Rgb earth =
                paved.dark.towards(paved.light, std::clamp(0.72f - way * 0.12f + slab * 0.12f, 0.0f, 1.0f));
            colour = colour.towards(earth, road);
            if (roads == Roads::PAVED) { // and here and there the earth has covered the stones
                const Slab stone = slabAt(flatX, flatY, seed);
                const float bare = road * smoothStep(-0.5f, 0.1f, Noise::cloud(flatX / 130, flatY / 320, seed + 25, 3));
                colour = colour.towards(Rgb(0xCDBD9C) * (0.8f + 0.2f * stone.tone), bare * 0.75f);
                colour = colour.towards(paved.mark, bare * smoothStep(3.4f, 1, stone.edge) * 0.5f);
                colour = colour.towards(0xFFF2D0, bare * smoothStep(1.6f, 0, std::abs(stone.edge - 4.4f)) * 0.22f);
            }
            colour = colour.towards(paved.mark, smoothStep(26, 0, std::abs(edge)) * 0.28f);
        }
        colour = Rgb(colour.red * (0.55f + 0.45f * air.red), colour.green * (0.55f + 0.45f * air.green),
                     colour.blue * (0.55f + 0.45f * air.blue));
        const float clear = smoothStep(0, 0.16f, way + Noise::cloud(x / 90, 3, seed + 5, 3) * 0.03f);
        return Artwork::Tone{colour.towards(mood.mist, (1 - clear) * 0.7f), smoothStep(0, 0.05f, way)};
    });
}

// Tufts of grass beside the roads, and blossoms among them.
void drawMeadow(Artwork& art, float from, const View& view, bool roads, Rgb grass, uint32_t seed) {
    const double width = art.width(), tall = art.height() - from;
    constexpr int TUFTS = 900;
    for (int i = 0; i < TUFTS; ++i) {
        const float way = 0.06f + 0.94f * float(i) / TUFTS, near = view.near(way);
        const Point root{width * Noise::dot(i, 21, seed), from + tall * way};
        float edge = -99;
        if (roads)
            roadAt(float(root.x - width / 2) / near, view.flatY(near), seed, edge);
        const float thick = Noise::cloud(float(root.x) / 90, float(root.y) / 50, seed + 27, 3); // they grow in patches
        if (edge > -9 || thick < -0.12f)
            continue;
        const double size = (4 + 4 * Noise::dot(i, 22, seed)) * near;
        const Rgb blade = grass.towards(i % 3 ? Rgb(0xC3CF86) : Rgb(0x2C4A28), 0.45f);
        art.inside({size, 0, 0, size, root.x, root.y}, [&] {
            art.tint(
                art.pathLine("M -0.2 0 Q -0.3 -0.6 -0.8 -0.9 M 0 0 Q 0 -0.8 0.1 -1.3 M 0.2 0 Q 0.3 -0.6 0.8 -0.8", 0.2),
                blade, 0.8);
        });
        if (thick < 0.12f || i % 3)
            continue;
        static constexpr uint32_t BLOSSOMS[] = {0xFFF6E0, 0xF7C3CF, 0xFFD968, 0xF2E6FF};
        const Rgb colour = BLOSSOMS[int(Noise::cloud(float(root.x) / 160, 7, seed, 1) * 20 + 40) % 4];
        for (int j = 0; j < 3; ++j) {
            const Point middle{root.x + size * (Noise::dot(i, 23 + j, seed) * 3 - 1.5),
                               root.y - size * (0.3 + 1.1 * Noise::dot(i, 26 + j, seed))};
            art.tint(art.ellipse(middle, 1.9 * near, 1.6 * near), colour, 0.95);
            art.tint(art.ellipse(middle, 0.7 * near, 0.6 * near), 0xD9922E, 0.9);
        }
    }
}

// Water shows the hills and the sun once more, broken by ripples that grow towards us. A stream is seen from higher up:
// it is deeper, its ripples stay small, and long waves drift over it.
void drawWater(Artwork& art, float from, float to, const Mood& mood, uint32_t seed, bool isStream) {
    const Rgb deep = mood.blue.towards(mood.skyline, isStream ? 0.12f : 0.3f);
    const auto wayAt = [&](float y) { return (y - from) / (to - from); };
    const auto rippleAt = [&](float x, float y) {
        const float near = isStream ? 0.25f + 0.5f * wayAt(y) : 0.15f + wayAt(y), wide = isStream ? 120 : 70;
        return Noise::cloud(x / (wide * near), y / (2.2f + 5 * near), seed, 3);
    };
    art.wash(art.rect({0, from, art.width(), to - from}), [&](float x, float y) {
        const float drift = isStream ? Noise::cloud(x / 330, y / 34, seed + 3, 4) * 0.3f : 0;
        return Artwork::Tone{
            mood.skyline.towards(deep, smoothStep(0, isStream ? 0.6f : 0.9f, wayAt(y) + drift * wayAt(y))),
            smoothStep(0, 0.06f, wayAt(y))};
    });
    art.mirror(from, [&](float x, float y) {
        const float way = wayAt(y), ripple = rippleAt(x, y);
        if (way > 1)
            return Artwork::Glance{0, 0, 0};
        const float up = (y - from) * 1.25f + ripple * 26 * way;
        return Artwork::Glance{up, ripple * (4 + 30 * way),
                               smoothStep(0, 0.08f, way) * smoothStep(from, from * 0.7f, up) * (0.78f - 0.42f * way)};
    });
    art.wash(art.rect({0, from, art.width(), to - from}), [&](float x, float y) {
        const float ripple = rippleAt(x, y);
        const float light = smoothStep(0.35f, 0.8f, ripple) * (isStream ? 0.22f : 0.4f),
                    dark = smoothStep(0.3f, 0.9f, -ripple) * 0.26f;
        return Artwork::Tone{light > dark ? mood.sun.towards(0xFFFFFF, 0.6f) : mood.blue, std::max(light, dark)};
    });
}

// Leaves nothing above a line, and little just below it.
void dissolveAbove(Artwork& art, float line) {
    Stencil gone = art.everything();
    const float soft = float(art.height()) * 0.14f;
    for (int row = 0; row < gone.height; ++row) {
        const float y = float(row) / float(art.dotsPerPx());
        std::fill_n(gone.row(gone.y + row) + gone.x, gone.width, 1 - smoothStep(line, line + soft, y));
    }
    art.erase(gone);
}

Point pointOf(const std::string& text) { // "0.7,0.2", shares of the width and height
    const size_t comma = text.find(',');
    if (comma == std::string::npos)
        throw DataError("\"" + text + "\" is no place: write x,y as shares of the picture");
    return {std::stod(text.substr(0, comma)), std::stod(text.substr(comma + 1))};
}

// Silk as the ground of the whole picture, and the sky on it.
void drawSky(Artwork& art, const Mood& mood, uint32_t seed) {
    const float height = float(art.height());
    art.wash(art.everything(), [&](float x, float y) {
        const float way = smoothStep(0, 0.62f, y / height + Noise::cloud(x / 420, y / 90, seed, 4) * 0.09f);
        const float thread = Noise::cloud(x / 50, y * 0.8f, seed + 1, 2) * 0.008f;
        return Artwork::Tone{mood.zenith.towards(mood.skyline, way) * (1 + thread), 1};
    });
}

void drawSun(Artwork& art, Point place, const Mood& mood) {
    const double size = float(art.height()) * 0.055;
    const Point middle{place.x * float(art.width()), place.y * float(art.height())};
    art.wash(art.everything(), [&](float x, float y) {
        const float away = float(std::hypot(x - middle.x, y - middle.y) / size);
        return Artwork::Tone{mood.sun, std::exp(-away * 0.42f) * 0.65f};
    });
    art.tint(art.ellipse(middle, size, size), mood.sun.towards(0xFFFFFF, 0.35f), 0.95);
}

// The river of stars from the upper left to the lower right, and single ones all over the sky.
void drawStars(Artwork& art, int stars, uint32_t seed) {
    const float width = float(art.width()), height = float(art.height());
    const auto toRiver = [&](float x, float y) { // 0 in its middle
        const float bend = Noise::cloud(x / 300, 2, seed + 61, 3) * 0.12f;
        return std::abs(y / height + 0.1f - x / width * 0.62f + bend) / 0.17f;
    };
    art.wash(art.everything(), [&](float x, float y) {
        const float cloud = Noise::cloud(x / 120, y / 80, seed + 62, 5) * 0.5f + 0.5f;
        const float light = std::exp(-std::pow(toRiver(x, y), 2.0f) * 1.6f) * smoothStep(0.2f, 0.95f, cloud);
        return Artwork::Tone{Rgb(0x8FB4E8).towards(0xE3C6E8, cloud),
                             light * 0.6f * smoothStep(0.66f, 0.3f, y / height)};
    });
    for (int i = 0; i < stars; ++i) {
        const float x = width * Noise::dot(i, 41, seed), y = height * 0.66f * Noise::dot(i, 42, seed);
        const float bright = std::pow(Noise::dot(i, 43, seed), 5.0f);
        if (toRiver(x, y) > 1 && i % 3 == 0)
            continue; // they stand closer there
        const Rgb colour = i % 5 ? Rgb(0xF4F7FF) : i % 2 ? Rgb(0xFFDDB0) : Rgb(0xA9CCFF);
        const double size = 0.5 + 1.3 * bright;
        const float shows = (0.35f + 0.65f * bright) * smoothStep(0.66f, 0.5f, y / height);
        if (bright > 0.45f)
            art.wash(art.ellipse({x, y}, size * 7, size * 7), [&](float px, float py) {
                const float away = std::hypot(px - x, py - y) / float(size * 7);
                return Artwork::Tone{colour, std::pow(1 - std::min(away, 1.0f), 3.0f) * 0.5f * shows};
            });
        art.tint(art.ellipse({x, y}, size, size), colour, shows);
    }
}

void drawBirds(Artwork& art, const Mood& mood, uint32_t seed) {
    const float width = float(art.width()), height = float(art.height());
    for (int i = 0; i < 7; ++i) {
        const double x = width * (0.3 + 0.05 * i + 0.02 * Noise::dot(i, 5, seed)),
                     y = height * (0.2 + 0.05 * Noise::dot(i, 6, seed));
        art.inside(Matrix{1, 0, 0, 1, x, y},
                   [&] { art.tint(art.pathLine("M -9 -3 Q -4 -6 0 0 Q 4 -6 9 -4", 1.4), mood.pine, 0.7); });
    }
}

// Rows of hills, the far ones first, each with its mist.
void drawHills(Artwork& art, const Words& words, const Mood& mood, uint32_t seed) {
    const float height = float(art.height());
    const int ranges = int(words.number("ranges", 4));
    const float tall = float(words.number("tall", 0.42)) * height, foot = float(words.number("foot", 0.66)) * height;
    const float mist = float(words.number("mist", 0.7));
    for (int i = 0; i < ranges; ++i) {
        const float way = ranges > 1 ? float(i) / float(ranges - 1) : 1;
        Range range;
        range.nearness = way;
        range.foot = foot - (1 - way) * height * 0.1f + way * height * 0.03f;
        range.tallest = tall * (0.95f - 0.35f * way);
        range.colour = i == 0 ? mood.far : mood.far.towards(i % 2 ? mood.blue : mood.green, 0.35f + 0.65f * way);
        range.seed = seed + uint32_t(i) * 71;
        drawRange(art, range, mood, i > 0);
        drawMist(art, range.foot - height * 0.03f, height * 0.11f, mood, seed + 300 + uint32_t(i), mist);
    }
}

// All over the plain that begins at `from`, the far ones first; none on a road.
void drawTrees(Artwork& art, int trees, float from, const View& view, Roads roads, const Mood& mood, uint32_t seed) {
    const float width = float(art.width()), height = float(art.height());
    for (int i = 0; i < trees; ++i) {
        const float way = (float(i) + Noise::dot(i, 11, seed)) / float(trees);
        const float near = view.near(way);
        const Point root{width * Noise::dot(i, 12, seed), from + (height - from) * (0.04 + 0.96 * way)};
        float edge;
        if (roads != Roads::NONE && roadAt(float(root.x - width / 2) / near, view.flatY(near), seed + 600, edge) > 0)
            continue;
        const Rgb leaf = mood.pine.towards(i % 3 ? Rgb(0x6E8F3F) : Rgb(0x4C7A45), 0.6f);
        drawLeafyTree(art, root, height * 0.15 * (0.3 + near) * (0.7 + 0.5 * Noise::dot(i, 13, seed)),
                      leaf.towards(mood.mist, (1 - way) * 0.3f), seed + uint32_t(i) * 3);
    }
}

// On both sides, larger towards the edges; `base` is where they stand.
void drawPines(Artwork& art, int pines, float base, const Mood& mood, uint32_t seed) {
    const float width = float(art.width()), height = float(art.height());
    for (int i = 0; i < pines; ++i) {
        const float share = (float(i / 2) + 0.7f * Noise::dot(i, 8, seed)) / std::max(1.0f, float(pines) / 2) * 0.3f;
        const float x = i % 2 ? width * (1 - share) : width * share;
        const double size = height * (0.28 - share * 0.5) * (0.85 + 0.3 * Noise::dot(i, 9, seed));
        drawPine(art, {x, base + Noise::dot(i, 10, seed) * 16}, size, mood.pine.towards(mood.mist, share * 0.9f), 0.94,
                 seed + uint32_t(i) * 7);
    }
}

// The edges are darker, as those of an old picture: from so far off the middle on, up to so much.
void darkenEdges(Artwork& art, Rgb colour, Point stretch, float from, float to, float strength) {
    const float width = float(art.width()), height = float(art.height());
    art.wash(
        art.everything(),
        [&](float x, float y) {
            const float away = float(std::hypot((x / width - 0.5f) * stretch.x, (y / height - 0.5f) * stretch.y));
            return Artwork::Tone{colour, smoothStep(from, to, away) * strength};
        },
        Artwork::MULTIPLY);
}

} // namespace

// A landscape: land dusk seed=4 ranges=4 ground=stone from=0.6.
//   day dawn dusk night snow war     the light
//   ranges=4 tall=0.42 foot=0.62     rows of hills, the height of the last ones, where they end (shares of the height)
//   sun=0.72,0.2                     its place; "sun=none" for an overcast sky
//   ground=stone|grass|sand|snow|wood from=0.62     a plain for figures; "high" shows it from higher up
//   tiles  roads|paved  meadow                      what lies on it: slabs all over, roads of earth or stone, flowers
//   water=0.62  stream               a lake or river from there on (down to the ground); seen from higher up
//   above=0.3                        nothing above that: to lie on another landscape
//   pines=6 (at the sides)  trees=0 (all over the plain)  mist=0.7 birds stars=0
void Landscapes::land(Artwork& art, const Words& words) {
    Mood mood = MOODS.at("day");
    for (const auto& [name, known] : MOODS)
        if (words.has(name))
            mood = known;
    const uint32_t seed = uint32_t(words.number("seed", 1)) * 1000;
    const float height = float(art.height());
    const std::string ground = words.text("ground"), sun = words.text("sun", "0.72,0.2");
    const float from = float(words.number("from", 0.62)) * height, water = float(words.number("water", 0)) * height;
    const bool tiles = words.has("tiles");
    const View& view = words.has("high") ? HIGH : LOW;
    const Roads roads = words.has("paved") ? Roads::PAVED : words.has("roads") ? Roads::TRODDEN : Roads::NONE;

    drawSky(art, mood, seed);
    if (const int stars = int(words.number("stars", 0)))
        drawStars(art, stars, seed);
    if (sun != "none")
        drawSun(art, pointOf(sun), mood);
    if (words.has("birds"))
        drawBirds(art, mood, seed);
    drawHills(art, words, mood, seed);
    if (const bool isStream = words.has("stream"); water > 0)
        drawWater(art, water, ground.empty() || isStream ? height : from + 20, mood, seed + 500, isStream);
    if (!ground.empty()) {
        const auto known = GROUNDS.find(ground);
        if (known == GROUNDS.end())
            throw DataError("there is no ground of " + ground);
        drawGround(art, from, view, known->second, tiles, roads, mood, seed + 600);
        if (words.has("meadow"))
            drawMeadow(art, from, view, roads != Roads::NONE, known->second.light, seed + 600);
    }
    drawTrees(art, int(words.number("trees", 0)), from, view, roads, mood, seed);
    const float shore = water > 0 ? water + 8 : height * 0.93f;
    drawPines(art, int(words.number("pines", 6)), ground.empty() ? shore : from + height * 0.045f, mood, seed);
    // Not at the sides: wide screens continue them with their mirror image, and would show a dark band there.
    darkenEdges(art, 0x6A4A34, {0, 1.5}, 0.5f, 1.15f, 0.55f);
    if (const float above = float(words.number("above", 0)))
        dissolveAbove(art, above * height);
}

namespace {

// How far up a peak of the chart its outline is, from one foot (0) to the other (1).
double outlineOfPeak(double across, uint32_t seed) {
    const double away = std::abs(across * 2 - 1);
    const double ragged = Noise::cloud(float(across) * 7, 0.5f, seed, 3) * 0.16;
    return std::max(0.0, std::pow(1 - std::pow(away, 1.5), 1.2) * (1 + ragged));
}

void drawPeak(Artwork& art, Point foot, double width, double height, Rgb colour, const Mood& mood, uint32_t seed) {
    const auto trace = [&](int from, int to, cairo_t* context) {
        for (int i = from; i <= to; ++i)
            cairo_line_to(context, foot.x + width * (i / 40.0 - 0.5), foot.y - height * outlineOfPeak(i / 40.0, seed));
    };
    art.wash(art.shape([&](cairo_t* context) { trace(0, 40, context); }), [&](float x, float y) {
        const float up = std::clamp(float((foot.y - y) / height), 0.0f, 1.0f);
        const float side = float((x - foot.x) / width); // the light comes from the left
        const float strokes = Noise::cloud(x / 5 + side * up * 4, y / 22, seed + 5, 3) * 0.22f;
        const Rgb rock = colour * (0.98f + strokes - std::clamp(side * 1.1f, -0.2f, 0.35f));
        return Artwork::Tone{rock.towards(0xE2CF9C, 0.35f * (1 - up)), smoothStep(0, 0.4f, up) * 0.95f};
    });
    art.tint(art.line([&](cairo_t* context) { trace(9, 31, context); }, 1.1), mood.gold * 0.8f, 0.75);
}

// Where the sea and the rivers of the chart are.
struct Country {
    float width, height;
    uint32_t seed;
    float sea; // where it begins, as a share of the width

    float coast(float y) const { return width * sea + Noise::cloud(y / 150, 3, seed, 5) * width * 0.12f; }
    float riverAt(int river, float x) const {
        return height * (river ? 0.66f : 0.3f) + Noise::cloud(x / 240, float(river) * 9, seed + 7, 4) * height * 0.16f;
    }
    float toRiver(float x, float y) const { return std::min(std::abs(y - riverAt(0, x)), std::abs(y - riverAt(1, x))); }
};

void drawCountry(Artwork& art, const Country& country, const Mood& mood) {
    const uint32_t seed = country.seed;
    const Rgb sea = mood.blue.towards(0xCFE0D6, 0.42f);
    art.wash(art.everything(), [&](float x, float y) {
        const float rough = Noise::cloud(x / 130, y / 110, seed + 11, 5), fine = Noise::cloud(x / 3, y / 3, seed, 2);
        Rgb colour = Rgb(0xD9C48E).towards(0x9DAF72, smoothStep(-0.25f, 0.35f, rough)) * (1 + fine * 0.05f);
        const float bank = country.toRiver(x, y) - 2 - 5 * x / country.width; // they grow on their way to the sea
        const float beach = x - country.coast(y), shore = std::max(-bank, beach);
        colour = colour.towards(0x7C6236, smoothStep(-9, 0, shore) * 0.5f);
        const float wave = smoothStep(0.72f, 1, std::sin(y / 2.6f + Noise::cloud(x / 40, y / 40, seed + 3, 3) * 9));
        const Rgb water = sea.towards(mood.blue, smoothStep(0, 130, beach) * 0.35f).towards(0xF3F1E0, wave * 0.3f);
        return Artwork::Tone{colour.towards(water, smoothStep(-1, 1, shore)), 1};
    });
}

// A dotted way, which winds, but not at its ends.
void drawWay(Artwork& art, Point from, Point to, uint32_t seed) {
    const double length = std::hypot(to.x - from.x, to.y - from.y);
    const auto at = [&](double way) {
        const double aside = Noise::cloud(float(way) * 3, float(length), seed + 23, 2) * 60 * std::sin(way * 3.1416);
        return Point{from.x + (to.x - from.x) * way - (to.y - from.y) / length * aside,
                     from.y + (to.y - from.y) * way + (to.x - from.x) / length * aside};
    };
    const int dashes = int(length / 15);
    for (int i = 0; i < dashes; ++i) {
        const Point begin = at((i + 0.2) / dashes), end = at((i + 0.75) / dashes);
        const Stencil dash = art.line(
            [&](cairo_t* context) {
                cairo_move_to(context, begin.x, begin.y);
                cairo_line_to(context, end.x, end.y);
            },
            3.6);
        art.tint(dash.blurred(1), 0xFFF3D0, 0.7);
        art.tint(dash, 0x7A3B1E, 0.85);
    }
}

// Gives back what they cover.
std::vector<Rect> drawPeaks(Artwork& art, const Country& country, int peaks, const Mood& mood) {
    const uint32_t seed = country.seed;
    std::vector<Rect> rocks;
    for (int i = 0; i < peaks; ++i) {
        const float y = country.height * (0.06f + 0.98f * (float(i) + Noise::dot(i, 1, seed)) / float(peaks));
        const float x = country.width * Noise::dot(i, 2, seed), west = 1 - x / country.width;
        const float range = Noise::cloud(x / 170, y / 120, seed + 17, 3) + west * 0.5f - 0.26f;
        const float tall = 26 + 90 * std::clamp(range, 0.0f, 0.6f);
        if (range < 0 || x > country.coast(y) - 50 || country.toRiver(x, y - tall * 0.4f) < tall * 0.75f + 14)
            continue;
        const Rgb colour = (i % 3 ? mood.green : mood.blue).towards(0xBFC9A0, 0.25f);
        const double broad = tall * (1.3 + 0.5 * Noise::dot(i, 3, seed));
        drawPeak(art, {x, y}, broad, tall, colour, mood, seed + uint32_t(i) * 5);
        rocks.push_back({x - broad * 0.42, y - tall, broad * 0.84, double(tall)});
    }
    return rocks;
}

void drawWoods(Artwork& art, const Country& country, const std::vector<Rect>& rocks) {
    constexpr int TREES = 1500;
    const uint32_t seed = country.seed;
    for (int i = 0; i < TREES; ++i) {
        const float y = country.height * (float(i) + Noise::dot(i, 31, seed)) / TREES,
                    x = country.width * Noise::dot(i, 32, seed);
        const float wood = Noise::cloud(x / 110, y / 80, seed + 29, 3);
        const bool isOnRock = std::ranges::any_of(rocks, [&](const Rect& rock) { return rock.contains({x, y}); });
        if (wood < 0.2f || x > country.coast(y) - 26 || country.toRiver(x, y) < 16 || isOnRock)
            continue;
        const double size = 4.5 + 3 * Noise::dot(i, 33, seed);
        const Rgb leaf = Rgb(0x4E7444).towards(0x8FA358, Noise::dot(i, 34, seed) * 0.8f);
        art.tint(art.ellipse({x + size * 0.4, y + size * 0.1}, size * 0.9, size * 0.3), 0x3B3A20, 0.35);
        art.tint(art.ellipse({x, y - size * 0.7}, size * 0.72, size * 0.9), leaf * 0.7f, 0.95);
        art.tint(art.ellipse({x - size * 0.14, y - size * 0.95}, size * 0.5, size * 0.56),
                 leaf.towards(0xDDE2A0, 0.25f), 0.9);
    }
}

} // namespace

// A map of the world as painters made it: the sea in the east, two rivers, woods, and mountains where no river runs.
//   roads="430,250-230,400 430,250-790,440"     dotted ways between places of the picture
//   sea=0.82 (from there on; 2 for none)  peaks=240
void Landscapes::chart(Artwork& art, const Words& words) {
    const Mood& mood = MOODS.at("day");
    const uint32_t seed = uint32_t(words.number("seed", 1)) * 1000;
    const Country country{float(art.width()), float(art.height()), seed, float(words.number("sea", 0.82))};
    drawCountry(art, country, mood);
    for (const std::string& road : split(words.text("roads"), " "))
        if (const size_t middle = road.find('-'); middle != std::string::npos)
            drawWay(art, pointOf(road.substr(0, middle)), pointOf(road.substr(middle + 1)), seed);
    drawWoods(art, country, drawPeaks(art, country, int(words.number("peaks", 240)), mood));
    darkenEdges(art, 0x8A6238, {1.4, 1.4}, 0.5f, 1.05f, 0.6f);
}
