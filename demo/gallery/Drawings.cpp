/*
 * Draws a page of cells that each try one ability of the drawing and display classes, such as
 * fills, gradients, holes or transforms. A table pairs a cell's name with a function. Functions
 * that need only vector drawing receive the Drawing of a fresh shape; those that place several
 * objects receive the cell itself. Coordinates are local to the cell, and no function relies on
 * what another has drawn.
 */
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"

#include <cmath>
#include <numbers>

namespace {

// Goes once round the circle in 2 * corners steps, with the full radius at even steps and 0.45 of
// it at odd ones. With 5 corners a step is 36 degrees: i = 0 gives -90 degrees, the tip that
// points up because y grows downwards, and i = 1 gives -54, an inner corner.
std::vector<Point> star(Point middle, double radius, int corners) {
    std::vector<Point> points;
    for (int i = 0; i < 2 * corners; ++i) {
        // The cast keeps the fraction: in whole numbers i / corners would be 0 for the first five
        // points of a five-cornered star.
        const double angle = std::numbers::pi * (double(i) / corners - 0.5);
        const double length = i % 2 ? radius * 0.45 : radius;
        points.push_back(middle + Point{std::cos(angle), std::sin(angle)} * length);
    }
    return points;
}

void fills(Drawing& drawing) {
    drawing.fill(Colour::CINNABAR).rect({24, 24, 90, 70});
    drawing.fill(Colour::GOLD, 0.6).rect({64, 50, 90, 70});
    drawing.fill(Colour::JADE, 0.6).rect({104, 76, 90, 70});
}

void corners(Drawing& drawing) {
    const double radii[] = {3, 8, 10, 15};
    for (int i = 0; i < 4; ++i)
        drawing.fill(Colour::PARCHMENT)
            .line(2, Colour::GOLD)
            .roundRect({22.0 + i % 2 * 92, 20.0 + i / 2 * 72, 82, 62}, radii[i]);
}

void circles(Drawing& drawing) {
    drawing.fill(Colour::JADE_DARK).line(2, Colour::JADE_LIGHT).circle({70, 88}, 50);
    drawing.fill(Colour::JADE, 0.8).line(0).circle({70, 88}, 30);
    drawing.fill(Colour::GOLD, 0.7).line(2, Colour::GOLD_LIGHT).ellipse({110, 58, 90, 60});
}

void lines(Drawing& drawing) {
    const double widths[] = {1, 2, 4, 8};
    for (int i = 0; i < 4; ++i)
        drawing.line(widths[i], Colour::GOLD).moveTo({24.0, 24.0 + i * 22}).lineTo({110, 24.0 + i * 22});
    drawing.line(2, Colour::JADE);
    // The first line is upright, from (130, 20) to (130, 100), and the last one level, from (130,
    // 100) to (194, 100); the straight lines between them seem to form a curve.
    for (int i = 0; i <= 8; ++i)
        drawing.moveTo({130, 20.0 + i * 10}).lineTo({130.0 + i * 8, 100});
    // A fret, as on old bronze.
    drawing.line(3, Colour::CINNABAR);
    for (double x = 24; x < 190; x += 34) {
        drawing.moveTo({x, 156});
        for (const Point corner : {Point{0, 124}, {26, 124}, {26, 148}, {9, 148}, {9, 134}, {17, 134}})
            drawing.lineTo({x + corner.x, corner.y});
    }
}

void gradients(Drawing& drawing) {
    const double angles[] = {0, 45, 90, 135};
    for (int i = 0; i < 4; ++i) {
        const Rect box{22.0 + i % 2 * 92, 20.0 + i / 2 * 72, 82, 62};
        drawing.gradient(box, angles[i], {Colour::CINNABAR, Colour::GOLD_LIGHT, Colour::JADE}, {1, 1, 1}, {0, 0.5, 1})
            .rect(box);
    }
}

void repeated(Drawing& drawing) {
    drawing.fill(Ornaments::waves(Colour::GOLD_LIGHT, Colour::JADE_DARK))
        .line(2, Colour::GOLD)
        .roundRect({20, 20, 180, 136}, 10);
}

// The picture has 40 x 40 pixels in the middle; its edge pixels fill the rest.
void extended(Drawing& drawing) {
    const Ref<Picture> picture = make<Picture>(40, 40);
    for (int y = 0; y < 40; ++y)
        for (int x = 0; x < 40; ++x)
            picture->setPixel(x, y, 0xFF000000 | ((x / 5 + y / 5) % 2 ? Colour::PARCHMENT : Colour::CINNABAR));
    // The shift puts the picture exactly where the last rectangle outlines it. That rectangle
    // first needs a fill without opacity, or it would go on with the picture's fill.
    drawing.fill(picture, Matrix::translation(90, 68), Drawing::Beyond::EXTEND)
        .rect({20, 20, 180, 136})
        .fill(0, 0)
        .line(1, Colour::INK)
        .rect({90, 68, 40, 40});
}

// All in one fill: what lies in two figures is a hole.
void lattice(Drawing& drawing) {
    drawing.gradient({20, 20, 180, 136}, 45, {Colour::GOLD_LIGHT, Colour::GOLD_DARK}, {1, 1}, {0, 1})
        .roundRect({20, 20, 180, 136}, 8);
    // No other fill may begin between these figures, since only figures of the same fill cut holes
    // into each other.
    for (int row = 0; row < 4; ++row)
        for (int column = 0; column < 5; ++column)
            drawing.rect({30.0 + column * 33, 30.0 + row * 30.5, 28, 25});
    drawing.circle({110, 88}, 30).circle({110, 88}, 22);
}

void polygons(Drawing& drawing) {
    drawing.fill(Colour::GOLD).line(2, Colour::GOLD_LIGHT).polygon(star({70, 80}, 50, 5));
    drawing.fill(Colour::CINNABAR).line(0).polygon(star({160, 60}, 34, 8));
    drawing.fill(Colour::JADE).polygon(star({160, 126}, 30, 3));
}

// The same shape, placed in every way an object can be.
void placed(Sprite& cell) {
    const struct {
        Point place;
        double scaleX, scaleY, rotation;
    } ways[] = {{{56, 50}, 1, 1, 0}, {{164, 50}, -1, 1, 0}, {{56, 126}, 1, 0.5, 0}, {{164, 126}, 1, 1, 30}};
    for (const auto& way : ways) {
        const Ref<Shape> flag = make<Shape>();
        // Drawn around its own origin, so that mirroring and turning happen about the place in the
        // table. The lopsided outline makes a mirrored flag differ from a plain one.
        flag->drawing().fill(Colour::CINNABAR).polygon({{-20, -28}, {36, -16}, {-20, -4}});
        flag->drawing().fill(Colour::GOLD).rect({-24, -30, 4, 60});
        flag->setPosition(way.place);
        flag->setScaleX(way.scaleX);
        flag->setScaleY(way.scaleY);
        flag->setRotation(way.rotation);
        cell.add(flag);
    }
}

// Bitmaps share one picture.
void pictures(Sprite& cell) {
    const Ref<Picture> picture = Ornaments::landscape(180, 136, 2);
    const Ref<Bitmap> large = make<Bitmap>(picture);
    large->setPosition(20, 20);
    cell.add(large);
    const Ref<Bitmap> small = make<Bitmap>(picture);
    small->setPosition(190, 100);
    small->setSize(60, 45);
    // Only the sign changes, so the width stays 60. This must follow setSize, whose scale it
    // reads. The mirrored bitmap reaches to the left of its position, from 190 to 130.
    small->setScaleX(-small->scaleX());
    cell.add(small);
}

// A size written from the unscaled one: what had no width grows again.
void bars(Sprite& cell) {
    for (int i = 0; i <= 4; ++i) {
        const Ref<Shape> trough = make<Shape>();
        trough->drawing().fill(0x000000).line(1, Colour::GOLD_DARK).roundRect({0, 0, 172, 14}, 7);
        trough->setPosition(24, 22 + i * 28);
        cell.add(trough);
        const Ref<Shape> bar = make<Shape>();
        bar->drawing()
            .gradient({0, 0, 100, 10}, 90, {Colour::JADE_LIGHT, Colour::JADE, Colour::JADE_DARK}, {1, 1, 1},
                      {0, 0.4, 1})
            .roundRect({0, 0, 100, 10}, 5);
        bar->setPosition(26, 24 + i * 28);
        bar->setWidth(0);
        // The widths are 0, 42, 84, 126 and 168. Measured against the drawn width of 100, the
        // fourth bar gets a scale of 1.26.
        bar->setWidth(168 * i / 4.0);
        cell.add(bar);
    }
}

} // namespace

