/*
 * Shows filters, blend modes and colour changes on a few recurring subjects, so that cells can be
 * compared with each other. Each cell is taken from the page by a running number, and a helper
 * then puts landscapes, discs, lights or a pendant into it. Where blending is on show, the
 * landscape goes in first, because the result depends on what lies behind.
 */
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"

namespace {

Ref<Bitmap> landscape(Sprite& cell, const Rect& place) {
    // Painted on the first call and shared by all bitmaps made here, each of which scales it to
    // its own place.
    static const Ref<Picture> picture = Ornaments::landscape(220, 176, 5);
    const Ref<Bitmap> bitmap = make<Bitmap>(picture);
    bitmap->setPosition(place.x, place.y);
    bitmap->setSize(place.width, place.height);
    cell.add(bitmap);
    return bitmap;
}

void pendant(Sprite& cell, Filters filters) {
    const Ref<Sprite> pendant = Ornaments::pendant(50);
    pendant->setPosition(110, 88);
    pendant->setFilters(std::move(filters));
    cell.add(pendant);
}

// Three discs that overlap, half transparent together.
Ref<Sprite> discs(Sprite& cell, Blend blend, double alpha) {
    landscape(cell, Ornaments::CELL.grown(-10));
    const Ref<Sprite> group = make<Sprite>();
    const uint32_t colours[] = {Colour::CINNABAR, Colour::GOLD, Colour::JADE};
    const Point places[] = {{85, 70}, {135, 70}, {110, 112}};
    for (int i = 0; i < 3; ++i) {
        const Ref<Shape> disc = make<Shape>();
        disc->drawing().fill(colours[i]).circle(places[i], 40);
        group->add(disc);
    }
    // Blend and opacity belong to the group, not to the single discs. Two cells use the same discs
    // and the same alpha to compare NORMAL with LAYER.
    group->setBlend(blend);
    group->setAlpha(alpha);
    cell.add(group);
    return group;
}

void colourMatrices(Sprite& cell) {
    // Each row of five makes one channel: factors for red, green, blue and alpha, then an offset.
    // The grey factors add up to 1, so white stays white. In the inverted matrix 200 becomes -200
    // + 255 = 55.
    const ColorMatrixFilter grey{{0.3, 0.59, 0.11, 0, 0, 0.3, 0.59, 0.11, 0, 0, 0.3, 0.59, 0.11, 0, 0, 0, 0, 0, 1, 0}};
    const ColorMatrixFilter dusk{{0.5, 0.3, 0, 0, 0, 0.2, 0.4, 0, 0, 0, 0.2, 0.3, 0.3, 0, 20, 0, 0, 0, 1, 0}};
    const ColorMatrixFilter inverted{{-1, 0, 0, 0, 255, 0, -1, 0, 0, 255, 0, 0, -1, 0, 255, 0, 0, 0, 1, 0}};
    landscape(cell, {10, 10, 98, 76});
    landscape(cell, {112, 10, 98, 76})->setFilters({grey});
    landscape(cell, {10, 90, 98, 76})->setFilters({dusk});
    landscape(cell, {112, 90, 98, 76})->setFilters({inverted});
}

void colourTransforms(Sprite& cell) {
    landscape(cell, {10, 10, 98, 76})->setColorTransform({.red = 0.5, .green = 0.5, .blue = 0.5});
    // The factor applies before the offset: a red of 100 becomes 100 * 0.7 + 70 = 140, while a
    // green of 100 becomes 70.
    landscape(cell, {112, 10, 98, 76})->setColorTransform({.red = 0.7, .green = 0.7, .blue = 0.7, .redOffset = 70});
    landscape(cell, {10, 90, 98, 76})->setColorTransform({.red = 0.5, .green = 0.75});
    landscape(cell, {112, 90, 98, 76})->setColorTransform({.alpha = 0.4});
}

void lanterns(Sprite& cell) {
    landscape(cell, Ornaments::CELL.grown(-10))->setColorTransform({.red = 0.3, .green = 0.3, .blue = 0.45});
    for (int i = 0; i < 3; ++i) {
        const Ref<Shape> light = make<Shape>();
        light->drawing().fill(0xE07B2A).circle({}, 22);
        // The middle light hangs lower: the places are (50, 70), (110, 106) and (170, 70).
        light->setPosition(50 + i * 60, 70 + i % 2 * 36);
        light->setFilters({BlurFilter{.blurX = 24, .blurY = 24, .quality = 2}});
        light->setBlend(Blend::SCREEN);
        cell.add(light);
    }
}

} // namespace

void filtersPage(Sprite& page) {
    Ornaments::background(page);
    int i = 0;
    // Counts up with each call, so the order of the calls below is the order of the cells.
    const auto cell = [&](const char* name) { return Ornaments::cell(page, i++, name); };

    discs(*cell("each by itself, alpha 0.6"), Blend::NORMAL, 0.6);
    discs(*cell("composed first, alpha 0.6"), Blend::LAYER, 0.6);
    discs(*cell("screen"), Blend::SCREEN, 1);
    lanterns(*cell("blurred lights, screen"));

    pendant(*cell("glow"), {GlowFilter{.color = Colour::GOLD_LIGHT, .blurX = 20, .blurY = 20, .quality = 2}});
    pendant(*cell("glow inside"),
            {GlowFilter{.color = Colour::LACQUER, .blurX = 24, .blurY = 24, .quality = 2, .inner = true}});
    pendant(*cell("only the glow"),
            {GlowFilter{.color = Colour::GOLD, .blurX = 12, .blurY = 12, .quality = 2, .knockout = true}});
    pendant(*cell("bevel and outline"), {BevelFilter{.distance = 5, .blurX = 6, .blurY = 6},
                                         GlowFilter{.color = 0, .blurX = 2, .blurY = 2, .strength = 10}});

    pendant(*cell("blur 8 x 8"), {BlurFilter{.blurX = 8, .blurY = 8, .quality = 2}});
    pendant(*cell("blur 40 x 0"), {BlurFilter{.blurX = 40, .blurY = 0}});
    colourMatrices(*cell("colour matrices"));
    colourTransforms(*cell("colour factors and offsets"));
}
