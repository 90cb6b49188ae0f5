#include "demo/artist/Kinds.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>

// What one taps: buttons, tabs, round buttons, boxes to tick.

namespace {

// Metal rim, dark groove, and a body that is lit from above.
void body(Artwork& art, const Paint& paint, const Look& look, const std::function<Stencil(double)>& inset, double rim,
          const Paint& metal) {
    const Rect all = art.area();
    const Stencil outside = inset(0);
    art.shadow(outside, 1.5, 2, 0.65);
    art.paint(outside, metal.with(float(rim), look.pressed ? metal.tone - 0.16f : metal.tone));
    art.tint(inset(rim), 0x0E0604, 1);
    const Stencil face = inset(rim + 1);
    Paint ground = paint;
    ground.relief = float(std::min(all.height * 0.16, 6.0));
    ground.light *= 0.75f;
    // Dark enough for the ivory labels of the client.
    ground.tone += look.pressed ? -0.27f : look.chosen ? -0.08f : -0.18f;
    ground.slope = look.pressed ? 0.05f : 0.2f;
    ground.grain *= 0.6f;
    art.paint(face, ground);
    if (look.pressed) {
        art.innerShadow(face, 3, 7, 0.75);
        return;
    }
    // The polish: a light upper half with a soft end, and a thin light along its upper edge.
    art.wash(
        face,
        [&](float, float y) {
            const double place = y / all.height;
            return Artwork::Tone{
                Rgb(0xFFF6E0), float(place < 0.46 ? 0.13 - place * 0.17 : std::max(0.0, 0.03 - (place - 0.46) * 0.3))};
        },
        Artwork::SCREEN);
    art.tint(face - face.moved(0, std::max(1, face.height / 40)), 0xFFF3D0, 0.25, Artwork::SCREEN);
    if (look.chosen)
        art.innerShadow(face, 0, 10, 0.55, 0xFFD27A);
}

void finish(Artwork& art, const Look& look) {
    if (look.disabled)
        greyOut(art);
}

} // namespace

// A push button of stone, lacquer or metal in a rim of gold.
//   cut=7 (of its corners)  round (instead of cut)  rim=2  metal=gold  pressed chosen disabled
void Buttons::button(Artwork& art, const Words& words) {
    const Look look(words);
    const Rect all{1, 1, art.width() - 2, art.height() - 4};
    const double cut = words.number("cut", std::min(7.0, all.height / 6)), rim = words.number("rim", 2);
    const bool round = words.has("round");
    const Paint metal = words.paint("metal", "gold");
    body(
        art, words.nextPaint("jade"), look,
        [&](double by) {
            const Rect rect = all.grown(-by);
            return round ? art.rect(rect, std::max(1.0, cut - by)) : plaque(art, rect, std::max(1.5, cut - by * 0.3));
        },
        rim, metal);
    finish(art, look);
}

// A tab: open towards the page below it (or beside it: "left" for columns of tabs).
//   chosen: the page that shows
void Buttons::tab(Artwork& art, const Words& words) {
    const Look look(words);
    const bool left = words.has("left");
    const Rect all = art.area();
    const Rect out = left ? Rect{1, 1, all.width + 10, all.height - 2} : Rect{1, 1, all.width - 2, all.height + 10};
    const double radius = words.number("radius", 9);
    const auto shape = [&](double by) {
        return art.rect(out.grown(-by), std::max(1.0, radius - by)) * art.everything();
    };
    Paint metal = Paint::named(look.chosen ? "gold" : "oldgold");
    metal.tone = look.chosen ? 0.55f : 0.34f;
    art.paint(shape(0), metal.with(1.4f, metal.tone));
    art.tint(shape(look.chosen ? 2 : 1.4), 0x0E0604, 1);
    const Stencil face = shape(look.chosen ? 3 : 2.4);
    Paint ground = words.nextPaint(look.chosen ? "redlacquer" : "lacquer");
    ground.relief = 4;
    ground.slope = look.chosen ? 0.16f : 0.14f;
    ground.tone = look.chosen ? 0.28f : 0.46f;
    art.paint(face, ground);
    if (look.chosen) {
        art.wash(
            face,
            [&](float x, float y) {
                return Artwork::Tone{Rgb(0xFFB070), float(std::max(0.0, 0.3 - (left ? x : y) / 26))};
            },
            Artwork::SCREEN);
    } else {
        art.innerShadow(face, 0, 7, 0.4);
        // It lies behind the page.
        art.wash(art.everything(), [&](float x, float y) {
            const double rest = left ? all.width - x : all.height - y;
            return Artwork::Tone{Rgb(0), float(std::max(0.0, 0.55 - rest / 14))};
        });
    }
    finish(art, look);
}

