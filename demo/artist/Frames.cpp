#include "demo/artist/Kinds.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>

// Windows, panels, cells, bands and lines: what everything else lies on.

namespace {

Rect inner(const Rect& rect, double by) {
    return rect.grown(-by);
}

// The fret that turns a frame's corner: two nested hooks, drawn for the upper left corner and mirrored to the others.
void corners(Artwork& art, const Rect& frame, double size, const Paint& paint, double line, bool above = true) {
    const auto fret = [&](cairo_t* context) {
        cairo_move_to(context, 0, size);
        cairo_line_to(context, 0, 0);
        cairo_line_to(context, size, 0);
        const double a = size * 0.28, b = size * 0.62;
        cairo_move_to(context, a, size * 0.86);
        cairo_line_to(context, a, a);
        cairo_line_to(context, size * 0.86, a);
        cairo_move_to(context, b, a + (b - a) * 0.05);
        cairo_line_to(context, b, b);
        cairo_line_to(context, a + (b - a) * 0.05, b);
    };
    for (const int sideX : {1, -1}) {
        for (const int sideY : {1, -1}) {
            if (sideY > 0 && !above)
                continue;
            const Matrix place{double(sideX),
                               0,
                               0,
                               double(sideY),
                               sideX > 0 ? frame.x : frame.right(),
                               sideY > 0 ? frame.y : frame.bottom()};
            art.inside(place, [&] {
                const Stencil lines = art.line(fret, line);
                art.shadow(lines, 1, 1.5, 0.7);
                art.paint(lines, paint);
            });
        }
    }
}

// Waves like the scales of a fish, as they are woven into brocade: 1 on their lines, 0 between them.
float wavesAt(float x, float y, float step) {
    const float half = step / 2;
    for (int up = 0; up < 3; ++up) { // the lowest of the discs that cover a place is the one that shows
        const int row = int(std::floor(y / (half / 2))) + 2 - up;
        const float middleY = float(row) * half / 2 + half, shift = row % 2 ? half : 0;
        const float middleX = std::round((x - shift) / step) * step + shift;
        const float away = std::hypot(x - middleX, y - middleY);
        if (away > half)
            continue;
        const float ring = half / 3, off = std::abs(away - std::ceil(away / ring) * ring + 0.4f);
        return std::clamp(1.1f - off, 0.0f, 1.0f);
    }
    return 0;
}

// A thin line of metal around a rectangle, with its shadow.
void metalLine(Artwork& art, const Rect& rect, double radius, double width, const Paint& paint) {
    const Stencil ring = art.rect(rect, radius) - art.rect(inner(rect, width), std::max(0.0, radius - width));
    art.shadow(ring, 1, 1, 0.6);
    Paint even = paint.with(float(width), paint.tone);
    even.grain = 0;
    art.paint(ring, even);
}

} // namespace

