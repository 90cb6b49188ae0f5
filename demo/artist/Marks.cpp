/*
 * Paints marks onto an Artwork from settings written as words. Symbols, lettering, coins, seals
 * and beads are built as stencils and laid from back to front, with shadow or glow first, then the
 * dark edge, then the painted face. A symbol takes a longer path: it is looked up in a map that
 * setSymbols must have supplied beforehand, and its parts are painted in turn on a separate layer
 * while sharing one ground stencil. Shading differs in that it alters what is already painted.
 * Lengths are given in px but stencils spread in dots, hence the factors of dotsPerPx.
 */
#include "demo/artist/Kinds.h"
#include "demo/artist/Outline.h"
#include "runtime/base/Bytes.h"
#include "runtime/base/Text.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>

// What lies on frames and buttons: symbols, lettering, coins, seals, beads.

namespace {

// Points into the caller's map without owning it, so the map must outlive every lookup. It is null
// until setSymbols runs, which therefore has to come before the first symbolNamed.
const std::map<std::string, Symbol>* known = nullptr;

Point middleOf(const Artwork& art, const Words& words) {
    return {words.number("x", art.width() / 2), words.number("y", art.height() / 2)};
}

} // namespace

void setSymbols(const std::map<std::string, Symbol>& symbols) {
    known = &symbols;
}

// The result refers into the shared map and holds only as long as that entry does. An unknown name
// ends in a DataError.
const Symbol& symbolNamed(const std::string& name) {
    const auto found = known->find(name);
    if (found == known->end())
        throw DataError("there is no symbol \"" + name + "\"");
    return found->second;
}

// A rectangle with a quarter circle of radius `cut` bitten out of each corner. The arcs are
// centred on the corners themselves and run backwards, so they curve inwards; cairo joins one arc
// to the next with the straight sides.
Stencil plaque(const Artwork& art, const Rect& rect, double cut) {
    return art.shape([&](cairo_t* context) {
        constexpr double QUARTER = 1.5707963267949;
        const double right = rect.right(), bottom = rect.bottom();
        cairo_new_sub_path(context);
        cairo_arc_negative(context, rect.x, rect.y, cut, QUARTER, 0);
        cairo_arc_negative(context, right, rect.y, cut, 2 * QUARTER, QUARTER);
        cairo_arc_negative(context, right, bottom, cut, 3 * QUARTER, 2 * QUARTER);
        cairo_arc_negative(context, rect.x, bottom, cut, 4 * QUARTER, 3 * QUARTER);
        cairo_close_path(context);
    });
}

