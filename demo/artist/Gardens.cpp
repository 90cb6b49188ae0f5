/*
 * Paints trees and ponds out of lines, uneven blobs and washes of colour. Gardens::tree picks a
 * kind from the words and hands a foot point, a size and a seed to willow, drawPine or
 * drawLeafyTree, while Gardens::pond draws all of its parts itself. Irregularity comes from Noise,
 * asked with an index and the seed, so no random state is carried from one step to the next. Later
 * strokes cover earlier ones, so the order of drawing decides what lies in front.
 */
#include "demo/artist/Kinds.h"
#include "demo/artist/Noise.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>

// Trees and ponds, as they stand in landscapes and between houses.

namespace {

// The shadow is moved to the right of the foot because the crowns of the willow and the leafy tree
// are lighter on their left. Both pass half their size as wide.
void shadeFoot(Artwork& art, Point foot, double wide) {
    art.tint(art.ellipse({foot.x + wide * 0.12, foot.y}, wide * 0.78, wide * 0.13).blurred(float(wide * 0.14)),
             0x1A2410, 0.5);
}

// A willow: a bent trunk under a dome of twigs that hang to the ground, the front ones lighter.
void willow(Artwork& art, Point foot, double size, Rgb colour, uint32_t seed) {
    shadeFoot(art, foot, size * 0.5);
    // The second control point lies straight above or below the end, so each stroke arrives there
    // vertically; this is what makes the twigs hang.
    const auto twig = [&](Point from, Point bend, Point to, double thick, Rgb tone) {
        art.tint(art.line(
                     [&](cairo_t* context) {
                         cairo_move_to(context, from.x, from.y);
                         cairo_curve_to(context, bend.x, bend.y, to.x, bend.y, to.x, to.y);
                     },
                     thick),
                 tone);
    };
    // Five strokes make the trunk. Their feet are only 0.012 of the size apart but their tops
    // 0.09, so they start almost as one and fan out into branches, each a little lighter than the
    // one before.
    const Point fork{foot.x + size * 0.05, foot.y - size * 0.5};
    for (int i = 0; i < 5; ++i)
        twig({foot.x + size * (i - 2) * 0.012, foot.y}, {foot.x - size * 0.06, foot.y - size * 0.25},
             {fork.x + size * (i - 2) * 0.09, fork.y - size * 0.2}, size * 0.045,
             Rgb(0x4A3624) * (0.8f + 0.1f * float(i)));
    constexpr int TWIGS = 320;
    for (int i = 0; i < TWIGS; ++i) {
        // A later twig has a higher near, which makes it lighter and starts it lower, so the front
        // of the crown is painted over the back.
        const double near = double(i) / TWIGS, side = Noise::dot(i, 1, seed) * 2 - 1;
        // The factor 0.92 keeps the dome from falling to nothing at its sides: it is 1 in the
        // middle and about 0.28 where side is 1 or -1.
        const double dome = std::sqrt(1 - side * side * 0.92);
        const Point top{foot.x + side * size * 0.3, foot.y - size * (0.6 + 0.34 * dome - 0.12 * near)};
        const double wide = side * size * (0.1 + 0.12 * Noise::dot(i, 2, seed));
        const Point tip{top.x + wide, foot.y - size * (0.1 + 0.34 * Noise::dot(i, 3, seed) * (0.4 + dome))};
        const float light = float(near) * 0.55f + Noise::dot(i, 4, seed) * 0.3f - float(side) * 0.12f;
        twig(top, {top.x + wide * 0.7, top.y - size * 0.03}, tip, size * 0.012,
             (colour * (0.62f + 0.4f * float(near))).towards(0xDDE59A, std::clamp(light - 0.25f, 0.0f, 0.5f)));
    }
}

} // namespace