// A whole window, with a band for its title at the top and fretted corners.
//   title=46  the height of the band    plain  without pattern
void Frames::window(Artwork& art, const Words& words) {
    const double title = words.number("title", 46);
    const bool plain = words.has("plain");
    const Rect all = art.area();
    Paint ground = words.nextPaint("lacquer");
    ground.relief = 0;
    ground.slope = 0.06f;
    art.paint(art.everything(), ground);

    // A lattice, hardly seen, that fades towards the middle.
    if (!plain) {
        const Point middle{all.width / 2, all.height / 2};
        const Stencil lattice = art.line(
            [&](cairo_t* context) {
                constexpr double STEP = 34;
                for (double y = title + 6; y < all.height + STEP; y += STEP) {
                    for (double x = 0; x < all.width + STEP; x += STEP) {
                        cairo_new_sub_path(context);
                        cairo_arc(context, x, y, STEP / 2 + 3, 0, 7);
                        cairo_new_sub_path(context);
                        cairo_arc(context, x, y, 5, 0, 7);
                    }
                }
            },
            0.9);
        art.wash(lattice, [&](float x, float y) {
            const double away = std::hypot((x - middle.x) / middle.x, (y - middle.y) / middle.y);
            return Artwork::Tone{Rgb(0xC89A60), float(std::clamp((away - 0.35) * 0.09, 0.0, 0.075))};
        });
    }
    // Light from above, and darkness around the edges.
    art.wash(
        art.everything(),
        [&](float x, float y) {
            const double across = (x - all.width / 2) / (all.width / 2), down = (y - title) / (all.height - title);
            return Artwork::Tone{Rgb(0xFFB27A), float(std::max(0.0, 0.085 - across * across * 0.05 - down * 0.16))};
        },
        Artwork::SCREEN);
    art.innerShadow(art.rect(all), 0, 46, 0.55);

    if (title > 0) {
        const Rect band{0, 0, all.width, title};
        Paint red = Paint::named("redlacquer");
        red.relief = 0;
        red.tone = 0.3f;
        red.slope = 0.2f;
        art.shadow(art.rect(band), 3, 10, 0.8);
        art.paint(art.rect(band), red);
        art.wash(art.rect(band), [&](float x, float y) { // strongest towards the ends and the top
            const double end = std::abs(x / all.width - 0.5) * 2;
            return Artwork::Tone{Rgb(0xE0A45C),
                                 float(wavesAt(x, y, 26) * (0.14 + 0.2 * end * end) * (1.1 - y / title))};
        });
        art.tint(art.rect({0, title * 0.5, all.width, title * 0.5}), 0, 0.12);
        const Paint gold = Paint::named("gold");
        const Stencil line = art.rect({0, title - 2, all.width, 2});
        art.paint(line, gold.with(1, 0.5f));
        art.tint(art.rect({0, title + 1, all.width, 1}), 0x7A5528, 0.7);
        art.tint(art.rect({0, title, all.width, 1}), 0, 0.8);
    }
    const Paint gold = Paint::named("oldgold");
    metalLine(art, inner(all, 2), 4, 1.6, gold);
    metalLine(art, inner(all, 7), 2, 1, gold.with(1, 0.36f));
    corners(art, inner(all, 7.5), 34, Paint::named("gold"), 1.7, title <= 0);
}

// A raised panel of any material with a line of gold around it.
//   radius=6  corners=0 (the size of frets)  line=1.5 (0: none)  shadow=0 (room for its own shadow)
void Frames::panel(Artwork& art, const Words& words) {
    const double radius = words.number("radius", 6), line = words.number("line", 1.5);
    const double fret = words.number("corners", 0), room = words.number("shadow", 0);
    const double alpha = words.number("alpha", 1);
    const Paint metal = words.paint("metal", "oldgold");
    Paint ground = words.nextPaint("lacquer");
    Rect all = inner(art.area(), room);
    all.height -= room / 2;
    const Stencil shape = art.rect(all, radius);
    if (room > 0)
        art.shadow(shape, room * 0.4, room, 0.75);
    ground.slope = float(words.number("slope", ground.slope));
    ground.grain = ground.texture == Paint::LACQUER ? 0 : ground.grain; // so that it can grow without streaks
    art.paint(shape, ground.with(0, float(words.number("tone", ground.tone))), alpha);
    art.innerShadow(shape, 0, words.number("depth", 9), 0.45);
    if (line > 0) {
        metalLine(art, all, radius, line, metal);
        art.tint(art.rect(inner(all, line), radius - line) - art.rect(inner(all, line + 1), radius - line - 1), 0, 0.5);
    }
    if (fret > 0)
        corners(art, inner(all, line + 3.5), fret, Paint::named("gold"), 1.4);
}

// A sunken place in a panel: lists, numbers and input fields lie in it.
//   radius=4  alpha=0.55  depth=5
void Frames::inset(Artwork& art, const Words& words) {
    const double radius = words.number("radius", 4), depth = words.number("depth", 5);
    const Rect all = art.area();
    const Rect hole{all.x, all.y, all.width, all.height - 1};
    // The lower edge catches the light.
    art.tint(art.rect(all, radius) - art.rect(hole, radius), 0xB98A5A, 0.35);
    const Stencil shape = art.rect(hole, radius);
    art.tint(shape, words.colour("colour", 0x0A0504), words.number("alpha", 0.55));
    art.innerShadow(shape, depth * 0.4, depth, 0.8);
    const double line = words.number("line", 1);
    if (line > 0)
        art.tint(shape - art.rect(inner(hole, line), radius - line), words.colour("edge", 0x5B4128), 0.75);
}

