/*
 * Shows one lantern clip in many states, a cell for each: stopped, playing, scaled, filtered and
 * flipped. hang puts a new lantern into a cell and returns it, so that each line can go on to
 * change it.
 */
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"

namespace {

Ref<Clip> hang(Sprite& cell, Point place = {110, 24}, double scale = 1) {
    const Ref<Clip> clip = Ornaments::lantern();
    clip->setPosition(place);
    clip->setScale(scale);
    cell.add(clip);
    return clip;
}

} // namespace

void clipsPage(Sprite& page) {
    Ornaments::background(page);
    int i = 0;
    const auto cell = [&](const std::string& name) { return Ornaments::cell(page, i++, name); };

    for (const int frame : {1, 10, 20, 30})
        hang(*cell("stopped at frame " + std::to_string(frame)))->goToAndStop(frame);

    hang(*cell("playing"));
    hang(*cell("playing from frame 30 on"))->goToAndPlay(30);
    hang(*cell("all of it stopped"))->stopAll();
    hang(*cell("one and a half times as large"), {110, 10}, 1.5);

    const Ref<Sprite> many = cell("many of one file");
    // Two rows of four, each lantern 7 frames ahead of the one before: k = 5 stands at 82, 92 and
    // starts at frame 36.
    for (int k = 0; k < 8; ++k)
        hang(*many, {28.0 + k % 4 * 54, 12.0 + k / 4 * 80}, 0.6)->goToAndPlay(1 + k * 7);
    hang(*cell("with a glow"))->setFilters({GlowFilter{.color = 0xFFB347, .blurX = 30, .blurY = 30, .quality = 2}});
    // The weights add up to 1, so white stays white, and the last row keeps alpha.
    hang(*cell("grey"))->setFilters({ColorMatrixFilter{{0.3, 0.59, 0.11, 0, 0, 0.3, 0.59, 0.11, 0, 0,
                                                        0.3, 0.59, 0.11, 0, 0, 0,   0,    0,    1, 0}}});
    hang(*cell("upside down"), {110, 150})->setScaleY(-1);
}
