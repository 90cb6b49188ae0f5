/*
 * Shows what text fields can do, on four areas of one page: outlined sizes over a picture, single
 * formats, rich markup, and wrapping next to fields that size themselves. sheet() makes the ground
 * for each area and returns it as a container, so that positions on it start at its own corner.
 * The rows are stacked by a running y.
 */
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"

namespace {

const Filters OUTLINE{GlowFilter{.color = 0, .blurX = 2, .blurY = 2, .strength = 10}};

Ref<Sprite> sheet(Sprite& page, const Rect& place, uint32_t colour) {
    const Ref<Sprite> sheet = make<Sprite>();
    sheet->drawing().fill(colour).line(1, Colour::GOLD).roundRect({0, 0, place.width, place.height}, 4).line(0);
    sheet->setPosition(place.x, place.y);
    page.add(sheet);
    return sheet;
}

// The box keeps the given size and wraps the text to its width. The format is set before the
// markup, which departs from it only where its tags say so.
Ref<TextField> box(Sprite& on, const Rect& place, const TextFormat& format, const std::string& markup) {
    const Ref<TextField> field = make<TextField>();
    field->setDefaultFormat(format);
    field->setMultiline(true);
    field->setWordWrap(true);
    field->setPosition(place.x, place.y);
    field->setWidth(place.width);
    field->setHeight(place.height);
    field->setMarkup(markup);
    on.add(field);
    return field;
}

// As the game writes on its maps: an outline that holds on any ground.
void outlined(Sprite& page) {
    const Ref<Sprite> map = sheet(page, {26, 26, 300, 330}, Colour::PARCHMENT);
    // Four smaller than the sheet each way and moved by 2, so that the sheet's edge stays visible.
    const Ref<Bitmap> ground = make<Bitmap>(Ornaments::landscape(296, 326, 4));
    ground->setPosition(2, 2);
    map->add(ground);
    double y = 10;
    for (int size : {12, 13, 14, 16, 18, 20, 22, 24, 28}) {
        // Sizes that divide by 4 are yellow, the others white: 12 and 16 are yellow, 13 and 14
        // white.
        const Ref<TextField> line = Ornaments::label(*map, {12, y}, std::to_string(size) + "  Zhao Yun 赵云  +5", size,
                                                     size % 4 ? 0xFFFFFF : 0xFFE27A);
        line->setFilters(OUTLINE);
        // The field's own height is used, since it grows with the size of the letters.
        y += line->height() + 3;
    }
}

void formats(Sprite& page) {
    const Ref<Sprite> paper = sheet(page, {26, 372, 300, 242}, Colour::PARCHMENT);
    const TextFormat plain{.size = 15, .color = Colour::INK};
    double y = 8;
    // Each call takes the next row, because y is captured by reference. Nine rows of 25 starting
    // at 8 put the last at 208, and with its height of 27 it ends at 235, within the paper's 242.
    // The field is returned for settings that are not part of a format.
    const auto line = [&](const TextFormat& format, const std::string& text) {
        const Ref<TextField> field = make<TextField>();
        field->setDefaultFormat(format);
        field->setWidth(280);
        field->setHeight(format.size + 12);
        field->setPosition(10, y);
        field->setText(text);
        paper->add(field);
        y += 25;
        return field;
    };
    TextFormat format = plain;
    line(format, "plain, on the left");
    format.align = TextAlign::CENTER;
    line(format, "in the middle");
    format.align = TextAlign::RIGHT;
    line(format, "on the right");
    // Going back to plain before each new property keeps the rows to one difference each.
    format = plain;
    format.bold = true;
    line(format, "bold 粗体");
    format = plain;
    format.underline = true;
    line(format, "underlined 下划线");
    format = plain;
    format.letterSpacing = 4;
    line(format, "letters apart");
    format = plain;
    format.font = "arial";
    line(format, "another font: 2 \u00D7 3 = 6");
    line(plain, "a password")->setMasked(true);
    // Without word wrap or automatic size the field stays 280 wide, and the rest of the line is
    // hidden.
    line(plain, "a text that is too long for its box is cut off at its edge");
}

void richTexts(Sprite& page) {
    const Ref<Sprite> paper = sheet(page, {342, 26, 592, 272}, Colour::LACQUER);
    // Markup nests fonts, links and paragraphs here and uses both kinds of quotes. The colours
    // with four digits lack their leading zeros: as a number, ff00 is the same as 00ff00. A
    // literal ampersand or angle bracket has to be written as an entity.
    box(*paper, {12, 14, 568, 250}, {.size = 17, .color = Colour::PARCHMENT, .leading = 4},
        "<p align='center'><font size='24' color='#f3dc9a'><b>The Oath in the Peach Garden</b></font></p>"
        "<p align='center'><font color='#c9a24b'>桃园三结义</font></p>"
        "Liu Bei, <font color='#ff00'>Guan Yu</font> and <font color=\"#ff5a3c\">Zhang Fei</font> swear to be "
        "brothers. "
        "<a href='event:join'><u><font color='#bfe6d0'>Join them</font></u></a>, or "
        "<a href='event:leave'><u>go your way</u></a>.<br/>"
        "Reward: <font color='#ffd34d'>12,000</font> silver &amp; <font color='#81fe'>Green Dragon Blade</font> "
        "&lt;rare&gt;"
        "<br/>Sizes <font size='12'>12</font> <font size='16'>16</font> <font size='20'>20</font> "
        "<font size='28'>28</font> on one line, <b>bold <u>and underlined</u></b>, then plain again."
        "<p align='right'>— from the <font color='#c9a24b'>chronicles</font></p>");
}

void wrapped(Sprite& page) {
    const Ref<Sprite> left = sheet(page, {342, 314, 288, 300}, Colour::PARCHMENT);
    box(*left, {10, 8, 268, 284}, {.size = 16, .color = Colour::INK, .leading = 3},
        "The empire, long divided, must unite; long united, must divide. Words are wrapped where the line ends, and a "
        "word that is longer than the line, like Incomprehensibilitiesandunpronounceabilities, is broken."
        "<br/><br/>话说天下大势，分久必合，合久必分。周末七国分争，并入于秦；及秦灭之后，楚、汉分争，又并入于汉。");

    // The box follows the text; what is red is the box, what is green the text.
    const Ref<Sprite> right = sheet(page, {646, 314, 288, 300}, 0x2B211C);
    double y = 26;
    const std::pair<TextField::AutoSize, const char*> kinds[] = {
        {TextField::AutoSize::LEFT, "the left side stays"},
        {TextField::AutoSize::CENTER, "the middle stays"},
        {TextField::AutoSize::CENTER, "two lines,\nthe middle stays"},
        {TextField::AutoSize::LEFT, "中文与 English 混排"}};
    for (const auto& [autoSize, text] : kinds) {
        const Ref<TextField> field = make<TextField>();
        field->setDefaultFormat({.size = 18, .color = Colour::GOLD_LIGHT, .align = TextAlign::CENTER});
        field->setMultiline(true);
        // A width of 100 at 94 has its middle at 144, half of the sheet's 288. With CENTER the
        // field grows evenly to both sides of that point; with LEFT it keeps x = 94 and only its
        // right side moves.
        field->setPosition(94, y);
        field->setWidth(100);
        field->setAutoSize(autoSize);
        field->setText(text);
        const Ref<Shape> sizes = make<Shape>();
        // The sizes are read after setText(), which may have changed both x and width. The text is
        // centred in its box, so the green frame starts at half of the spare width, and 2 below
        // the top.
        sizes->drawing()
            .fill(0, 0)
            .line(1, Colour::CINNABAR)
            .rect({field->x(), field->y(), field->width(), field->height()})
            .line(1, Colour::JADE)
            .rect({field->x() + (field->width() - field->textWidth()) / 2, field->y() + 2, field->textWidth(),
                   field->textHeight()});
        // Added before the field, so the letters lie over the frames.
        right->add(sizes);
        right->add(field);
        // Takes the height as it is now, so the field with two lines pushes the next one further
        // down.
        y += field->height() + 30;
    }
}

} // namespace

void textsPage(Sprite& page) {
    Ornaments::background(page);
    outlined(page);
    formats(page);
    richTexts(page);
    wrapped(page);
}