// What floats above a window: tips, menus, notices.
//   header=0  the height of a band of its own at the top, of redlacquer or another paint
void Frames::tip(Artwork& art, const Words& words) {
    const double header = words.number("header", 0), fret = words.number("corners", 12);
    const Rect all = inner(art.area(), 3).moved(0, -1);
    const Stencil shape = art.rect(all, 5);
    art.shadow(shape, 2, 4, 0.8);
    art.tint(shape, 0x1B0F0B, 0.96);
    const Stencil top = art.rect({all.x, all.y, all.width, 14}, 5) * shape;
    art.wash(top, [&](float, float y) {
        return Artwork::Tone{Rgb(0x9C6A48), float(std::max(0.0, 0.3 - (y - all.y) * 0.022))};
    });
    if (header > 0) {
        const Stencil band = art.rect({all.x, all.y, all.width, header - 4}, 5) * shape;
        art.paint(band, words.nextPaint("redlacquer").with(0, 0.34f));
        art.wash(band, [&](float x, float y) {
            return Artwork::Tone{
                Rgb(0xE0A45C), float(wavesAt(x, y, 24) * 0.11 * (1.2 - y / header) * std::sin(x / all.width * 3.1416))};
        });
        art.tint(art.rect({all.x, header - 4, all.width, 1.5}), 0xD3A449, 0.85);
        art.shadow(art.rect({all.x + 2, header - 3, all.width - 4, 2}), 1, 3, 0.6);
    }
    metalLine(art, all, 5, 1.5, Paint::named("gold"));
    if (fret > 0)
        corners(art, inner(all, 3.5), fret, Paint::named("gold"), 1.2);
}

// Parchment to read from, on rollers when it is tall enough.
//   edge=0.35 (how brown)  rollers=0 (their height)
void Frames::scroll(Artwork& art, const Words& words) {
    const double rollers = words.number("rollers", 0), edge = words.number("edge", 0.45);
    const Paint paper = words.nextPaint("parchment");
    const Rect all = art.area();
    const Rect sheet{rollers > 0 ? 8.0 : 0, rollers / 2, all.width - (rollers > 0 ? 16 : 0), all.height - rollers};
    const Stencil shape = art.rect(sheet, words.number("radius", rollers > 0 ? 0 : 4));
    art.paint(shape, paper.with(0, paper.tone));
    art.innerShadow(shape, 0, words.number("depth", 16), edge, 0x6B431B);
    art.innerShadow(shape, 0, 3, edge, 0x3B210C);
    if (rollers <= 0)
        return;
    for (const double y : {0.0, all.height - rollers}) {
        const Stencil roll = art.rect({6, y + 1, all.width - 12, rollers - 2}, 3);
        art.shadow(roll, 2, 5, 0.6);
        art.paint(roll, Paint::named("wood").with(float(rollers / 2), 0.42f));
        for (const double x : {0.0, all.width - 12}) {
            const Stencil knob = art.rect({x, y + 0.5, 12, rollers - 1}, 3);
            art.paint(knob, Paint::named("gold").with(float(rollers / 2), 0.5f));
        }
    }
}