// A round button, mostly with a symbol or a cross on it.
//   cross plus minus tick back (drawn in relief)
void Buttons::round(Artwork& art, const Words& words) {
    const Look look(words);
    const double size = std::min(art.width(), art.height()) - 4;
    const Point middle{art.width() / 2, art.height() / 2 - 1};
    const Paint metal = words.paint("metal", "gold");
    body(
        art, words.nextPaint("redlacquer"), look,
        [&](double by) { return art.ellipse(middle, size / 2 - by, size / 2 - by); }, words.number("rim", 2.4), metal);
    const double arm = size * words.number("mark", 0.2);
    std::string mark;
    if (words.has("cross"))
        mark = "M -1 -1 L 1 1 M 1 -1 L -1 1";
    else if (words.has("plus"))
        mark = "M -1.1 0 H 1.1 M 0 -1.1 V 1.1";
    else if (words.has("minus"))
        mark = "M -1.1 0 H 1.1";
    else if (words.has("tick"))
        mark = "M -1.1 0.1 L -0.3 0.9 L 1.2 -0.9";
    else if (words.has("back"))
        mark = "M 0.4 -1.1 L -0.7 0 L 0.4 1.1";
    if (!mark.empty()) {
        art.inside({arm, 0, 0, arm, middle.x, middle.y + (look.pressed ? 1 : 0)}, [&] {
            const Stencil lines = art.pathLine(mark, 0.52);
            art.shadow(lines, 1, 2, 0.85);
            const Paint ivory{{0x5C3A18, 0xA8803F, 0xEAD29A, 0xFFF4D4, 0xFFFFFF}, 0.6f, 0.4f, 1.5f, 0.3f};
            art.paint(lines, look.pressed ? metal.with(1.5f, 0.4f) : ivory);
        });
    }
    finish(art, look);
}

// A small box to tick, or with "round" one of several to choose from. "chosen" when it is.
void Buttons::box(Artwork& art, const Words& words) {
    const Look look(words);
    const bool round = words.has("round");
    const double size = std::min(art.width(), art.height()) - 4;
    const Rect all{(art.width() - size) / 2, (art.height() - size) / 2, size, size};
    const Point middle{art.width() / 2, art.height() / 2};
    const auto shape = [&](double by) {
        return round ? art.ellipse(middle, size / 2 - by, size / 2 - by) : art.rect(all.grown(-by), 5 - by);
    };
    art.shadow(shape(0), 1, 2, 0.6);
    art.paint(shape(0), Paint::named(look.chosen ? "gold" : "oldgold").with(1.5f, look.chosen ? 0.52f : 0.42f));
    art.tint(shape(2), 0x0C0604, 1);
    art.paint(shape(2.6), Paint::named("lacquer").with(0, 0.5f));
    art.innerShadow(shape(2.6), 1, 4, 0.7);
    if (!look.chosen)
        return finish(art, look);
    if (round) {
        const Stencil bead = art.ellipse(middle, size * 0.24, size * 0.24);
        art.glow(bead, 7, 0x59D6A0, 0.5);
        art.paint(bead, Paint::named("jade").with(float(size * 0.2), 0.56f));
    } else {
        art.inside({size * 0.27, 0, 0, size * 0.27, middle.x + 0.5, middle.y - 0.5}, [&] {
            const Stencil tick = art.pathLine("M -1.1 0.05 L -0.3 0.95 L 1.35 -1.15", 0.62);
            art.shadow(tick, 1, 2, 0.9);
            art.paint(tick, Paint::named("jade").with(2, 0.66f));
        });
    }
    finish(art, look);
}
