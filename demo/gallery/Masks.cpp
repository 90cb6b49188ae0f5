/*
 * Shows twelve ways to cut a picture, one to a cell. masksPage() walks a table of names and
 * functions, and each function fills the container that Ornaments::cell() returns. A clip is a
 * rectangle in the object's own coordinates; a mask is another display object, which is put into
 * the tree as well, so that its own position and its parents' count.
 */
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"

#include <cmath>

namespace {

// What is masked on this page: a landscape that fills the cell.
Ref<Bitmap> landscape(Sprite& cell) {
    // Drawn once, at the size of a cell, and shared. Each call wraps it in a new Bitmap, so a
    // clip, mask or alpha set in one cell does not reach the others.
    static const Ref<Picture> picture = Ornaments::landscape(220, 176, 3);
    const Ref<Bitmap> bitmap = make<Bitmap>(picture);
    cell.add(bitmap);
    return bitmap;
}

Ref<Shape> circle(Point middle, double radius, double alpha = 1) {
    const Ref<Shape> circle = make<Shape>();
    circle->drawing().fill(0, alpha).circle(middle, radius);
    return circle;
}

void clipped(Sprite& cell) {
    landscape(cell)->setClip(Rect{20, 20, 180, 136});
}

void clippedAndTurned(Sprite& cell) {
    const Ref<Bitmap> picture = landscape(cell);
    // The clip turns and moves with the bitmap. Its middle (110, 88), turned by 15 degrees about
    // the origin and then moved, lands at about (109.5, 89.5), close to the middle of the cell.
    picture->setClip(Rect{50, 40, 120, 96});
    picture->setRotation(15);
    picture->setPosition(26, -24);
}

void masked(Sprite& cell) {
    const Ref<Shape> mask = circle({110, 88}, 70);
    cell.add(mask);
    landscape(cell)->setMask(mask);
}

void maskedByTheUnseen(Sprite& cell) {
    const Ref<Shape> mask = make<Shape>();
    // Alpha 0 makes no difference to a mask: its outline counts, not its paint.
    mask->drawing().fill(0, 0).roundRect({30, 20, 160, 136}, 30);
    cell.add(mask);
    landscape(cell)->setMask(mask);
}

// The mask's own parent is moved, turned and half as large.
void maskedFromElsewhere(Sprite& cell) {
    const Ref<Sprite> elsewhere = make<Sprite>();
    elsewhere->setPosition(110, 88);
    elsewhere->setRotation(45);
    elsewhere->setScale(0.5);
    const Ref<Shape> mask = make<Shape>();
    // The square is centred on its parent's origin. Halved and turned it becomes a diamond with
    // sides of 100 around (110, 88), although the picture it cuts lies outside that parent.
    mask->drawing().fill(0).roundRect({-100, -100, 200, 200}, 20);
    elsewhere->add(mask);
    cell.add(elsewhere);
    landscape(cell)->setMask(mask);
}

void maskedByItsChild(Sprite& cell) {
    const Ref<Sprite> group = make<Sprite>();
    landscape(*group);
    const Ref<Shape> mask = circle({80, 80}, 60);
    group->add(mask);
    // The mask moves with the group it cuts: its middle (80, 80) ends up at (110, 88) in the cell.
    group->setMask(mask);
    group->setPosition(30, 8);
    cell.add(group);
}

void maskedWithHoles(Sprite& cell) {
    const Ref<Shape> mask = make<Shape>();
    // Figures in one fill cancel each other where they overlap: an odd number of layers is solid,
    // an even number a hole. From the outside in this gives a ring, a gap, a disc and a square
    // hole.
    mask->drawing().fill(0).circle({110, 88}, 76).circle({110, 88}, 56).circle({110, 88}, 36).rect({100, 78, 20, 20});
    cell.add(mask);
    landscape(cell)->setMask(mask);
}

void maskedBySeveral(Sprite& cell) {
    const Ref<Sprite> mask = make<Sprite>();
    mask->add(circle({70, 68}, 40));
    mask->add(circle({150, 68}, 40));
    mask->add(circle({110, 118}, 40));
    cell.add(mask);
    landscape(cell)->setMask(mask);
}

void maskInMask(Sprite& cell) {
    const Ref<Sprite> group = make<Sprite>();
    const Ref<Shape> inner = circle({90, 88}, 60);
    group->add(inner);
    // The inner circle spans x from 30 to 150, the outer from 70 to 190. Only the lens they share,
    // from 70 to 150, stays visible.
    landscape(*group)->setMask(inner);
    const Ref<Shape> outer = circle({130, 88}, 60);
    cell.add(outer);
    cell.add(group);
    group->setMask(outer);
}

// A list that is scrolled half a row.
void scrolled(Sprite& cell) {
    const Ref<Sprite> list = make<Sprite>();
    for (int i = 0; i < 6; ++i) {
        const Ref<Sprite> row = make<Sprite>();
        row->drawing().fill(i % 2 ? Colour::PARCHMENT : Colour::PARCHMENT_DARK).rect({0, 0, 180, 30});
        Ornaments::label(*row, {8, 4}, "row " + std::to_string(i + 1), 14, Colour::INK);
        row->setY(i * 30);
        list->add(row);
    }
    // The clip starts 45 down the list, so the list is raised by as much to keep the window's top
    // at 28. From 45 to 165 it shows the lower half of row 2, rows 3 to 5 and the upper half of
    // row 6.
    list->setPosition(20, 28 - 45);
    list->setClip(Rect{0, 45, 180, 120});
    cell.add(list);
}

void maskedAndFaint(Sprite& cell) {
    // The whole picture lies faintly below; masked() then adds its circle and a second picture on
    // top.
    landscape(cell)->setAlpha(0.25);
    masked(cell);
}

void glowCutOff(Sprite& cell) {
    const Ref<Sprite> coin = Ornaments::coin(60);
    coin->setPosition(110, 88);
    coin->setFilters({GlowFilter{.color = Colour::GOLD_LIGHT, .blurX = 24, .blurY = 24}});
    const Ref<Shape> mask = make<Shape>();
    // The mask ends at x = 110, the coin's middle, and cuts the coin and its glow along the same
    // line.
    mask->drawing().fill(0).rect({20, 10, 90, 156});
    cell.add(mask);
    cell.add(coin);
    coin->setMask(mask);
}

} // namespace

void masksPage(Sprite& page) {
    // The order here decides the cell. Twelve entries fill the grid of four columns and three
    // rows.
    const std::pair<const char*, void (*)(Sprite&)> cells[] = {
        {"clipped by a rectangle", clipped},
        {"clipped, then turned", clippedAndTurned},
        {"masked by a circle", masked},
        {"masked by a fill of alpha 0", maskedByTheUnseen},
        {"the mask has another parent", maskedFromElsewhere},
        {"the mask is a child", maskedByItsChild},
        {"a mask with holes", maskedWithHoles},
        {"a mask of three", maskedBySeveral},
        {"a mask in a mask", maskInMask},
        {"a list, scrolled half a row", scrolled},
        {"over the same, faint", maskedAndFaint},
        {"a glow, cut off", glowCutOff},
    };
    Ornaments::background(page);
    int i = 0;
    for (const auto& [name, fill] : cells)
        fill(*Ornaments::cell(page, i++, name));
}