// Paints one part in the symbol's own 100 by 100 space; the caller has already set the transform
// that places it. `ground` carries the last solid shape from part to part, so the order of the
// parts matters.
void paintPart(Artwork& art, const SymbolPart& part, double scale, Stencil& ground, const std::string& only,
               bool upright) {
    const Words words("part " + part.words);
    const double line = words.number("line", 0), ink = words.number("ink", 0), soft = words.number("soft", 0);
    const double alpha = words.number("alpha", 1), edge = words.number("edge", 0);
    const double turn = words.number("turn", 0) * (upright ? 0 : 3.14159265 / 180), grow = words.number("grow", 1);
    const bool both = words.has("both"), within = words.has("within"), glow = words.has("glow");
    const bool flat = words.has("flat") || ink > 0 || soft > 0;
    // The part's own paint is asked for even when `only` then replaces it. All settings are read
    // before finish().
    Paint paint = words.nextPaint(only.empty() ? "gold" : only);
    if (!only.empty())
        paint = Paint::named(only);
    // The rounding is written for a symbol of 100 px.
    paint.relief = float(words.number("relief", std::clamp(paint.relief * 2.2f, 3.0f, 12.0f)) * scale);
    paint.tone = float(words.number("tone", paint.tone));
    paint.slope = float(words.number("slope", paint.slope));
    words.finish();
    const double dots = scale * grow * art.dotsPerPx();
    const double c = std::cos(turn) * grow, s = std::sin(turn) * grow;
    // Turns and grows about (50, 50): the last two numbers are chosen so that this point maps onto
    // itself.
    art.inside({c, s, -s, c, 50 - 50 * c + 50 * s, 50 - 50 * s - 50 * c}, [&] {
        // Cuts the outline under whatever transform is in force when it is called, which is what
        // lets `both` reuse it. Ink wins over line, and with neither the outline is filled.
        const auto cut = [&] {
            if (ink > 0)
                return art.shape([&](cairo_t* context) { traceBrush(context, part.outline, ink); });
            return line > 0 ? art.pathLine(part.outline, line) : art.path(part.outline);
        };
        Stencil shape = cut();
        // Adds the mirror image, x becoming 100 - x, so 30 lands on 70. It happens inside the
        // turn, so both halves turn together, and before the blur, so they soften as one shape.
        if (both)
            art.inside({-1, 0, 0, 1, 100, 0}, [&] { shape = shape + cut(); });
        if (soft > 0)
            shape = shape.blurred(float(soft * dots));
        // The edge goes down before the face, which covers its inner part and leaves a border. For
        // `within` it is clipped to the ground of an earlier part, as `ground` has not changed
        // yet.
        if (edge > 0)
            art.tint(within ? shape.spread(float(edge * dots)) * ground : shape.spread(float(edge * dots)), 0x1A0C08,
                     0.95 * alpha);
        // Parts with `within`, ink or soft leave the ground alone, so several details in a row can
        // lie on the same solid part. Any other part becomes the new ground.
        if (within)
            shape = shape * ground;
        else if (ink <= 0 && soft <= 0)
            ground = shape;
        if (glow)
            art.glow(shape, 12 * scale, paint.tones[3], 0.6);
        else if (!flat && !within)
            art.shadow(shape, 1.2 * scale, 3 * scale, 0.55 * alpha, 0x120804);
        art.paint(shape, flat ? paint.flat() : paint, alpha);
    });
}

// Paints the parts on a layer of their own, because the rim and shadow must follow the silhouette
// of the whole symbol and not each part.
void drawSymbol(Artwork& art, const Symbol& symbol, Point middle, double size, const std::string& only, double rim,
                double turn) {
    Artwork layer(art.width(), art.height(), art.dotsPerPx());
    const double scale = size / 100, angle = turn * 3.14159265 / 180;
    const double c = std::cos(angle) * scale, s = std::sin(angle) * scale;
    // Scales the 100 units to `size`, turns them, and brings (50, 50) to `middle`. A size of 40
    // gives a scale of 0.4.
    layer.inside({c, s, -s, c, middle.x - 50 * (c - s), middle.y - 50 * (c + s)}, [&] {
        Stencil ground;
        for (const SymbolPart& part : symbol)
            paintPart(layer, part, scale, ground, only);
    });
    const Stencil painted = layer.silhouette();
    // Shadow and rim go onto `art` before the layer, so the symbol covers all but the border that
    // sticks out.
    if (rim > 0) {
        art.shadow(painted, 1.5, 4, 0.6);
        art.tint(painted.spread(float(rim * art.dotsPerPx())), 0x140906, 0.9);
    }
    art.draw(layer);
}

// The outline is a widened copy of the letters laid beneath them. At 0 both it and its shadow are
// left out.
void drawText(Artwork& art, const Stencil& letters, const Paint& paint, double outline, Rgb outlineColour) {
    if (outline > 0) {
        const Stencil around = letters.spread(float(outline * art.dotsPerPx()));
        art.shadow(around, 1.5, 3, 0.6);
        art.tint(around, outlineColour, 1);
    }
    art.paint(letters, paint);
}

void greyOut(Artwork& art) {
    art.recolour([](Rgb colour) {
        // The weights add up to 1, so white stays white in this step; only the next one tints and
        // darkens it.
        const float grey = colour.red * 0.35f + colour.green * 0.5f + colour.blue * 0.15f;
        return Rgb(grey, grey, grey).towards(Rgb(0x6B625A), 0.25f) * 0.85f;
    });
}