void drawingsPage(Sprite& page) {
    const struct {
        const char* name;
        void (*draw)(Drawing&);
        void (*fill)(Sprite&);
    } cells[] = {{"fills, half transparent", fills, nullptr},
                 {"corners of 3, 8, 10 and 15", corners, nullptr},
                 {"circles and outlines", circles, nullptr},
                 {"lines", lines, nullptr},
                 {"gradients at 0, 45, 90, 135 degrees", gradients, nullptr},
                 {"a picture, repeated", repeated, nullptr},
                 {"a picture, its edges extended", extended, nullptr},
                 {"one fill with holes", lattice, nullptr},
                 {"polygons", polygons, nullptr},
                 {"mirrored, squeezed, turned", nullptr, placed},
                 {"one picture, two bitmaps", nullptr, pictures},
                 {"widths of 0 to 168", nullptr, bars}};
    Ornaments::background(page);
    int i = 0;
    for (const auto& it : cells) {
        const Ref<Sprite> cell = Ornaments::cell(page, i++, it.name);
        // Each row must set one of the two functions, since fill is called without a check when
        // draw is null.
        if (it.draw) {
            const Ref<Shape> shape = make<Shape>();
            it.draw(shape->drawing());
            cell->add(shape);
        } else {
            it.fill(*cell);
        }
    }
}