// A pine: a bent trunk that grows thinner, and flat clouds of needles, lit from above or bearing snow.
void drawPine(Artwork& art, Point foot, double size, Rgb colour, double alpha, uint32_t seed, bool snow) {
    const auto random = [&](int i) { return double(Noise::dot(i, 7, seed)); };
    const double lean = (random(0) - 0.5) * 0.7;
    // The lean grows with the square of the height, so the trunk bends more the higher it gets,
    // while the sway shrinks to nothing at the top. A way of 0 is the ground and 1 the full size.
    const auto trunk = [&](double way) {
        return Point{foot.x + size * lean * way * way + size * 0.06 * std::sin(way * 6 + random(1) * 6) * (1 - way),
                     foot.y - size * way};
    };
    const Rgb bark = colour.towards(0x4A2C1A, 0.6f);
    const auto limb = [&](Point from, Point to, double thick) {
        art.tint(art.line(
                     [&](cairo_t* context) {
                         cairo_move_to(context, from.x, from.y);
                         cairo_line_to(context, to.x, to.y);
                     },
                     thick),
                 bark, alpha);
    };
    // The pieces end at 10/11 of the height, and their thickness falls from 0.062 to about 0.024
    // of the size. The topmost pad hides the open end.
    for (int i = 0; i < 10; ++i)
        limb(trunk(i / 11.0), trunk((i + 1) / 11.0), size * (0.062 - i * 0.0042));

    constexpr int PADS = 7;
    for (int i = 0; i < PADS; ++i) {
        // Pads sit left and right in turn, the last one in the middle. Way runs from 0.36 to 0.99,
        // and the width shrinks with it, so the tree tapers.
        const double way = 0.36 + i * 0.105, side = i == PADS - 1 ? 0 : i % 2 ? 1 : -1;
        const double wide = size * (0.36 - way * 0.21) * (0.8 + random(i + 2) * 0.45);
        const Point stem = trunk(std::min(way, 0.95));
        const Point middle{stem.x + side * wide * 0.75, stem.y - size * 0.03};
        // Drawn before its pad, so that the needles cover the end of the branch.
        limb(stem, {middle.x, middle.y + wide * 0.1}, size * 0.02);
        const Stencil pad = art.shape([&](cairo_t* context) { // bulging above, nearly flat below
            for (int j = 0; j < 44; ++j) {
                const double angle = j * 6.2831853 / 44, up = std::sin(angle);
                const double bulge = 1 + 0.2 * Noise::cloud(float(j) * 0.9f, float(i), seed + 11, 2);
                cairo_line_to(context, middle.x + std::cos(angle) * wide * bulge,
                              middle.y - up * wide * bulge * (up > 0 ? 0.42 : 0.16));
            }
            cairo_close_path(context);
        });
        art.wash(pad, [&](float x, float y) {
            // Light is 0 at the height of the pad's middle, 1 at its usual upper edge and about
            // -0.38 at the lower one, since 0.16 / 0.42 is 0.38. Negative light darkens the
            // needles below.
            const float light = std::clamp(float((middle.y - y) / (wide * 0.42)), -0.4f, 1.0f);
            const float needles = Noise::cloud((x + y * 0.5f) / 1.7f, y / 5, seed + 13, 2) * 0.16f;
            if (snow && light + needles > 0.42f)
                return Artwork::Tone{Rgb(0xC3D4E0).towards(0xFFFFFF, std::clamp(light, 0.0f, 1.0f)), float(alpha)};
            return Artwork::Tone{colour.towards(0xB9CF93, std::clamp(light * 0.36f + needles, 0.0f, 0.6f)) *
                                     (light < 0 ? 1 + light : 1),
                                 float(alpha)};
        });
    }
}