// A symbol by its name: "symbol sword size=40".
//   size=0.8 of the height  x= y= (its middle)  turn=0  only=gold (all of one material)  rim=1  dim=1 (its alpha)
void Marks::symbol(Artwork& art, const Words& words) {
    // The default goes by the shorter side: 100 by 40 px gives a symbol of 32.
    const double size = words.number("size", std::min(art.width(), art.height()) * 0.8);
    const std::string only = words.text("only");
    const double rim = words.number("rim", 1), dim = words.number("dim", 1), turn = words.number("turn", 0);
    const Point middle = middleOf(art, words);
    const Symbol& symbol = symbolNamed(words.next());
    // A second layer lets `dim` fade symbol, rim and shadow as one picture, so that the rim does
    // not show through the parts.
    Artwork layer(art.width(), art.height(), art.dotsPerPx());
    drawSymbol(layer, symbol, middle, size, only, rim, turn);
    art.draw(layer, dim);
}

// Lettering: text "Victory" gold size=30.
//   font=title|thin|brush|seal|plain  outline=1.5  edge=#160a06  x= y= (its middle)
void Marks::text(Artwork& art, const Words& words) {
    const double size = words.number("size", art.height() * 0.6), outline = words.number("outline", 1.5);
    const std::string font = words.text("font", "title");
    const Rgb edge = words.colour("edge", 0x160A06);
    const Point middle = middleOf(art, words);
    // Leaves room for the outline on both sides and 1 px more each: a width of 120 with an outline
    // of 1.5 gives 115.
    const double most = words.number("most", art.width() - 2 * outline - 2);
    Paint paint = words.nextPaint("gold");
    // Small letters get less relief: at size 28 the default is at most 2.
    paint.relief = float(words.number("relief", std::min(paint.relief, float(size) / 14)));
    paint.slope = float(words.number("slope", 0.3));
    // A slash in the text starts a new line.
    const std::string text = replaceAll(words.next(), "/", "\n");
    drawText(art, art.text(text, font, size, middle, most), paint, outline, edge);
}

// A coin with a square hole, or with "ingot" a boat-shaped ingot.
void Marks::coin(Artwork& art, const Words& words) {
    const Paint paint = words.nextPaint("gold");
    const double size = words.number("size", std::min(art.width(), art.height()) - 3);
    const Point middle = middleOf(art, words);
    const Stencil hole = art.rect({middle.x - size * 0.14, middle.y - size * 0.14, size * 0.28, size * 0.28}, 0.5);
    const Stencil whole = art.ellipse(middle, size / 2, size / 2) - hole;
    art.shadow(whole, 1, 2, 0.7);
    // Spreading also grows into the hole, so the hole is taken out again to keep it open.
    art.tint(whole.spread(float(0.7 * art.dotsPerPx())) - hole, 0x1A0C04, 0.9);
    art.paint(whole, paint.with(float(size * 0.07), 0.56f));
    // A second, flatter and darker coat between rim and hole. At size 100 it leaves an outer rim
    // of 11 px and a border of 5 px round the hole.
    const Stencil groove =
        art.ellipse(middle, size * 0.39, size * 0.39) - hole.spread(float(size * 0.05 * art.dotsPerPx()));
    art.paint(groove, paint.with(float(size * 0.04), 0.4f));
}

