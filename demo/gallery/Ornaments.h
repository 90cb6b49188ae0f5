#pragma once
#include "runtime/display/Bitmap.h"
#include "runtime/display/Clip.h"
#include "runtime/display/Sprite.h"
#include "runtime/display/TextField.h"

#include <string>

// What the pages have in common: colours, frames, labels, and a few things worth looking at.

namespace Colour {
constexpr uint32_t LACQUER = 0x1C0E0B, LACQUER_LIGHT = 0x3A1A13, CINNABAR = 0xB23A2A;
constexpr uint32_t GOLD = 0xC9A24B, GOLD_LIGHT = 0xF3DC9A, GOLD_DARK = 0x7A5A22;
constexpr uint32_t JADE = 0x4FA88A, JADE_LIGHT = 0xBFE6D0, JADE_DARK = 0x1F5B4B;
constexpr uint32_t PARCHMENT = 0xEADBB8, PARCHMENT_DARK = 0xC8AE7C, INK = 0x2A2622;
} // namespace Colour

namespace Ornaments {

// Dark lacquer over the whole page.
void background(Sprite& page);

// Cells with gold edges and a name below, twelve to a page in four columns. What is put into the returned container
// starts at the cell's upper left corner.
constexpr Rect CELL{0, 0, 220, 176};
Ref<Sprite> cell(Sprite& page, int index, const std::string& name);

Ref<TextField> label(Sprite& on, Point place, const std::string& text, int size, uint32_t colour);

// An ink landscape of mountains in the mist. Another seed gives other mountains.
Ref<Picture> landscape(int width, int height, int seed = 1);

// A coin with a square hole, its middle at (0, 0).
Ref<Sprite> coin(double radius);

// A pendant of jade, its middle at (0, 0).
Ref<Sprite> pendant(double radius);

// A paper lantern that hangs from (0, 0), swings and flickers: a clip of 60 frames.
Ref<Clip> lantern();

// Waves that fit together on all sides.
Ref<Picture> waves(uint32_t line, uint32_t ground, int size = 32);

} // namespace Ornaments
