/*
 * Draws one building into an Artwork from a set of words, painting from back to front so that
 * later parts hide the joins of earlier ones. The one public method reads the words, derives a
 * single length from the picture's size and lays the ground shadow and the base or gate wall. It
 * then climbs storey by storey, carrying a foot height and a width that shrink as it goes. The
 * helpers take positions in px and scale nearly all details by that length, so proportions hold at
 * different picture sizes. They keep no state of their own: what they share is the Artwork and a
 * constant Style.
 */
#include "demo/artist/Kinds.h"
#include "demo/artist/Noise.h"
#include "demo/artist/Outline.h"
#include "runtime/base/Bytes.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>

// Houses, halls, towers and gates with swinging roofs, as they stand in cities and camps.

namespace {

// Filled by position in building(), so the order of the fields matters. The unit must be above
// zero before a helper gets the style, since loops step by it and counts are divided by it.
struct Style {
    Paint roof, wall, beam, stone, gold;
    double unit; // px that a column is thick
};

// The shadow goes down first so that the paint covers its inner part. The relief given here
// replaces the paint's own while its tone is kept, so callers set a tone through the paint and a
// relief through the argument.
void lay(Artwork& art, const Stencil& shape, const Paint& paint, double relief, double shadow = 3) {
    art.shadow(shape, shadow * 0.6, shadow, 0.55, 0x120805);
    art.paint(shape, paint.with(float(relief), paint.tone));
}

// A roof over `width` whose eaves swing up; its ridge is `ridge` wide. `y` is where the eaves hang in the middle.
void drawRoof(Artwork& art, double middle, double y, double width, double ridge, double height, const Style& style) {
    // Half widths of the eaves and of the ridge. The corners end 0.3 of the roof's height above
    // the middle of the eaves.
    const double half = width / 2, top = ridge / 2, swing = height * 0.3, unit = style.unit;
    // The slope at a share of the way from one end of the eaves to the other, and from the ridge (0) down (1).
    const auto at = [&](double across, double down) {
        // The side runs from -1 at the left to 1 at the right. The bend goes from 0 at the ridge
        // to exactly 1 at the eaves, as 0.45 and 0.55 add up to 1, so the middle of the eaves
        // lands on y.
        const double side = across * 2 - 1, bend = down * down * 0.45 + down * 0.55;
        const double x = middle + side * (top + (half - top) * std::pow(down, 1.35));
        // The cube keeps the middle nearly level and lifts the ends: halfway to a corner the lift
        // is 0.125 of the swing, at the corner all of it. The squared share leaves the ridge
        // straight.
        const double lift = swing * std::pow(std::abs(side), 3.0) * down * down;
        return Point{x, y - height + height * bend - lift};
    };
    // The outline runs down the left edge, along the eaves and up the right edge; closing it draws
    // the ridge. With no current point, cairo takes the first line_to as a move_to.
    const Stencil slope = art.shape([&](cairo_t* context) {
        for (int i = 0; i <= 20; ++i)
            cairo_line_to(context, at(0, i / 20.0).x, at(0, i / 20.0).y);
        for (int i = 0; i <= 30; ++i)
            cairo_line_to(context, at(i / 30.0, 1).x, at(i / 30.0, 1).y);
        for (int i = 20; i >= 0; --i)
            cairo_line_to(context, at(1, i / 20.0).x, at(1, i / 20.0).y);
        cairo_close_path(context);
    });
    // The picture is hardly wider than the eaves, and their shadow ends softly within it.
    const double soft = unit * 2;
    art.shadow(slope * art.rect({soft, 0, art.width() - 2 * soft, art.height()}), unit * 1.4, soft, 0.75, 0x0C0503);
    // A copy, so that the changes stay out of the style that later roofs use.
    Paint tiles = style.roof;
    tiles.relief = float(unit * 0.8);
    tiles.slope = -0.12f; // the lower tiles lie flatter and catch more light
    art.paint(slope, tiles);
    // Rows of round tiles, and the light on each.
    const int rows = std::max(7, int(width / (unit * 1.15)));
    // The first and last rows are left out because they would run along the roof's own edges; the
    // round ends further down do include both corners.
    for (int i = 1; i < rows; ++i) {
        const double across = double(i) / rows;
        const auto row = [&](double shift, double thick) {
            return art.line(
                       [&](cairo_t* context) {
                           for (int j = 1; j <= 12; ++j) {
                               const Point place = at(across, j / 12.0);
                               cairo_line_to(context, place.x + shift, place.y);
                           }
                       },
                       thick) *
                   slope;
        };
        art.tint(row(0, unit * 0.24), style.roof.tones[0], 0.55);
        art.tint(row(-unit * 0.26, unit * 0.14), style.roof.tones[3], 0.4);
    }
    // Drawn after the rows, so that the ends cover where the lines stop.
    for (int i = 0; i <= rows; ++i) { // the round ends of the tiles
        const Point end = at(double(i) / rows, 1);
        lay(art, art.ellipse({end.x, end.y}, unit * 0.34, unit * 0.36), style.gold, unit * 0.2, 1);
    }
    const Stencil eaves = art.line(
        [&](cairo_t* context) {
            for (int i = 0; i <= 30; ++i)
                cairo_line_to(context, at(i / 30.0, 0.985).x, at(i / 30.0, 0.985).y - unit * 0.2);
        },
        unit * 0.3);
    art.paint(eaves, style.gold.with(float(unit * 0.15), 0.46f));
    // The ridge with its curled ends.
    Paint edge = style.roof;
    edge.tone += 0.08f;
    lay(art, art.rect({middle - top - unit * 0.3, y - height - unit * 0.7, ridge + unit * 0.6, unit * 1.1}, unit * 0.3),
        edge, unit * 0.4, 2);
    for (const int side : {-1, 1}) {
        // The matrix scales the path by the unit and puts its origin at the ridge's end; a side of
        // -1 mirrors it, so one path serves both curls.
        art.inside({side * unit, 0, 0, unit, middle + side * top, y - height}, [&] {
            lay(art,
                art.path("M -0.6 0.4 C 0.2 0.4 0.9 0 0.9 -0.9 C 0.9 -1.7 0.2 -2 -0.3 -1.5 C 0.1 -1.5 0.3 -1.2 0.1 -0.8 "
                         "C -0.1 -0.5 -0.5 -0.7 -0.9 -0.7 Z"),
                style.gold, unit * 0.25, 1.5);
        });
    }
}

// Columns, lattice windows and a door between the ground and the eaves.
void drawStorey(Artwork& art, const Rect& box, const Style& style, bool open) {
    const double unit = style.unit;
    lay(art, art.rect(box), style.wall, 0, 2);
    // Setting the lowest bit turns an even count into the next odd one and 0 into 1. A box 20
    // units wide gives 3.85, rounded to 4, so 5 bays of 4 units each.
    const int bays =
        std::max(1, int(std::lround(box.width / (unit * 5.2))) | 1); // an odd number, so that a door is in the middle
    const double bay = box.width / bays;
    for (int i = 0; i < bays; ++i) {
        // The margin of 0.75 units leaves room for half a column, 0.5, and for the frame of 0.18.
        // A doorway reaches the floor, while a window stops 1.5 units above it.
        const Rect hole{box.x + i * bay + unit * 0.75, box.y + unit * 0.7, bay - unit * 1.5,
                        box.height - unit * (i == bays / 2 && open ? 0.7 : 2.2)};
        // Upper storeys can be too narrow or low for an opening. Leaving here also keeps the
        // divisions by the hole's width and height away from zero.
        if (hole.width < unit || hole.height < unit)
            continue;
        lay(art, art.rect(hole.grown(unit * 0.18)), style.beam, unit * 0.15, 1);
        if (i == bays / 2 && open) { // a dark doorway with light deep inside
            art.tint(art.rect(hole), 0x140A06);
            art.wash(art.rect(hole), [&](float x, float y) {
                // Distance from a point a little below the doorway's centre, in shares of its
                // size; the light is gone at about 0.54.
                const double away = std::hypot((x - hole.x) / hole.width - 0.5, (y - hole.y) / hole.height - 0.62);
                return Artwork::Tone{Rgb(0xFFA23E), float(std::max(0.0, 0.75 - away * 1.4))};
            });
            continue;
        }
        art.wash(art.rect(hole), [&](float, float y) {
            return Artwork::Tone{Rgb(0xF2C879).towards(0xA86A2C, float((y - hole.y) / hole.height)), 1};
        });
        const double step = unit * 0.95;
        const Stencil lattice = art.line(
            [&](cairo_t* context) {
                // Starts one step in, so that no bar doubles the frame's edge.
                for (double x = hole.x + step; x < hole.right(); x += step) {
                    cairo_move_to(context, x, hole.y);
                    cairo_line_to(context, x, hole.bottom());
                }
                for (double y = hole.y + step; y < hole.bottom(); y += step) {
                    cairo_move_to(context, hole.x, y);
                    cairo_line_to(context, hole.right(), y);
                }
            },
            unit * 0.2);
        art.tint(lattice, style.beam.tones[1], 0.95);
    }
    for (int i = 0; i <= bays; ++i) {
        // Columns stand centred on the bay lines, but the outer two are pulled in until they jut
        // out just 0.2 units. std::clamp needs its bounds in order, so the box must be at least
        // 0.6 units wide.
        const double x = std::clamp(box.x + i * bay - unit / 2, box.x - unit * 0.2, box.right() - unit * 0.8);
        lay(art, art.rect({x, box.y, unit, box.height}, unit * 0.2), style.beam, unit * 0.45, 2);
        art.tint(art.rect({x - unit * 0.1, box.bottom() - unit * 0.5, unit * 1.2, unit * 0.5}, unit * 0.15),
                 style.stone.tones[3], 0.9);
    }
    lay(art, art.rect({box.x - unit * 0.3, box.y, box.width + unit * 0.6, unit * 0.62}), style.gold.with(0, 0.36f),
        unit * 0.2, 1.5);
    // The shadow of the roof above.
    art.wash(
        art.rect({box.x - unit, box.y, box.width + 2 * unit, box.height * 0.6}),
        [&](float, float y) {
            // Fades to nothing at 0.33 of the storey's height, well before the rectangle ends at
            // 0.6, so no edge shows.
            return Artwork::Tone{Rgb(0x0A0402), float(std::max(0.0, 0.6 - (y - box.y) / (box.height * 0.55)))};
        },
        Artwork::MULTIPLY);
}

void drawBase(Artwork& art, const Rect& box, const Style& style) {
    const double unit = style.unit;
    lay(art, art.rect(box, unit * 0.15), style.stone, unit * 0.3, 3);
    for (double y = box.y + unit; y < box.bottom() - 2; y += unit) // courses of blocks
        art.tint(art.rect({box.x, y, box.width, std::max(0.7, unit * 0.09)}), 0x1D1A15, 0.5);
    const double wide = std::min(box.width * 0.3, unit * 7);
    // A hall's base of 1.8 units gives 3 steps; a house's 0.8 would give 1 and is raised to 2.
    const int steps = std::max(2, int(box.height / (unit * 0.5)));
    for (int i = 0; i < steps; ++i) {
        // Going down, each step is 0.3 units wider on both sides and a little darker than the one
        // above.
        const double y = box.y + box.height * i / steps, more = unit * 0.3 * i;
        Paint step = style.stone;
        step.tone += 0.14f - 0.02f * float(i);
        lay(art, art.rect({box.x + box.width / 2 - wide / 2 - more, y, wide + 2 * more, box.height / steps}), step,
            unit * 0.15, 1.5);
    }
}

void drawSign(Artwork& art, Point middle, double width, const std::string& text, const Style& style) {
    const double height = width * 0.3;
    const Rect board{middle.x - width / 2, middle.y - height / 2, width, height};
    // The gold board is larger by a tenth of the height on each side, which leaves a rim around
    // the lacquer painted over it.
    lay(art, art.rect(board.grown(height * 0.1), height * 0.12), style.gold, height * 0.08, 3);
    art.paint(art.rect(board, height * 0.06), Paint::named("lacquer").with(0, 0.42f));
    drawText(art, art.text(text, "title", height * 0.66, middle, width * 0.88), style.gold.with(1, 0.6f), 0.6);
}

void drawLantern(Artwork& art, Point top, double size) {
    art.tint(art.line(
                 [&](cairo_t* context) {
                     cairo_move_to(context, top.x, top.y - size * 0.6);
                     cairo_line_to(context, top.x, top.y + size * 1.7);
                 },
                 size * 0.08),
             0x2A140A);
    // The lamp covers the middle of the cord drawn before it, so the cord shows only above and
    // below.
    const Stencil lamp = art.ellipse({top.x, top.y + size * 0.5}, size * 0.55, size * 0.48);
    art.glow(lamp, size * 1.4, 0xFF8A3A, 0.55);
    art.paint(lamp, Paint::named("cinnabar").with(float(size * 0.3), 0.58f));
    for (const double y : {0.0, 0.92})
        art.tint(art.rect({top.x - size * 0.26, top.y + size * y, size * 0.52, size * 0.14}), 0xE2B65C);
}

// What stands in the picture, in px.
struct Site {
    double middle, foot; // of the building
    double width, height;
};

// A wall with an arch, and battlements.
void drawGateWall(Artwork& art, const Site& site, double base, const Style& style) {
    const double unit = style.unit, y = site.foot - base;
    const Rect wall{site.middle - site.width * 0.47, y, site.width * 0.94, base};
    lay(art, art.rect(wall), style.stone, unit * 0.4, 4);
    for (double row = 0; row < base / unit; ++row)
        for (double x = wall.x + (int(row) % 2 ? unit * 0.9 : 0); x < wall.right(); x += unit * 1.8)
            art.tint((art.rect({x, y + row * unit, 1, unit}) + art.rect({x, y + row * unit, unit * 1.8, 1})) *
                         art.rect(wall),
                     0x1A1712, 0.35);
    for (double x = wall.x; x < wall.right() - unit; x += unit * 2)
        lay(art, art.rect({x, y - unit * 1.1, unit * 1.2, unit * 1.3}, 1), style.stone, unit * 0.3, 2);

    // The passage is as wide as this value and about 1.01 times as high, so it takes at most 0.73
    // of the wall's height and stays below the battlements.
    const double arch = std::min(base * 0.72, site.width * 0.2), middle = site.middle, foot = site.foot;
    // The ten numbers fill the # marks in order: start, left side, the curve's three points, right
    // side.
    const Stencil way = art.path(outline("M # # V # C # # # # # # V # Z", middle - arch * 0.5, foot, foot - arch * 0.6,
                                         middle - arch * 0.5, foot - arch * 1.15, middle + arch * 0.5,
                                         foot - arch * 1.15, middle + arch * 0.5, foot - arch * 0.6, foot));
    // The spread is given in dots, hence the factor. The dark passage painted next leaves just
    // this rim of stone visible.
    lay(art, way.spread(float(unit * 0.5 * art.dotsPerPx())), style.stone.with(1, 0.68f), unit * 0.3, 2);
    art.tint(way, 0x120805);
    art.wash(way, [&](float, float row) {
        return Artwork::Tone{Rgb(0xC2763A), float(std::max(0.0, 0.5 - (foot - row) / arch * 0.7))};
    });
}

// Open to all sides: two posts and a counter.
void drawStall(Artwork& art, double middle, double y, double wide, double storey, const Style& style) {
    const double unit = style.unit;
    for (const double x : {middle - wide / 2, middle + wide / 2 - unit})
        lay(art, art.rect({x, y - storey, unit, storey}, 1), style.beam, unit * 0.4, 2);
    lay(art, art.rect({middle - wide / 2 - unit * 0.5, y - storey * 0.45, wide + unit, storey * 0.45}, 2),
        Paint::named("wood"), unit * 0.4, 3);
}

void drawFlag(Artwork& art, const Site& site, const std::string& paint, double unit) {
    // The cloth is 4 units long, so the pole stands 4 units in and the cloth's tip ends at 0.46 of
    // the width from the middle.
    const double x = site.middle + site.width * 0.46 - unit * 4, top = site.foot - site.height * 0.86;
    lay(art, art.rect({x, top, unit * 0.35, site.foot - top - unit}, 1), Paint::named("wood"), 1, 2);
    art.inside({unit, 0, 0, unit, x, top}, [&] {
        lay(art, art.path("M 0.2 0.4 C 1.4 -0.2 2.4 1 4 0.4 L 3.5 2 L 4 3.6 C 2.6 4.2 1.4 3 0.2 3.6 Z"),
            Paint::named(paint), unit * 0.4, 2);
    });
}

} // namespace