// A dark band across the whole window: dialogs and results lie on it.
//   line=2  fade (soft at the top and bottom)  ends (soft at the left and right)  alpha=0.94
void Frames::band(Artwork& art, const Words& words) {
    const double line = words.number("line", 2), alpha = words.number("alpha", 0.94);
    const bool soft = words.has("fade"), ends = words.has("ends");
    const Rect all = art.area();
    const auto across = [&](float x) { // how much is left at the ends
        const double way = std::clamp(std::min(x / all.width, 1 - x / all.width) / 0.22, 0.0, 1.0);
        return float(ends ? way * way * (3 - 2 * way) : 1);
    };
    Paint ground = words.nextPaint("lacquer").with(0, 0.42f);
    ground.slope = 0.14f;
    Stencil shape = art.everything();
    if (soft) {
        for (int y = 0; y < shape.height; ++y) {
            const double edge = std::min(y, shape.height - 1 - y) / (shape.height * 0.18);
            const double share = std::clamp(edge, 0.0, 1.0);
            std::fill_n(shape.row(y), shape.width, float(share * share * (3 - 2 * share)));
        }
    }
    if (ends)
        for (int y = 0; y < shape.height; ++y)
            for (int x = 0; x < shape.width; ++x)
                shape.row(y)[x] *= across(float(x) / float(art.dotsPerPx()));
    art.paint(shape, ground, alpha);
    if (all.height > 80)
        art.wash(shape, [&](float x, float y) {
            const double end = std::max(0.0, std::abs(x / all.width - 0.5) * 2 - 0.35);
            return Artwork::Tone{Rgb(0xC98A50), float(wavesAt(x, y, 32) * 0.11 * end)};
        });
    if (line <= 0)
        return;
    const double room = soft ? all.height * 0.09 : 0;
    for (const double y : {room, all.height - line - room}) {
        const double in = y < all.height / 2 ? y + line + 2 : y - 3;
        const Paint gold = Paint::named("gold");
        art.wash(art.rect({0, y, all.width, line}), [&](float x, float height) {
            return Artwork::Tone{gold.at(height - y < line / 2 ? 0.72f : 0.36f), across(x)};
        });
        art.wash(art.rect({0, in, all.width, 1}), [&](float x, float) {
            return Artwork::Tone{Rgb(0x8A6532), 0.6f * across(x)};
        });
    }
    art.wash(art.rect({0, room + line, all.width, 40}), [&](float x, float y) {
        return Artwork::Tone{Rgb(0), float(std::max(0.0, 0.5 - (y - room - line) / 24)) * across(x)};
    });
}

// A place for one item or head.
//   radius=5  lit (a lighter ground)  light=sapphire (of the glow inside, for qualities)
void Frames::cell(Artwork& art, const Words& words) {
    const double radius = words.number("radius", 5);
    const Rect all = art.area();
    const bool lit = words.has("lit"), pressed = words.has("pressed");
    art.paint(art.rect(all, radius), Paint::named("oldgold").with(1.2f, 0.3f));
    art.tint(art.rect(inner(all, 1.2), radius - 1), 0x0C0604, 1);
    const Stencil ground = art.rect(inner(all, 2), radius - 1.5);
    art.paint(ground, words.nextPaint(lit ? "brownlacquer" : "lacquer").with(0, pressed ? 0.3f : 0.44f));
    const bool special = !words.text("light").empty();
    const Rgb light = words.colour("light", 0xB07A4C);
    art.wash(ground, [&](float x, float y) {
        const double away = std::hypot(x / all.width - 0.5, y / all.height - 0.6);
        return Artwork::Tone{light, float(std::max(0.0, special ? 0.75 - away * 1.05 : 0.26 - away * 0.5))};
    });
    art.innerShadow(ground, 2, 7, 0.75);
}

// A frame with nothing inside: qualities of items, and what marks the chosen one.
//   width=3  radius=5  glow=0 (its size, in the frame's colour)  corners=0 (thick corner pieces of that length)
void Frames::border(Artwork& art, const Words& words) {
    const double width = words.number("width", 3), radius = words.number("radius", 5), glow = words.number("glow", 0);
    const double pieces = words.number("corners", 0), room = words.number("room", glow * 1.5);
    Paint paint = words.nextPaint("gold");
    paint.grain /= 3;
    const Rect all = inner(art.area(), room);
    const Stencil hole = art.rect(inner(all, width), std::max(0.0, radius - width));
    const Stencil ring = art.rect(all, radius) - hole;
    if (glow > 0)
        art.glow(ring, glow, words.colour("light", paint.tones[3]), 0.75);
    else
        art.tint((art.rect(inner(all, -1), radius) - art.rect(inner(all, width + 1), radius - width)), 0, 0.55);
    art.paint(ring, paint.with(float(width * 0.7), paint.tone));
    if (pieces <= 0)
        return;
    const double thick = width * 1.7;
    const Stencil fat = art.rect(all, radius) - art.rect(inner(all, thick), 1);
    for (const double x : {all.x, all.right() - pieces})
        for (const double y : {all.y, all.bottom() - pieces}) {
            const Stencil piece = fat * art.rect({x, y, pieces, pieces});
            art.shadow(piece, 1, 2, 0.7);
            art.paint(piece, paint.with(float(thick * 0.6), paint.tone + 0.05f));
        }
}

