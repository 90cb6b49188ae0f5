/*
 * Draws the decorations that the gallery's pages share. Some functions return display objects to
 * be placed and filtered; others draw a scene off screen and return it as a finished picture. The
 * lantern takes the longest way: its parts are drawn, saved as PNG files, built into a clip from a
 * short script and read back from the bytes. Holes, as in the coin and the pendant, come from
 * figures that overlap within one fill.
 */
#include "demo/gallery/Ornaments.h"

#include "demo/gallery/Gallery.h"
#include "demo/tools/ClipMaker.h"
#include "runtime/files/Files.h"

#include <cmath>
#include <numbers>

namespace {

// The line of a mountain range: ever smaller hills on larger ones, with sharp tops and soft valleys.
std::vector<Point> range(double width, double height, double foot, double rise, int seed) {
    // The line starts and ends at the bottom, which closes it into an area that can be filled. It
    // runs past the right edge so that no gap shows there.
    std::vector<Point> line{{0, height}};
    for (double x = 0; x <= width + 2; x += 2) {
        double y = 0;
        double size = 0.62;
        for (int octave = 0; octave < 6; ++octave) {
            const double phase = seed * 2.399 * (octave + 1) + octave;
            // The absolute sine has its kinks at zero, and 1 minus it turns them into peaks. The
            // six sizes, each 0.45 of the one before, add up to about 1.12, so a peak can rise a
            // little more than rise above foot. Seed and octave alone shift the waves: the same
            // arguments give the same mountains.
            y += size * (1 - std::abs(std::sin(x / width * 2.6 * std::pow(1.95, octave) + phase)));
            size *= 0.45;
        }
        line.push_back({x, foot - rise * y});
    }
    line.push_back({width + 2, height});
    return line;
}

// What a draw function paints outside width and height is lost.
Ref<Picture> drawn(int width, int height, void (*draw)(Drawing&)) {
    Shape shape;
    draw(shape.drawing());
    const Ref<Picture> picture = make<Picture>(width, height);
    picture->draw(shape);
    return picture;
}

void drawLantern(Drawing& drawing) {
    const Rect body{4, 18, 72, 56};
    drawing.line(2, Colour::GOLD_DARK).moveTo({40, 0}).lineTo({40, 12}).line(0);
    drawing.gradient(body, 0, {0x7E1F14, 0xE2553A, 0x7E1F14}, {1, 1, 1}, {0, 0.5, 1}).ellipse(body);
    // Without the empty fill the ribs would cover the gradient of the body. They are as high as
    // the body, so they meet at its top and bottom.
    drawing.fill(0, 0).line(1, 0x5E140C, 0.7);
    for (const double part : {0.25, 0.62})
        drawing.ellipse({40 - 36 * part, 18, 72 * part, 56});
    drawing.line(0).fill(Colour::GOLD).roundRect({24, 12, 32, 8}, 3).fill(Colour::GOLD).roundRect({24, 72, 32, 8}, 3);
    drawing.line(1.5, Colour::CINNABAR);
    for (const double x : {32.0, 36.0, 40.0, 44.0, 48.0})
        drawing.moveTo({x, 80}).lineTo({40 + (x - 40) * 0.8, 104});
}

void drawLight(Drawing& drawing) {
    // The discs lie on top of each other. At the rim only one counts, with 0.07; in the middle all
    // twelve add up to 1 - 0.93^12, about 0.58, which makes a soft glow.
    for (int i = 1; i <= 12; ++i)
        drawing.fill(0xFFD68A, 0.07).circle({20, 20}, 20.0 * i / 12);
}

Bytes makeLantern() {
    // Both pictures must be written before makeClip() runs, as the script names them and looks for
    // them in this folder.
    const std::string folder = Files::folders().temporary;
    drawn(80, 106, drawLantern)->savePng(folder + "/lantern.png");
    drawn(40, 40, drawLight)->savePng(folder + "/light.png");
    // The offsets put the light's middle and the top of the lantern's string on the origins, so
    // the lantern turns about its hook; 46 is the middle of its body. The swing starts and ends at
    // -8 degrees, so it repeats without a jump.
    return makeClip(R"(
picture lantern lantern.png
picture light light.png

clip flicker 8
show light
at 1 x=-20 y=-20
to 4 alpha=0.6
to 8 alpha=1

clip swinging 60
show lantern
at 1 x=-40
show flicker
at 1 y=46

clip hanging 60
show swinging
at 1 rotation=-8
to 15 rotation=0
to 30 rotation=8
to 45 rotation=0
to 60 rotation=-8
)",
                    folder);
}

} // namespace

