/*
 * Turns a painted artwork into a frame cut to its visible part, and looks up the functions that
 * make animations by their names.
 */
#include "demo/artist/Animations.h"

#include <cmath>

AnimationFrame frameOf(const Artwork& art, Point anchor) {
    const Ref<Picture> whole = art.picture();
    const Rect seen = whole->boundsOfAlpha(4);
    // With nothing to see, a picture of one pixel stands in for the cut.
    if (seen.isEmpty())
        return {0, 0, make<Picture>(1, 1)};
    const Ref<Picture> cut = make<Picture>(int(seen.width), int(seen.height));
    cut->copy(*whole, seen, {0, 0});
    // The offset leads from the anchor to the cut's corner: seen.x 12 with the anchor at 20 gives
    // -8.
    return {int(std::lround(seen.x - anchor.x)), int(std::lround(seen.y - anchor.y)), cut};
}

const std::map<std::string, Motion>& motions() {
    static const std::map<std::string, Motion> all{
        {"arrow", Effects::arrow}, {"aura", Effects::aura},     {"beast", Beasts::beast},
        {"bolt", Effects::bolt},   {"burst", Effects::burst},   {"figure", Figures::figure},
        {"flame", Effects::flame}, {"frame", Effects::frame},   {"halo", Effects::halo},
        {"hint", Effects::hint},   {"mark", Effects::mark},     {"pointer", Effects::pointer},
        {"ring", Effects::ring},   {"shower", Effects::shower}, {"slash", Effects::slash},
        {"tide", Effects::tide},   {"title", Effects::title},
    };
    return all;
}
