/*
 * Measures what the display list costs when everything, one figure or nothing has changed, and
 * what it leaves on the heap. Battle builds a full scene and paints it once, so the timed frames
 * start from a stage already shown. BareBattle reads the positions and pictures of that scene and
 * paints them with plain Cairo calls, as the reference for the ratio.
 */
#include "benchmarks/Figures.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"

#include <cairo.h>

namespace {

const Filters OUTLINE{GlowFilter{.color = 0, .blurX = 2, .blurY = 2, .strength = 10}};

Ref<Picture> figurePicture() {
    const Ref<Picture> picture = make<Picture>(160, 200);
    Shape drawn;
    drawn.drawing().fill(0x804020, 0.9).circle({80, 40}, 38).fill(0x204080).roundRect({20, 70, 120, 130}, 30);
    picture->draw(drawn);
    return picture;
}

// A battle as it is at its fullest: a background larger than the screen, 18 figures, six of them mirrored, and 80 texts
// with an outline.
struct Battle {
    Battle() {
        const Ref<Picture> ground = make<Picture>(1200, 768);
        for (int y = 0; y < 768; ++y)
            ground->fill({0, double(y), 1200, 1}, 0xFF203040 + uint32_t(y / 4));
        background->setPicture(ground);
        // Half of what the ground is larger than the stage, 240 by 128, so it is centred and still
        // covers the stage when it moves by one pixel.
        background->setPosition(-120, -64);
        stage.add(background);
        for (int i = 0; i < 18; ++i) {
            const Ref<Bitmap> figure = make<Bitmap>(figurePicture());
            figure->setScaleX(i % 3 ? 1 : -1);
            // A negative scale draws to the left of the position, so a mirrored figure is put one
            // width further right. Figure 3 stands at 160 + 450 = 610 and covers 450 to 610, just
            // as an unmirrored one in its column would.
            figure->setPosition((i % 3 ? 0 : 160) + i % 6 * 150, i / 6 * 200);
            figures.push_back(figure);
            stage.add(figure);
        }
        for (int i = 0; i < 80; ++i) {
            const Ref<TextField> text = make<TextField>();
            text->setText("Fighter " + std::to_string(i));
            text->setTextColor(0xFFE080);
            text->setFilters(OUTLINE);
            text->setSize(100, 24);
            text->setPosition(i % 8 * 120, i / 8 * 60);
            texts.push_back(text);
            stage.add(text);
        }
        stage.paintFrame();
    }

    void repaint() { // as when the camera moves
        // Alternates between two positions, so that each call really changes the background and
        // none finds the stage as it was.
        background->setX(background->x() == -120 ? -121 : -120);
        stage.paintFrame();
    }

    Stage stage{960, 640};
    Ref<Bitmap> background = make<Bitmap>();
    std::vector<Ref<Bitmap>> figures;
    std::vector<Ref<TextField>> texts;
};

// The same pictures in the same places, put there by Cairo alone.
struct BareBattle {
    struct Placed {
        // Borrowed: nothing here destroys it, so the pictures of the Battle and those in kept must
        // live as long as this list.
        cairo_surface_t* surface;
        double x, y;
        // The width to mirror across, or 0 for a picture drawn as it is.
        double mirroredAt = 0;
    };