// A line between two parts; wider than tall it lies, else it stands. Its ends fade.
//   fade=0.25  knot (an ornament in its middle)
void Frames::divider(Artwork& art, const Words& words) {
    const Rect all = art.area();
    const bool lies = all.width >= all.height;
    const double fade = words.number("fade", 0.25), length = lies ? all.width : all.height;
    const double middle = (lies ? all.height : all.width) / 2;
    const Paint paint = words.nextPaint("oldgold");
    const auto strip = [&](double from, double thick, Rgb colour, double alpha) {
        const Rect rect = lies ? Rect{0, from, all.width, thick} : Rect{from, 0, thick, all.height};
        art.wash(art.rect(rect), [&](float x, float y) {
            const double place = (lies ? x : y) / length;
            const double end = fade > 0 ? std::clamp(std::min(place, 1 - place) / fade, 0.0, 1.0) : 1;
            return Artwork::Tone{colour, float(alpha * end)};
        });
    };
    const double thick = words.number("width", 1);
    const double from = std::floor(middle - thick / 2);
    strip(from - 1, 1, 0x000000, 0.55);
    strip(from, thick, paint.tones[2], 1);
    strip(from + thick, 1, 0x000000, 0.7);
    if (words.has("knot")) {
        const Point place = lies ? Point{all.width / 2, middle} : Point{middle, all.height / 2};
        const double size = std::min(6.0, middle - 0.5);
        const Stencil knot = art.shape([&](cairo_t* context) {
            cairo_move_to(context, place.x - size * 1.6, place.y);
            cairo_line_to(context, place.x, place.y - size);
            cairo_line_to(context, place.x + size * 1.6, place.y);
            cairo_line_to(context, place.x, place.y + size);
            cairo_close_path(context);
        });
        art.paint(knot, Paint::named("gold").with(float(size), 0.5f));
    }
}

// A soft light over a row or cell: strongest in the middle, gone at the left and right ends.
//   alpha=0.5  fade=0.3
void Frames::highlight(Artwork& art, const Words& words) {
    const Rect all = art.area();
    const Rgb colour = words.colour("colour", 0xD79A4A);
    const double fade = words.number("fade", 0.3), alpha = words.number("alpha", 0.5);
    const bool lines = !words.has("soft");
    art.wash(art.everything(), [&](float x, float y) {
        const double end = std::min(x, float(all.width) - x) / all.width / std::max(fade, 0.001);
        double strength = alpha * std::clamp(end, 0.0, 1.0);
        const double edge = std::min(y, float(all.height) - y);
        strength *= lines && edge < 1.2 ? 1.5 : 0.45 + 0.35 * std::abs(y / all.height - 0.5) * 2;
        return Artwork::Tone{colour, float(std::min(1.0, strength))};
    });
}

// The filling of a progress bar, or (with "ground") what it runs in.
void Frames::bar(Artwork& art, const Words& words) {
    const Rect all = art.area();
    const double radius = words.number("radius", std::min(3.0, all.height / 3));
    if (words.has("ground")) {
        const Stencil shape = art.rect(all, radius);
        art.tint(shape, 0x5A4026, 1);
        const Stencil hole = art.rect(inner(all, 1), radius - 1);
        art.tint(hole, 0x0B0605, 1);
        art.innerShadow(hole, 1, 2.5, 0.8);
        return;
    }
    const Paint paint = words.nextPaint("jade");
    const Stencil shape = art.rect(all, radius);
    art.wash(shape, [&](float, float y) {
        const double place = y / all.height; // a tube: light above its middle, dark below
        const double tone = place < 0.42 ? 0.55 + place * 0.6 : 0.72 - (place - 0.42) * 0.85;
        return Artwork::Tone{paint.at(float(tone)), 1};
    });
    art.tint(art.rect({0, 0, all.width, 1}, 0) * shape, 0xFFFFFF, 0.28);
}