// A leafy tree or bush: clouds of leaves, the lower ones darker.
void drawLeafyTree(Artwork& art, Point foot, double size, Rgb colour, uint32_t seed) {
    shadeFoot(art, foot, size * 0.5);
    art.tint(art.rect({foot.x - size * 0.05, foot.y - size * 0.4, size * 0.1, size * 0.4}, size * 0.03), 0x4A3120);
    struct Cloud {
        double side, up, round; // shares of the size
    };
    // Listed roughly from the bottom up, because each cloud is painted over those before it and
    // the higher ones should overlap the lower.
    static constexpr Cloud CROWN[] = {{-0.24, 0.42, 0.17}, {0.25, 0.43, 0.17},  {0.02, 0.4, 0.18}, {-0.3, 0.57, 0.16},
                                      {0.3, 0.58, 0.16},   {-0.12, 0.56, 0.21}, {0.14, 0.57, 0.2}, {-0.19, 0.73, 0.16},
                                      {0.19, 0.72, 0.16},  {0.01, 0.72, 0.19},  {0.02, 0.86, 0.13}};
    const Rgb lit = colour.towards(0xFFF6CC, 0.6f);
    int number = 0;
    for (const Cloud& cloud : CROWN) {
        // This captures number by reference, so it has to be called before number is raised for
        // row below; a call after that would take the noise of the next cloud.
        const auto aside = [&](int way) { return (Noise::dot(number, way, seed) - 0.5) * 0.09; };
        const Point middle{foot.x + size * (cloud.side + aside(1)), foot.y - size * (cloud.up + aside(2))};
        const double round = size * (cloud.round + aside(3) * 0.4);
        const float row = float(++number);
        const Stencil crown = art.shape([&](cairo_t* context) {
            for (int j = 0; j < 36; ++j) {
                const double angle = j * 6.2831853 / 36,
                             bulge = 1 + 0.13 * Noise::cloud(float(j) * 1.1f, row, seed + 3, 2);
                cairo_line_to(context, middle.x + std::cos(angle) * round * bulge,
                              middle.y + std::sin(angle) * round * 0.86 * bulge);
            }
            cairo_close_path(context);
        });
        art.wash(crown, [&](float x, float y) {
            const float up = float((middle.y - y) / round), side = float((middle.x - x) / round);
            // Three parts add up: the height within the cloud, its left side, and the cloud's
            // place in the crown, which gives -0.11 for the lowest and about 0.14 for the highest.
            const float light = up * 0.34f + side * 0.12f + float(cloud.up - 0.6) * 0.55f;
            // The pattern is measured in the drawing's own units, not in shares of the size, so
            // leaves stay equally fine on small and large trees.
            const float leaves = Noise::cloud(x / 2.6f, y / 2.2f, seed + 5, 2) * 0.3f;
            return Artwork::Tone{(colour * (0.8f + std::clamp(light + leaves * 0.5f, -0.38f, 0.3f)))
                                     .towards(lit, std::clamp(light * 0.9f + leaves, 0.0f, 0.75f)),
                                 1};
        });
    }
}

// A tree that fills the height of its box: tree cherry. Also oak, pine (with "snow"), willow, plum, maple and ginkgo.
void Gardens::tree(Artwork& art, const Words& words) {
    const uint32_t seed = uint32_t(words.number("seed", 1)) * 77;
    const Point foot{art.width() / 2, art.height() * 0.93};
    // Pine is asked first, so it wins over every other kind that is named as well; willow comes
    // next.
    if (words.has("pine"))
        return drawPine(art, foot, art.height() * 0.86, 0x2C5A45, 1, seed, words.has("snow"));
    if (words.has("willow"))
        return willow(art, foot, art.height() * 0.94, 0x6F9350, seed);
    static const std::map<std::string, Rgb> LEAVES{
        {"oak", 0x5D8540}, {"cherry", 0xE58FA8}, {"plum", 0xF3D9DC}, {"maple", 0xC8502C}, {"ginkgo", 0xDDAE3A}};
    Rgb colour = LEAVES.at("oak");
    // The map goes through its names in alphabetical order and the last match stays: "cherry plum"
    // gives plum. Without a match the leaves are those of an oak.
    for (const auto& [name, leaves] : LEAVES)
        if (words.has(name))
            colour = leaves;
    drawLeafyTree(art, foot, art.height() * 0.82, colour, seed);
}

namespace {

const Rgb DEEP(0x25605E), SKY(0xDBE1D5); // what the water shows

} // namespace

