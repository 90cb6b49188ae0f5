/*
 * Lays pictures out in rows with a name under each entry, then paints them all onto one new
 * picture. It collects bitmaps and labels in a sprite first, because the height is known only once
 * the last row is placed.
 */
#include "demo/artist/Sheet.h"

#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"
#include "runtime/display/TextField.h"

#include <algorithm>

Ref<Picture> sheetOf(const std::vector<SheetEntry>& entries, int width, double scale, uint32_t ground) {
    constexpr double GAP = 10, LABEL = 15;
    const Ref<Sprite> sheet = make<Sprite>();
    double x = GAP, y = GAP, tallest = 0;
    for (const SheetEntry& entry : entries) {
        double wide = 0, tall = 0;
        for (const Ref<Picture>& picture : entry.pictures) {
            wide += picture->width() * scale + 2;
            tall = std::max(tall, picture->height() * scale);
        }
        const double room = std::max(wide, 24.0);
        // An entry that does not fit starts a new row, unless it is already the first in its row.
        if (x > GAP && x + room > width - GAP) {
            x = GAP;
            y += tallest + LABEL + GAP;
            tallest = 0;
        }
        double at = x;
        for (const Ref<Picture>& picture : entry.pictures) {
            // This happens only to an entry too wide for a whole row, which therefore began at the
            // left edge. Its full width is added to x below, so the next entry starts a new row
            // and the moved y disturbs no neighbour.
            if (at > x && at + picture->width() * scale > width - GAP) {
                at = x;
                y += tall + 2;
            }
            const Ref<Bitmap> bitmap = make<Bitmap>(picture);
            bitmap->setX(at);
            bitmap->setY(y);
            bitmap->setScaleX(scale);
            bitmap->setScaleY(scale);
            sheet->add(bitmap);
            at += picture->width() * scale + 2;
        }
        const Ref<TextField> label = make<TextField>();
        TextFormat format;
        format.size = 10;
        format.color = 0xB0B0B0;
        label->setDefaultFormat(format);
        label->setWidth(std::max(room, 60.0));
        label->setHeight(16);
        label->setText(entry.name);
        label->setX(x - 2);
        label->setY(y + tall);
        sheet->add(label);
        // A long name widens its place up to 90: room 24 and text 40 wide give max(24, 44) + 10 =
        // 54.
        x += std::max(room, std::min(label->textWidth() + 4, 90.0)) + GAP;
        tallest = std::max(tallest, tall);
    }
    const Ref<Picture> picture = make<Picture>(width, int(y + tallest + LABEL + GAP));
    picture->fill(picture->area(), ground);
    picture->draw(*sheet);
    return picture;
}