// building hall: its foot is the lower edge of the picture.
//   hall house tower gate stall    what it is
//   roofs=1..4  roof=jade  wall=parchment  beam=redlacquer  sign="Tavern"  lanterns  flag=redsilk
void Buildings::building(Artwork& art, const Words& words) {
    const bool tower = words.has("tower"), gate = words.has("gate"), house = words.has("house"),
               stall = words.has("stall");
    // The result is not used: a hall is what gets drawn when none of the other kinds is named.
    words.has("hall");
    Style style{words.paint("roof", "greentiles"),
                words.paint("wall", "plaster"),
                words.paint("beam", "redlacquer"),
                Paint::named("stone"),
                Paint::named("gold"),
                0};
    style.beam.tone += 0.08f;
    // Without a number a tower has 3 roofs, a gate or hall 2, a house or stall 1.
    const int roofs = int(words.number("roofs", tower ? 3 : gate || (!house && !stall) ? 2 : 1));
    const std::string sign = words.text("sign"), flag = words.text("flag");
    const bool lanterns = words.has("lanterns");
    const Site site{art.width() / 2, art.height() - 3, art.width() - 8, art.height() - 6};
    // The names bind to the fields of Site by position, so reordering that struct would swap
    // values here without an error.
    const auto& [middle, foot, width, height] = site;
    // The tighter of width and height decides, so that the details fit both ways.
    style.unit = std::min(width / (tower ? 15 : 24), height / 17);
    const double unit = style.unit;

    art.tint(art.ellipse({middle, foot - unit * 0.3}, width * 0.45, unit * 0.7).blurred(float(unit * 1.6)), 0, 0.6);
    const double base = gate ? height * 0.36 : unit * (house || stall ? 0.8 : 1.8);
    double y = foot - base, wide = width * (gate ? 0.84 : 0.8);
    if (gate) {
        drawGateWall(art, site, base, style);
        y -= unit * 0.3;
        wide = width * 0.6;
    } else {
        drawBase(art, {middle - width * 0.46, y, width * 0.92, base}, style);
    }

    // Storeys from the ground up, each narrower than the one below; all together they fill the height that is left.
    const double left = y - (foot - height) - unit * 1.4;
    double shares = 0;
    for (int i = 0; i < roofs; ++i)
        shares += std::pow(0.8, i);
    for (int i = 0; i < roofs; ++i) {
        // Each floor gets 0.8 of the share of the one below. Two roofs give shares of 1 and 0.8,
        // so 0.556 and 0.444 of the height.
        const double part = left * std::pow(0.8, i) / shares;
        const bool last = i == roofs - 1;
        // An upper storey starts at 0.8 of the roof below, in front of its ridge. The storey gains
        // the 0.2 saved, so storey and climb over the roof add up to exactly this part, and all
        // parts to the height left.
        const double roof = part * (last ? 0.56 : 0.42), storey = part - roof * (last ? 1 : 0.8);
        if (stall)
            drawStall(art, middle, y, wide, storey, style);
        else
            drawStorey(art, {middle - wide / 2, y - storey, wide, storey}, style, i == 0 && !gate);
        // The overhang is a fixed number of units, so it can outgrow the picture: with a unit of
        // 1/24 of the width, a hall's lowest eaves reach 1.008 of it and are cut to the full
        // width.
        const double eaves = wide * 1.02 + unit * (tower ? 3.4 : 4.6);
        drawRoof(art, middle, y - storey + unit * 0.9, std::min(eaves, width),
                 last ? wide * (tower ? 0.12 : 0.62) : wide * 0.86, roof + unit * 0.5, style);
        if (i == 0 && lanterns)
            for (const double side : {-0.36, 0.36})
                drawLantern(art, {middle + wide * side, y - storey + unit * 1.5}, unit * 1.3);
        // With several roofs the sign hangs halfway up the second storey, otherwise just under the
        // only eaves. It comes after the roof, which would otherwise cover it.
        if (i == (roofs > 1 ? 1 : 0) && !sign.empty())
            drawSign(art, {middle, roofs > 1 ? y - storey * 0.5 : y - storey + unit * 1.2},
                     std::min(wide * 0.62, unit * 11), sign, style);
        // Must match the split above, or the floors would no longer meet the top.
        y -= storey + roof * (last ? 1 : 0.8);
        wide *= tower ? 0.82 : 0.66;
    }
    // After the loop y is the top of the last roof, where the gold knob sits.
    if (tower)
        lay(art, art.ellipse({middle, y - unit * 0.2}, unit * 0.5, unit * 0.8), style.gold, unit * 0.4, 1);
    if (!flag.empty())
        drawFlag(art, site, flag, unit);
}