// A pond that fills its box, with stones around it: pond lilies=8.
void Gardens::pond(Artwork& art, const Words& words) {
    const uint32_t seed = uint32_t(words.number("seed", 1)) * 91;
    const double width = art.width(), height = art.height();
    // The noise is read along a circle, so the wave at the end of a round meets the one at its
    // start without a step. Grown scales the outline about the middle of the box: 1 is the line of
    // the stones.
    const auto shoreAt = [&](double angle, double grown) {
        const double wave =
            1 + 0.1 * Noise::cloud(float(std::cos(angle)) * 1.4f, float(std::sin(angle)) * 1.4f, seed, 2);
        return Point{width / 2 + std::cos(angle) * (width / 2 - 14) * wave * grown,
                     height / 2 + std::sin(angle) * (height / 2 - 12) * wave * grown};
    };
    const auto shore = [&](double grown) {
        return art.shape([&](cairo_t* context) {
            for (int i = 0; i < 90; ++i) {
                const Point place = shoreAt(i * 6.2831853 / 90, grown);
                cairo_line_to(context, place.x, place.y);
            }
            cairo_close_path(context);
        });
    };
    // The earth reaches beyond the water, which is painted over it and leaves only a soft rim.
    art.tint(shore(1.04).blurred(4), 0x55462A, 0.8);
    const Stencil water = shore(0.97);
    art.wash(water, [&](float x, float y) {
        // Near is 0.5 at the far edge and 1 at the front, so ripples there are half as long and
        // half as high, as if seen from a low place.
        const float way = y / float(height), near = 0.5f + 0.5f * way;
        const float ripple = Noise::cloud(x / (46 * near), y / (4.5f * near), seed + 3, 3);
        Rgb colour = DEEP.towards(SKY, smoothStep(1.05f, 0.1f, way) * 0.62f + ripple * 0.14f);
        return Artwork::Tone{colour.towards(0xFFFFFF, smoothStep(0.42f, 0.62f, ripple) * 0.45f), 1};
    });
    art.innerShadow(water, 7, 9, 0.6, 0x14251E); // of its bank
    // The number follows the box: 300 by 140 gives 40 stones.
    const int stones = int((width + height) / 11);
    for (int i = 0; i < stones; ++i) {
        const double angle = (i + 0.5 * Noise::dot(i, 5, seed)) * 6.2831853 / stones;
        // The sine is positive in the lower half of the box, so stones at the front are larger
        // than those at the back.
        const double size = 4.5 + 5 * Noise::dot(i, 6, seed) + 2 * std::sin(angle);
        Paint stone = Paint::named("stone");
        stone.tone = 0.5f + 0.18f * Noise::dot(i, 7, seed);
        // Placed at 1, between the water's 0.97 and the earth's 1.04, the stones cover the seam
        // between the two.
        const Stencil round = art.ellipse(shoreAt(angle, 1), size * 1.25, size * 0.8);
        art.shadow(round, 2, 3, 0.5, 0x120C06);
        art.paint(round, stone.with(float(size * 0.7), stone.tone));
    }
    const int lilies = int(words.number("lilies", 8));
    for (int i = 0; i < lilies; ++i) {
        // With 8 lilies the limit is 4.8, so the first five go to the left group and three to the
        // right. Zero or fewer draws none.
        const double angle = (i < lilies * 0.6 ? 2.3 : 5.9) + Noise::dot(i, 8, seed) * 1.1; // in two groups
        const Point middle = shoreAt(angle, 0.35 + 0.42 * Noise::dot(i, 9, seed));
        const double size = 8 + 6 * Noise::dot(i, 10, seed);
        // The leaf is drawn around 0 in units of its own radius; half the scale for the height
        // makes it lie flat on the water.
        art.inside({size, 0, 0, size * 0.5, middle.x, middle.y}, [&] {
            const Stencil leaf =
                art.path("M 0.1 0 L 1 -0.25 C 1.1 0.6 0.5 1 0 1 C -0.6 1 -1 0.6 -1 0 C -1 -0.6 -0.6 -1 0 -1 "
                         "C 0.4 -1 0.8 -0.8 0.95 -0.5 Z");
            art.shadow(leaf, 1, 2, 0.5, 0x0A1A14);
            art.paint(leaf, Paint::of(i % 2 ? 0x5E9A4C : 0x7DB05A).with(1.5f, 0.5f));
        });
    }
}
