/*
 * Paints a river landscape in layers, where what is added later lies over what came before.
 * landscapePage() collects the mountains, the pagoda, the water and the mist in one container,
 * whose coordinates start at VIEW's corner, and cuts that container to a rounded window. The
 * scroll, the title, the lanterns and the two ornaments go straight onto the page, in page
 * coordinates, so the window does not cut them.
 */
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"

namespace {

// VIEW is measured on the page, SHORE from VIEW's top: the water begins at 24 + 452 = 476 on the
// page and is 592 - 452 = 140 high.
constexpr Rect VIEW{24, 24, 912, 592};
constexpr double SHORE = 452;

// Five roofs, each a little smaller than the one below, on a foot of (0, 0).
Ref<Shape> pagoda() {
    const Ref<Shape> tower = make<Shape>();
    Drawing& drawing = tower->drawing();
    double y = 0;
    for (int floor = 0; floor < 5; ++floor) {
        // The walls are 30, 26, 22, 18 and 14 wide from the ground up.
        const double width = 30 - floor * 4;
        drawing.fill(0x3A2A20).rect({-width / 2, y - 20, width, 20});
        drawing.fill(0xE8B45A, 0.9).rect({-3, y - 14, 6, 9});
        const double eaves = width * 0.95;
        // eaves is half the roof's width: the lowest roof reaches 28.5 to either side of a wall
        // that is 30 wide. Its ridge is at y - 31, but the next floor starts at y - 29, so the
        // next wall covers the top two units and no gap shows between the floors.
        drawing.fill(0x1E1815).polygon({{-eaves, y - 21},
                                        {-eaves * 0.8, y - 19},
                                        {eaves * 0.8, y - 19},
                                        {eaves, y - 21},
                                        {eaves * 0.5, y - 27},
                                        {width * 0.3, y - 31},
                                        {-width * 0.3, y - 31},
                                        {-eaves * 0.5, y - 27}});
        y -= 29;
    }
    // After five floors y is -145, so the spire ends at -171.
    drawing.fill(0x1E1815).polygon({{-2, y}, {0, y - 26}, {2, y}});
    return tower;
}

void paintView(Sprite& view) {
    const Ref<Bitmap> mountains = make<Bitmap>(Ornaments::landscape(int(VIEW.width), int(VIEW.height), 6));
    view.add(mountains);

    const Ref<Shape> temple = pagoda();
    // The foot is at 446, inside the band of mist that paintRiver() adds later, so paintView() has
    // to run first.
    temple->setPosition(662, SHORE - 6);
    view.add(temple);
}

void paintRiver(Sprite& view) {
    const Rect river{0, SHORE, VIEW.width, VIEW.height - SHORE};
    const Ref<Shape> water = make<Shape>();
    water->drawing()
        .gradient(river, 90, {0x8FA79A, 0x1F4A47}, {0.9, 1}, {0, 1})
        .rect(river)
        .fill(Ornaments::waves(0x86B3A6, 0x285A54, 48), Matrix::scaling(1, 0.5))
        .rect(river);
    view.add(water);
    // The waves fade into the distance.
    const Ref<Shape> mist = make<Shape>();
    // The mist runs from 412 to 542. It is thickest at 0.35 of its height, 412 + 45.5 = 457.5,
    // just below the shore, and so hides the hard edge between land and water.
    mist->drawing()
        .gradient({0, SHORE - 40, VIEW.width, 130}, 90, {0xEADBB8, 0xEADBB8, 0xEADBB8}, {0, 0.95, 0}, {0, 0.35, 1})
        .rect({0, SHORE - 40, VIEW.width, 130});
    view.add(mist);
}

// A scroll with a poem, written from the top down and from the right to the left.
void hangScroll(Sprite& page) {
    const Ref<Sprite> scroll = make<Sprite>();
    scroll->drawing()
        .gradient({0, 0, 190, 330}, 0, {Colour::PARCHMENT_DARK, Colour::PARCHMENT, Colour::PARCHMENT_DARK}, {1, 1, 1},
                  {0, 0.5, 1})
        .rect({0, 0, 190, 330})
        .fill(0, 0)
        .line(1, Colour::CINNABAR, 0.6)
        .rect({10, 14, 170, 302})
        .line(0);
    // The two rods overlap the sheet's ends by 4 and stick out 10 on either side.
    for (const double y : {-8.0, 326.0})
        scroll->drawing()
            .gradient({0, y, 1, 12}, 90, {0x8A4B2A, 0x3A1A10}, {1, 1}, {0, 1})
            .roundRect({-10, y, 210, 12}, 5);
    const char* columns[] = {"滚滚长江东逝水", "浪花淘尽英雄", "是非成败转头空"};
    for (int i = 0; i < 3; ++i) {
        std::string column;
        // Puts one character on each line. The step of 3 holds only for characters that take three
        // bytes in UTF-8, as all of these do; a letter or digit of one byte would shift the cuts
        // and could carry the loop past the end of the string.
        for (const char* at = columns[i]; *at; at += 3)
            column += std::string(at, 3) + "\n";
        const Ref<TextField> text = make<TextField>();
        text->setDefaultFormat({.size = 26, .color = Colour::INK, .leading = 1});
        text->setMultiline(true);
        text->setAutoSize(TextField::AutoSize::LEFT);
        text->setText(column);
        // The first column stands at 128, the next at 78, the last at 28, which gives the order
        // from right to left.
        text->setPosition(128 - i * 50, 26);
        scroll->add(text);
    }
    scroll->setPosition(70, 70);
    scroll->setFilters({GlowFilter{.color = 0, .alpha = 0.6, .blurX = 16, .blurY = 16, .strength = 1, .quality = 2}});
    page.add(scroll);

    const Ref<Sprite> seal = make<Sprite>();
    seal->drawing().fill(Colour::CINNABAR).roundRect({-17, -17, 34, 34}, 4);
    const Ref<TextField> sign = Ornaments::label(*seal, {}, "印", 24, Colour::PARCHMENT);
    // The sign's middle is put on the seal's origin, so that the rotation below turns both about
    // their common middle.
    sign->setPosition(-sign->width() / 2, -sign->height() / 2);
    seal->setPosition(104, 352);
    seal->setRotation(-6);
    page.add(seal);
}

void writeTitle(Sprite& page) {
    const Ref<TextField> title = Ornaments::label(page, {}, "", 56, Colour::GOLD_LIGHT);
    title->setMarkup("<b>The Long River</b>");
    // The width is that of the markup set above, so this line has to follow it. Title and verse
    // are both centred on x = 400.
    title->setPosition(400 - title->width() / 2, 478);
    title->setFilters({BevelFilter{.distance = 2, .shadowColor = 0x7A4A12, .blurX = 3, .blurY = 3},
                       GlowFilter{.color = 0x2A1208, .blurX = 5, .blurY = 5, .strength = 6}});
    const Ref<TextField> line =
        Ornaments::label(page, {}, "rolls east, and its waves wash the heroes away", 20, 0xFFFFFF);
    line->setPosition(400 - line->width() / 2, 552);
    line->setFilters({GlowFilter{.color = 0, .blurX = 2, .blurY = 2, .strength = 10}});
}

void hangLanterns(Sprite& page) {
    const struct {
        Point place;
        double scale;
        int frame;
    } lanterns[] = {{{880, 24}, 1.3, 1}, {{778, 24}, 0.9, 20}, {{310, 24}, 0.8, 40}};
    for (const auto& it : lanterns) {
        const Ref<Shape> light = make<Shape>();
        light->drawing().fill(0xD9772B, 0.9).circle({}, 40);
        // 46 is the middle of the lantern's body below its hook, scaled along with it: the first
        // light sits at 24 + 46 * 1.3 = 83.8. It is added before its lantern and so glows from
        // behind.
        light->setPosition(it.place + Point{0, 46} * it.scale);
        light->setScale(it.scale);
        light->setFilters({BlurFilter{.blurX = 50, .blurY = 50, .quality = 3}});
        light->setBlend(Blend::SCREEN);
        page.add(light);
        const Ref<Clip> lantern = Ornaments::lantern();
        lantern->setPosition(it.place);
        lantern->setScale(it.scale);
        // Different first frames keep the three lanterns from swinging in step.
        lantern->goToAndPlay(it.frame);
        page.add(lantern);
    }
}

} // namespace

void landscapePage(Sprite& page) {
    Ornaments::background(page);
    const Ref<Sprite> view = make<Sprite>();
    view->setPosition(VIEW.x, VIEW.y);
    paintView(*view);
    paintRiver(*view);
    page.add(view);
    const Ref<Shape> window = make<Shape>();
    // A mask counts by its outline, so a fill of alpha 0 is enough and paints nothing on the page.
    // The window is a child of the page, not of the view, which is why it takes VIEW with its
    // offset.
    window->drawing().fill(0, 0).roundRect(VIEW, 18);
    page.add(window);
    view->setMask(window);

    hangScroll(page);
    writeTitle(page);
    hangLanterns(page);

    const Ref<Sprite> coin = Ornaments::coin(34);
    coin->setPosition(868, 548);
    coin->setFilters({GlowFilter{.color = 0, .alpha = 0.7, .blurX = 8, .blurY = 8}});
    page.add(coin);
    const Ref<Sprite> pendant = Ornaments::pendant(26);
    pendant->setPosition(792, 556);
    pendant->setFilters({BevelFilter{}, GlowFilter{.color = 0, .alpha = 0.7, .blurX = 8, .blurY = 8}});
    page.add(pendant);
}