namespace Ornaments {

void background(Sprite& page) {
    const Rect all{0, 0, GalleryPage::WIDTH, GalleryPage::HEIGHT};
    // Painted on the page's own drawing, this lies below all its children, even those added
    // earlier.
    page.drawing()
        .gradient(all, 90, {Colour::LACQUER_LIGHT, Colour::LACQUER}, {1, 1}, {0, 0.8})
        .rect(all)
        .fill(0, 0)
        .line(2, Colour::GOLD)
        .rect(all.grown(-9))
        .line(1, Colour::GOLD_DARK)
        .rect(all.grown(-14))
        .line(0);
}

Ref<Sprite> cell(Sprite& page, int index, const std::string& name) {
    const Ref<Sprite> cell = make<Sprite>();
    // Index 5 gives column 1 and row 1, thus (255, 223). The division by 4 has to stay one of
    // integers.
    cell->setPosition(25.0 + index % 4 * 230, 22.0 + index / 4 * 201);
    cell->drawing()
        .gradient(CELL, 90, {0x2A1510, 0x120806}, {1, 1}, {0, 1})
        .line(1, Colour::GOLD_DARK)
        .roundRect(CELL.grown(-0.5), 6)
        .line(0);
    page.add(cell);

    const Ref<TextField> title = label(page, {}, name, 13, Colour::GOLD);
    title->setPosition(cell->x() + (CELL.width - title->width()) / 2, cell->y() + CELL.height + 1);
    return cell;
}

Ref<TextField> label(Sprite& on, Point place, const std::string& text, int size, uint32_t colour) {
    const Ref<TextField> label = make<TextField>();
    label->setDefaultFormat({.size = size, .color = colour});
    // The field fits itself to its text, so callers can centre it by its width as soon as it is
    // returned.
    label->setAutoSize(TextField::AutoSize::LEFT);
    label->setText(text);
    label->setPosition(place);
    on.add(label);
    return label;
}

Ref<Picture> landscape(int width, int height, int seed) {
    const double w = width;
    const double h = height;
    Sprite scene;
    Drawing& drawing = scene.drawing();
    drawing.gradient({0, 0, w, h}, 90, {0xD9B98A, 0xF2E3C0, 0xE6D2A6}, {1, 1, 1}, {0, 0.55, 1}).rect({0, 0, w, h});
    drawing.fill(Colour::CINNABAR, 0.85).circle({w * 0.74, h * 0.24}, h * 0.085);
    // Four ranges from the farthest to the nearest, each painted over the last. The feet sink from
    // 0.56 to 1.04 of the height and the colours grow denser. Each gradient fades to nothing
    // shortly below the foot, which leaves the mist between the ranges.
    for (int i = 0; i < 4; ++i) {
        const double near = i / 3.0;
        const double foot = h * (0.56 + 0.16 * i);
        const double rise = h * (0.34 + 0.05 * i);
        drawing
            .gradient({0, foot - rise, w, rise * 1.15}, 90, {0x3B4A48, 0x6E7B70, 0xEADBB8},
                      {0.35 + 0.5 * near, 0.2 + 0.45 * near, 0}, {0, 0.5, 1})
            .polygon(range(w, foot + rise, foot, rise, seed * 7 + i * 3));
    }
    const Ref<Picture> picture = make<Picture>(width, height);
    picture->draw(scene);
    return picture;
}

Ref<Sprite> coin(double radius) {
    const double hole = radius * 0.42;
    const Ref<Sprite> coin = make<Sprite>();
    coin->drawing()
        .gradient({-radius, -radius, 2 * radius, 2 * radius}, 45, {Colour::GOLD_LIGHT, Colour::GOLD, Colour::GOLD_DARK},
                  {1, 1, 1}, {0.1, 0.5, 0.95})
        .circle({0, 0}, radius)
        .rect({-hole / 2, -hole / 2, hole, hole})
        .fill(0, 0)
        .line(radius * 0.05, Colour::GOLD_DARK)
        .circle({0, 0}, radius * 0.88)
        .rect(Rect{-hole / 2, -hole / 2, hole, hole}.grown(radius * 0.06))
        .line(0);
    const char* words[] = {"天", "下", "太", "平"};
    const Point places[] = {{0, -0.55}, {0, 0.55}, {0.55, 0}, {-0.55, 0}};
    for (int i = 0; i < 4; ++i) {
        const Ref<TextField> word = label(*coin, {}, words[i], int(radius * 0.42), 0x5A3F12);
        // The places are fractions of the radius for the middle of each character: above, below,
        // right and left of the hole.
        word->setPosition(places[i].x * radius - word->width() / 2, places[i].y * radius - word->height() / 2);
    }
    return coin;
}

Ref<Sprite> pendant(double radius) {
    const Ref<Sprite> pendant = make<Sprite>();
    pendant->drawing()
        .gradient({-radius, -radius, 2 * radius, 2 * radius}, 60, {Colour::JADE_LIGHT, Colour::JADE, Colour::JADE_DARK},
                  {1, 1, 1}, {0, 0.45, 1})
        .circle({0, 0}, radius)
        .circle({0, 0}, radius * 0.38);
    return pendant;
}

Ref<Clip> lantern() {
    // The files are written and the clip built once, on the first call. Every call reads a Clip of
    // its own, so lanterns can stand at different frames.
    static const Bytes file = makeLantern();
    return Clip::read(file);
}

Ref<Picture> waves(uint32_t line, uint32_t ground, int size) {
    Sprite tile;
    tile.drawing().fill(ground).rect({0, 0, double(size), double(size)}).line(size / 20.0, line);
    // Every row hides the lower half of the one behind it.
    const double radius = size / 2.0;
    // The circles reach beyond the tile so that its edges match. For a size of 48 the rows are 12
    // apart; row 4 lies at 48 with the same shift as row 0, so the pattern continues in the tile
    // below.
    for (int row = 0; row <= 4; ++row)
        for (int column = -1; column <= 2; ++column)
            for (double part : {1.0, 0.7, 0.4})
                tile.drawing().fill(ground).circle({(column + (row % 2 ? 0.5 : 0)) * size, row * radius / 2},
                                                   radius * part);
    const Ref<Picture> picture = make<Picture>(size, size);
    picture->draw(tile);
    return picture;
}

} // namespace Ornaments
