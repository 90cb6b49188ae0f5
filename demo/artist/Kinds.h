#pragma once
#include "demo/artist/Artwork.h"
#include "demo/artist/Recipes.h"
#include "demo/artist/Words.h"

#include <map>
#include <string>

// What a layer of a recipe can be. Each kind draws on the whole artwork, over what is there.
using Kind = void (*)(Artwork&, const Words&);
const std::map<std::string, Kind>& kinds();

// The symbols of all features, for the kinds that show one.
void setSymbols(const std::map<std::string, Symbol>& symbols);
const Symbol& symbolNamed(const std::string& name); // throws DataError when there is none

// What a push button or tab looks like at the moment. "calm" says that it is none of these.
struct Look {
    explicit Look(const Words& words)
        : pressed(words.has("pressed")), chosen(words.has("chosen")), disabled(words.has("disabled")) {
        words.has("calm");
    }
    bool pressed;
    bool chosen;
    bool disabled;
};

// ---- What several kinds use

// A rectangle whose corners are cut in like those of a name plate.
Stencil plaque(const Artwork& art, const Rect& rect, double cut);
// A symbol in a square around a place, with the soft dark rim that sets it off from any ground.
void drawSymbol(Artwork& art, const Symbol& symbol, Point middle, double size, const std::string& only = "",
                double rim = 1, double turn = 0);
// One of its parts, in the 100 by 100 that it was written for. `scale` says how many px a unit has there. `ground` is
// the shape on which the parts that are "within" lie.
void paintPart(Artwork& art, const SymbolPart& part, double scale, Stencil& ground, const std::string& only = "",
               bool upright = false);
// Lettering of metal or colour with a dark outline.
void drawText(Artwork& art, const Stencil& letters, const Paint& paint, double outline, Rgb outlineColour = 0x160A06);
void greyOut(Artwork& art);
// Trees by the place of their foot and their height.
void drawPine(Artwork& art, Point foot, double size, Rgb colour, double alpha, uint32_t seed, bool snow = false);
void drawLeafyTree(Artwork& art, Point foot, double size, Rgb colour, uint32_t seed);

// ---- The kinds, by the file that they stand in

namespace Frames {
void window(Artwork&, const Words&);
void panel(Artwork&, const Words&);
void inset(Artwork&, const Words&);
void tip(Artwork&, const Words&);
void scroll(Artwork&, const Words&);
void band(Artwork&, const Words&);
void cell(Artwork&, const Words&);
void border(Artwork&, const Words&);
void divider(Artwork&, const Words&);
void highlight(Artwork&, const Words&);
void bar(Artwork&, const Words&);
} // namespace Frames

namespace Buttons {
void button(Artwork&, const Words&);
void tab(Artwork&, const Words&);
void round(Artwork&, const Words&);
void box(Artwork&, const Words&);
} // namespace Buttons

namespace Marks {
void symbol(Artwork&, const Words&);
void text(Artwork&, const Words&);
void coin(Artwork&, const Words&);
void seal(Artwork&, const Words&);
void bead(Artwork&, const Words&);
void fill(Artwork&, const Words&);
void shade(Artwork&, const Words&);
} // namespace Marks

namespace Faces {
void face(Artwork&, const Words&);
} // namespace Faces

namespace Landscapes {
void land(Artwork&, const Words&);
void chart(Artwork&, const Words&);
} // namespace Landscapes

namespace Gardens {
void tree(Artwork&, const Words&);
void pond(Artwork&, const Words&);
} // namespace Gardens

namespace Figures {
void portrait(Artwork&, const Words&);
} // namespace Figures

namespace Beasts {
void creature(Artwork&, const Words&);
} // namespace Beasts

namespace Buildings {
void building(Artwork&, const Words&);
} // namespace Buildings