// A red seal with one or two characters: seal "武".
void Marks::seal(Artwork& art, const Words& words) {
    const double size = words.number("size", std::min(art.width(), art.height()) - 2);
    const Point middle = middleOf(art, words);
    const Paint paint = words.nextPaint("cinnabar");
    Stencil shape = art.rect({middle.x - size / 2, middle.y - size / 2, size, size}, size * 0.12);
    const std::string text = words.next("印");
    const Stencil letters = art.text(text, "seal", size * 0.86, middle, size * 0.8);
    // The difference of two squares is a frame 0.035 of the size wide, 3.5 px at size 100.
    const Stencil rim =
        art.rect({middle.x - size * 0.42, middle.y - size * 0.42, size * 0.84, size * 0.84}, size * 0.06) -
        art.rect({middle.x - size * 0.385, middle.y - size * 0.385, size * 0.77, size * 0.77}, size * 0.05);
    if (!words.has("stamp")) { // a stone, else what it prints
        art.shadow(shape, 1, 3, 0.6);
        art.paint(shape, paint.with(float(size * 0.06), 0.45f));
        art.tint(letters.spread(0.3f * float(art.dotsPerPx())), 0xFBE9CC, 0.95);
        art.tint(rim, 0xFBE9CC, 0.8);
        return;
    }
    // The print leaves letters and frame bare, so what lies beneath shows through them. The
    // paint's texture wears the ink: a texel of 0.45 gives 0.92 - 0.2 * 2.2 = 0.48, and up to 0.25
    // nothing is lost.
    art.wash(shape - letters - rim, [&](float x, float y) {
        const float worn = std::max(0.0f, paint.texel(x * 1.6f, y * 1.6f) - 0.25f) * 2.2f;
        return Artwork::Tone{paint.tones[2], std::clamp(0.92f - worn, 0.0f, 1.0f)};
    });
}

// A polished bead: lights, points of pages, gems.
//   size=  glow=0
void Marks::bead(Artwork& art, const Words& words) {
    const double size = words.number("size", std::min(art.width(), art.height()) - 3), glow = words.number("glow", 0);
    const Point middle = middleOf(art, words);
    const Paint paint = words.nextPaint("jade");
    const Stencil ball = art.ellipse(middle, size / 2, size / 2);
    if (glow > 0)
        art.glow(ball, glow, paint.tones[3], 0.7);
    // A disc 0.9 px wider than the ball leaves a thin dark ring; the 3 px taken off the default
    // size make room for it.
    art.tint(art.ellipse(middle, size / 2 + 0.9, size / 2 + 0.9), 0x120704, 0.9);
    art.paint(ball, paint.with(float(size * 0.45), paint.tone + 0.04f));
    // The highlight sits up and to the left of the middle and must come last to lie on the ball.
    art.tint(art.ellipse({middle.x - size * 0.14, middle.y - size * 0.2}, size * 0.15, size * 0.1).blurred(2), 0xFFFFFF,
             0.85);
}

// Plain paint over everything: fill lacquer, fill #102030 alpha=0.5.
void Marks::fill(Artwork& art, const Words& words) {
    const double radius = words.number("radius", 0), alpha = words.number("alpha", 1);
    const double relief = words.number("relief", 0);
    Paint paint = words.nextPaint("lacquer");
    paint.tone = float(words.number("tone", paint.tone));
    paint.slope = float(words.number("slope", paint.slope));
    // The relief is 0 unless written, whatever the paint brings along.
    art.paint(art.rect(art.area(), radius), paint.with(float(relief), paint.tone), alpha);
}

// Changes all that is there: shade grey, shade dark=0.5, shade alpha=0.6. With foot=90 the lowest 90 px fade away.
void Marks::shade(Artwork& art, const Words& words) {
    // A foot of 0 skips the block, which also keeps the division below from meeting zero.
    if (const float foot = float(words.number("foot", 0)) * float(art.dotsPerPx()); foot > 0) {
        Stencil gone = art.everything();
        for (int y = 0; y < gone.height; ++y) {
            // The lowest row gets 1 and is erased fully; from `foot` rows up it is 0. With a foot
            // of 90 dots, the row 45 above the lowest gets 0.5.
            const float way = std::clamp(1 - float(gone.height - 1 - y) / foot, 0.0f, 1.0f);
            std::fill_n(gone.values.begin() + ptrdiff_t(y) * gone.width, gone.width, way * way * (3 - 2 * way));
        }
        art.erase(gone);
    }
    if (words.has("grey"))
        greyOut(art);
    const double dark = words.number("dark", 0), alpha = words.number("alpha", 1);
    if (dark > 0)
        art.recolour([&](Rgb colour) { return colour * float(1 - dark); });
    if (alpha < 1)
        art.fade(alpha);
}
