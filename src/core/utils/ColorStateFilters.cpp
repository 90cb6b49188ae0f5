/*
 * Gives a control one of a fixed set of looks, or a glow of its own, by replacing its filter list.
 * A tint goes another way, through the colour transform, so it lasts when the look changes and has
 * to be removed by itself.
 */
#include "core/utils/ColorStateFilters.h"

namespace {

// All three colours get the same weighted sum, so a red of 255 becomes about 79 in each; alpha is
// kept.
const ColorMatrixFilter GREY = {{0.3086, 0.6094, 0.082, 0, 0, //
                                 0.3086, 0.6094, 0.082, 0, 0, //
                                 0.3086, 0.6094, 0.082, 0, 0, //
                                 0,      0,      0,     1, 0}};
// Half as bright again: 100 becomes 150.
const ColorMatrixFilter BRIGHT = {{1.5, 0,   0,   0, 0, //
                                   0,   1.5, 0,   0, 0, //
                                   0,   0,   1.5, 0, 0, //
                                   0,   0,   0,   1, 0}};
const BevelFilter PRESSED = {.distance = 3,
                             .angle = 45,
                             .highlightColor = 0x000000,
                             .highlightAlpha = 1,
                             .shadowColor = 0x111111,
                             .shadowAlpha = 1,
                             .blurX = 1,
                             .blurY = 1,
                             .strength = 1,
                             .quality = 1};
const GlowFilter LIT = {.color = 0xFFFF00, .alpha = 1, .blurX = 3, .blurY = 3, .strength = 3, .quality = 2};

} // namespace

void ColorStateFilters::setColorState(DisplayObject* object, uint32_t state) {
    // The state is the index, so the order must match the constants in the header. An unknown
    // state, 5 or more, leaves the object as it is.
    static const Filters LOOKS[] = {{}, {GREY}, {BRIGHT}, {PRESSED}, {LIT}}; // in the order of the states
    if (object && state < std::size(LOOKS))
        object->setFilters(LOOKS[state]);
}

void ColorStateFilters::setbwBitmap(DisplayObject* object, bool on) {
    setColorState(object, on ? DISABLE : DEFAULT);
}

void ColorStateFilters::setGlow(DisplayObject* object, bool on, uint32_t colour, double alpha, double blurX,
                                double blurY, double strength, int quality, bool inner, bool knockout) {
    // Switching the glow off empties the list, which also ends a look set by setColorState().
    if (object)
        object->setFilters(on ? Filters{GlowFilter{colour, alpha, blurX, blurY, strength, quality, inner, knockout}}
                              : Filters());
}

void ColorStateFilters::applyColor(DisplayObject* object, uint32_t colour) {
    // Needs an object. The colour is split into its bytes and added to what is drawn: 0xFF8000
    // adds 255 red, 128 green and 0 blue.
    object->setColorTransform({.redOffset = double(colour >> 16 & 0xFF),
                               .greenOffset = double(colour >> 8 & 0xFF),
                               .blueOffset = double(colour & 0xFF)});
}