    // Goes through background, figures and texts in the order in which the Battle added them, so
    // that they overlap in the same way.
    explicit BareBattle(const Battle& battle) {
        const Picture& ground = *battle.background->picture();
        pictures.push_back({ground.source(), battle.background->x(), battle.background->y()});
        for (const Ref<Bitmap>& figure : battle.figures) {
            const Rect place = figure->bounds();
            pictures.push_back({figure->picture()->source(), place.x, place.y, figure->scaleX() < 0 ? 160.0 : 0});
        }
        for (const Ref<TextField>& text : battle.texts) {
            // The margin of two pixels has room for the outline, and the translation below moves
            // the text in by as much.
            const Rect place = text->bounds().grown(2);
            kept.push_back(make<Picture>(int(place.width), int(place.height)));
            kept.back()->draw(*text, Matrix::translation(2, 2));
            // Cut to what is visible, so that Cairo does not spend time on empty edges. The offset
            // of the cut is added to the place again below, or the text would shift.
            const Rect seen = kept.back()->boundsOfAlpha(1);
            const Ref<Picture> cut = make<Picture>(int(seen.width), int(seen.height));
            cut->copy(*kept.back(), seen, {});
            kept.back() = cut;
            pictures.push_back({cut->source(), place.x + seen.x, place.y + seen.y});
        }
    }

    void repaint() {
        cairo_t* context = cairo_create(frame->surface());
        // The frame is not cleared first, as the opaque ground comes first and covers all of it.
        for (const Placed& placed : pictures) {
            if (placed.mirroredAt > 0) {
                // Moves to the right edge and then flips, so column x of the picture lands at
                // placed.x + 160 - x.
                cairo_translate(context, placed.x + placed.mirroredAt, placed.y);
                cairo_scale(context, -1, 1);
                cairo_set_source_surface(context, placed.surface, 0, 0);
            } else {
                cairo_set_source_surface(context, placed.surface, placed.x, placed.y);
            }
            cairo_paint(context);
            // Without this the next picture would inherit the mirroring.
            cairo_identity_matrix(context);
        }
        cairo_destroy(context);
    }

    std::vector<Placed> pictures;
    std::vector<Ref<Picture>> kept;
    Ref<Picture> frame = make<Picture>(960, 640);
};

const Figure battleRepaint("battle-repaint", "ms", atMost(4), [] {
    Battle battle;
    return milliseconds([&] { battle.repaint(); });
});

const Figure battleRepaintRatio("battle-repaint-ratio", "", atMost(1.5), [] {
    Battle battle;
    BareBattle bare(battle);
    return ratio([&] { battle.repaint(); }, [&] { bare.repaint(); });
});

const Figure stillFrame("still-frame", "ms", atMost(0.05), [] {
    Battle battle;
    return milliseconds([&] { battle.stage.paintFrame(); });
});

const Figure figureStep("figure-step", "", atMost(0.1), [] {
    Battle battle;
    // Number 7 is not mirrored, as 7 % 3 is 1, and starts at x = 150 in the second row.
    Bitmap& figure = *battle.figures[7];
    return ratio(
        [&] {
            // Goes from 150 to 201 in steps of 3 and then jumps back, so it moves in each run but
            // stays near its place.
            figure.setX(figure.x() > 200 ? 150 : figure.x() + 3);
            battle.stage.paintFrame();
        },
        [&] { battle.repaint(); });
});

// Ten thousand objects built, shown and released again leave the memory as it was. (Not to the byte, as the heap does
// not always find a piece that fits exactly.)
const Figure objectLeak("object-leak", "bytes", atMost(4096), [] {
    Stage stage(960, 640);
    const Ref<Picture> picture = figurePicture();
    const auto live = [&] {
        const Ref<Sprite> all = make<Sprite>();
        stage.add(all);
        // Each turn makes a container and a bitmap, so 5,000 turns give ten thousand objects.
        for (int i = 0; i < 5000; ++i) {
            const Ref<Sprite> container = make<Sprite>();
            container->drawing().fill(0x808080).rect({0, 0, 5, 5});
            container->setPosition(i % 960, i % 640);
            container->add(make<Bitmap>(picture));
            if (i % 100 == 0)
                container->setFilters(OUTLINE);
            all->add(container);
        }
        stage.paintFrame();
        all->removeFromParent();
        stage.paintFrame();
    };
    // Not counted: what is allocated once and then kept would otherwise look like a leak.
    live();
    const int64_t before = heapBytes();
    live();
    return double(heapBytes() - before);
});

} // namespace
