/*
 * Drives a stage of 100 x 100 units as a screen would: it presses, releases and types, and reads
 * back the pixels of painted frames. The fixture holds the clock still and collects what four
 * pointer signals of the stage report, so that a test decides how much time passes between taps
 * and sees which events came out, in order. Some tests deal with targets, listeners and focus,
 * others with masks, blending, scales and pictures that change. Objects are placed in units, while
 * frames are read in pixels.
 */
#include "runtime/display/Stage.h"

#include "runtime/display/Bitmap.h"
#include "runtime/time/Clock.h"

#include <cmath>
#include <gtest/gtest.h>

namespace {

using Objects = std::vector<Ref<DisplayObject>>;

Ref<Sprite> box(Sprite& parent, const Rect& rect, uint32_t colour = 0xFF0000, double alpha = 1) {
    Ref<Sprite> sprite = make<Sprite>();
    sprite->drawing().fill(colour, alpha).rect(rect);
    parent.add(sprite);
    return sprite;
}

class StageTest : public testing::Test {
protected:
    StageTest() {
        // Time stands still until a test moves it with advance. The destructor lets it go again,
        // as the clock is shared beyond this fixture.
        Clock::hold();
        for (auto* signal : {&stage.pointerDown, &stage.pointerUp, &stage.tapped, &stage.doubleTapped})
            signal->add({&stage, [this](const PointerEvent& event) { events.push_back(event); }});
    }
    ~StageTest() override { Clock::release(); }

    void tap(Point point) {
        stage.press(point);
        stage.release(point);
    }
    // Empties the list as well, so a call returns what came since the last one.
    std::vector<PointerEvent::Kind> kinds() {
        std::vector<PointerEvent::Kind> all;
        for (const PointerEvent& event : std::exchange(events, {}))
            all.push_back(event.kind);
        return all;
    }
    // What the screen shows at a point, without its alpha.
    uint32_t colour(int x, int y) {
        // Paints a new frame at each call, so changes made just before it count.
        stage.paintFrame();
        return stage.frame().pixel(x, y) & 0xFFFFFF;
    }

    Stage stage{100, 100};
    std::vector<PointerEvent> events;
};

constexpr uint32_t RED = 0xFF0000, GREEN = 0x00FF00, BLUE = 0x0000FF, BLACK = 0;

} // namespace

TEST_F(StageTest, FindsTheTargetThatTakesThePointer) {
    const Ref<Sprite> back = box(stage, {0, 0, 50, 50});
    const Ref<Sprite> panel = box(stage, {0, 0, 30, 30}, RED, 0);
    const Ref<Sprite> button = box(*panel, {0, 0, 10, 10});
    // Neither an alpha of 0 nor a fill with alpha 0 keeps an object from being hit; being
    // invisible does.
    button->setAlpha(0);
    EXPECT_EQ(stage.targetAt({5, 5}), button);
    EXPECT_EQ(stage.targetAt({20, 20}), panel);
    EXPECT_EQ(stage.targetAt({40, 40}), back);
    EXPECT_EQ(stage.targetAt({90, 90}), &stage);

    // This concerns the panel alone: its button still takes the pointer, and beside the button it
    // falls through to back.
    panel->setTakesPointer(false);
    EXPECT_EQ(stage.targetAt({5, 5}), button);
    EXPECT_EQ(stage.targetAt({20, 20}), back);
    panel->setTakesPointer(true);
    // Now the panel stands in for its children; with both switches off the whole branch lets the
    // pointer through.
    panel->setChildrenTakePointer(false);
    EXPECT_EQ(stage.targetAt({5, 5}), panel);
    panel->setTakesPointer(false);
    EXPECT_EQ(stage.targetAt({5, 5}), back);
    back->setVisible(false);
    EXPECT_EQ(stage.targetAt({5, 5}), &stage);
}

TEST_F(StageTest, PicturesAndShapesStandForTheirContainer) {
    const Ref<Sprite> button = make<Sprite>();
    stage.add(button);
    button->add(make<Bitmap>(make<Picture>(20, 20)));
    const Ref<Shape> icon = make<Shape>();
    icon->drawing().fill(0).rect({5, 5, 5, 5});
    button->add(icon);
    EXPECT_EQ(stage.targetAt({7, 7}), button);
    stage.press({7, 7});
    // Pressed on the icon and released on the bitmap, which both count as the button, so it is one
    // tap.
    stage.release({15, 15});
    EXPECT_EQ(kinds(), (std::vector{PointerEvent::DOWN, PointerEvent::UP, PointerEvent::TAP}));
}

TEST_F(StageTest, ListsAllObjectsUnderAPointFromTheBottomUp) {
    // Unlike targetAt, objectsAt pays no heed to who takes the pointer. Hidden objects and their
    // children are missing, and so is what a clip or mask cuts away: at x = 25 clipped is there
    // and masked is not, at 35 the reverse.
    const Ref<Sprite> panel = box(stage, {0, 0, 50, 50}, RED, 0);
    panel->setTakesPointer(false);
    panel->setChildrenTakePointer(false);
    const Ref<Sprite> inner = box(*panel, {0, 0, 50, 50});
    const Ref<Sprite> hidden = box(*panel, {0, 0, 50, 50});
    hidden->setVisible(false);
    box(*hidden, {0, 0, 50, 50});
    const Ref<Sprite> clipped = box(stage, {0, 0, 50, 50});
    clipped->setClip(Rect{20, 0, 10, 50});
    const Ref<Sprite> masked = box(stage, {0, 0, 50, 50});
    const Ref<Sprite> mask = box(*panel, {30, 0, 10, 50}, RED, 0);
    masked->setMask(mask);

    EXPECT_EQ(stage.objectsAt({10, 10}), (Objects{panel, inner}));
    EXPECT_EQ(stage.objectsAt({25, 10}), (Objects{panel, inner, clipped}));
    EXPECT_EQ(stage.objectsAt({35, 10}), (Objects{panel, inner, masked}));
    EXPECT_TRUE(stage.objectsAt({90, 90}).empty());
    mask->setScaleX(0); // as a bar at its beginning
    EXPECT_EQ(stage.objectsAt({35, 10}), (Objects{panel, inner}));
    // The stage lists itself once it has a drawing of its own, even a transparent one.
    stage.drawing().fill(0, 0).rect({0, 0, 100, 100});
    EXPECT_EQ(stage.objectsAt({90, 90}), (Objects{&stage}));
}

TEST_F(StageTest, ReportsADoubleTapInsteadOfTheSecondTapWhereItIsWanted) {
    using enum PointerEvent::Kind;
    const std::vector<PointerEvent::Kind> once{DOWN, UP, TAP}, twice{DOWN, UP, DOUBLE_TAP};
    const Ref<Sprite> cell = box(stage, {0, 0, 50, 50});
    tap({5, 5});
    kinds();
    tap({5, 5});
    EXPECT_EQ(kinds(), once); // nobody asked for it

    cell->setTakesDoubleTap(true);
    // Puts the earlier taps out of reach: 400 is still in time, 401 is not.
    Clock::advance(401);
    tap({5, 5});
    EXPECT_EQ(kinds(), once);
    Clock::advance(400);
    // 24 units from the tap before still count; the 25 units further below do not.
    tap({5, 29});
    EXPECT_EQ(kinds(), twice);
    tap({5, 5});
    EXPECT_EQ(kinds(), once); // the third tap begins anew
    tap({5, 30});
    EXPECT_EQ(kinds(), once); // too far away
    Clock::advance(401);
    tap({5, 30});
    EXPECT_EQ(kinds(), once); // too late

    stage.press({5, 5});
    stage.release({70, 70});
    EXPECT_EQ(kinds(), (std::vector{DOWN, UP})); // over another target
}

TEST_F(StageTest, ReportsInnermostListenersFirstAndSurvivesTheirEnd) {
    std::string order;
    Weak<Sprite> window, button;
    {
        // The local references end with this block, so that afterwards the tree alone keeps the
        // two alive.
        const Ref<Sprite> made = box(stage, {0, 0, 50, 50});
        window = made;
        button = box(*made, {0, 0, 50, 50});
    }
    button->pointerEvents().add({button.get(), [&](const PointerEvent& event) {
                                     if (event.kind != PointerEvent::TAP)
                                         return;
                                     order += "button ";
                                     // Takes both out of the tree in the middle of the report,
                                     // which still has to reach the window and the stage. The
                                     // objects must go once it is through.
                                     window->removeFromParent();
                                     button->removeFromParent();
                                     EXPECT_TRUE(window && button); // until the report is through
                                 }});
    window->pointerEvents().add({window.get(), [&](const PointerEvent& event) {
                                     if (event.kind == PointerEvent::TAP)
                                         order += "window ";
                                 }});
    stage.tapped.add([&] { order += "stage"; });
    tap({5, 5});
    EXPECT_EQ(order, "button window stage");
    EXPECT_FALSE(window);
    EXPECT_FALSE(button);
}

TEST_F(StageTest, AListenerKeepsAnEventFromThoseFurtherOut) {
    const Ref<Sprite> list = box(stage, {0, 0, 50, 50});
    const Ref<Sprite> line = box(*list, {0, 0, 50, 20});
    std::string heard;
    // Withholds a press left of 10 from the list and from the stage's own signals. Release and tap
    // still pass.
    line->pointerEvents().add({line.get(), [](const PointerEvent& event) {
                                   event.stopped = event.kind == PointerEvent::DOWN && event.position.x < 10;
                               }});
    list->pointerEvents().add({list.get(), [&](const PointerEvent& event) { heard += std::to_string(event.kind); }});
    tap({5, 5});
    // 2 is the release and 3 the tap; the tap further right adds the press, which is 0.
    EXPECT_EQ(heard, "23");
    EXPECT_EQ(kinds(), (std::vector{PointerEvent::UP, PointerEvent::TAP}));
    tap({15, 5});
    EXPECT_EQ(heard, "23023");
}

TEST_F(StageTest, GivesKeysToWhatWasPressedLast) {
    struct Field : DisplayObject {
        Rect ownBounds() const override { return {0, 0, 20, 20}; }
        bool takesFocus() const override { return true; }
        void handleFocus(bool gained) override { log += gained ? "+" : "-"; }
        void handleInput(const std::string& typed) override { log += typed; }
        std::string log;
    };
    const Ref<Field> field = make<Field>();
    stage.add(field);
    stage.type("a");
    stage.press({5, 5});
    stage.type("b");
    stage.press({50, 50});
    stage.type("c");
    stage.press({5, 5});
    field->removeFromParent();
    stage.type("d");
    // Focus gained, b typed, lost by the press elsewhere, gained again, lost by the removal. For
    // a, c and d the field had no focus.
    EXPECT_EQ(field->log, "+b-+-");
}

TEST_F(StageTest, MasksFromAnywhere) {
    const Ref<Sprite> shown = box(stage, {0, 0, 100, 100});
    const Ref<Sprite> elsewhere = make<Sprite>();
    stage.add(elsewhere);
    // The fill is transparent: a mask works by its outline, not by its colour or alpha.
    const Ref<Sprite> mask = box(*elsewhere, {0, 0, 10, 10}, GREEN, 0);
    shown->setMask(mask);
    EXPECT_EQ(colour(5, 5), RED);
    EXPECT_EQ(colour(15, 5), BLACK);
    mask->setX(0.4); // rectangles are cut at whole pixels
    EXPECT_EQ(colour(0, 5), RED);
    EXPECT_EQ(colour(10, 5), BLACK);
    elsewhere->setX(10); // the mask moves with its own container
    EXPECT_EQ(colour(5, 5), BLACK);
    EXPECT_EQ(colour(15, 5), RED);

    shown->add(mask); // and may lie in what it masks
    // Mask and masked now move together, and the mask covers pixels 0 to 9 across and 50 to 59
    // down.
    shown->setY(50);
    EXPECT_EQ(colour(5, 5), BLACK);
    EXPECT_EQ(colour(5, 55), RED);
    EXPECT_EQ(colour(15, 55), BLACK);

    box(*mask, {20, 0, 5, 5});
    EXPECT_EQ(colour(22, 52), RED); // what lies in the mask masks too
    EXPECT_EQ(colour(22, 57), BLACK);
}

TEST_F(StageTest, ShowsWholeWhatHasLostItsMask) {
    const Ref<Sprite> shown = box(stage, {0, 0, 100, 100});
    {
        // Dies at the end of the block, while shown still uses it. The object then has to drop the
        // mask and appear whole.
        Sprite mask;
        mask.drawing().fill(0).circle({50, 50}, 10);
        shown->setMask(&mask);
        EXPECT_EQ(colour(50, 50), RED);
        EXPECT_EQ(colour(40, 40), BLACK);
        EXPECT_TRUE(mask.isMask());
    }
    EXPECT_EQ(colour(40, 40), RED);
    EXPECT_EQ(shown->mask(), nullptr);
}

// A list row is as wide as its list. On most screens neither begins nor ends at a whole pixel.
TEST_F(StageTest, CutsNoBorderOffWhatFillsItsMask) {
    const Ref<Picture> framed = make<Picture>(40, 40);
    framed->fill(framed->area(), 0xFF000000 | RED);
    // Leaves a red frame one unit wide around the green. If the mask cut it off, the first colour
    // beside the blue ground would be green.
    framed->fill({1, 1, 38, 38}, 0xFF000000 | GREEN);
    const Ref<Sprite> list = make<Sprite>(), filled = make<Sprite>();
    const Ref<Bitmap> bitmap = make<Bitmap>(framed);
    filled->drawing().fill(framed).rect({0, 0, 40, 40});
    const Ref<Shape> mask = make<Shape>();
    mask->drawing().fill(0).rect({0, 0, 40, 40});
    list->setMask(mask);
    list->add(mask);
    stage.add(list);
    stage.drawing().fill(BLUE).rect({0, 0, 100, 100});
    for (const double pixelsPerUnit : {1.0, 5 / 6.0, 1.37, 1.6875})
        for (double place = 0; place < 10; place += 0.5)
            for (DisplayObject* row : std::initializer_list<DisplayObject*>{bitmap, filled}) {
                list->add(row);
                list->setPosition(place, 10);
                stage.resize(100, 100, pixelsPerUnit);
                // The list spans 10 to 50 units down, so 30 is its middle. Across it ends at 49.5
                // at the latest, so a search from 60 starts right of it.
                const int middle = int(30 * pixelsPerUnit);
                int left = 0, right = int(60 * pixelsPerUnit);
                while (colour(left, middle) == BLUE)
                    ++left;
                while (colour(right, middle) == BLUE)
                    --right;
                // Green and blue together stay below 0x010000, so a value this high needs a fair
                // share of red.
                EXPECT_GT(colour(left, middle), 0x400000u) << pixelsPerUnit << " " << place;
                EXPECT_GT(colour(right, middle), 0x400000u) << pixelsPerUnit << " " << place;
                row->removeFromParent();
            }
}

TEST_F(StageTest, LeavesNoGapBetweenPicturesSideBySide) {
    const Ref<Picture> red = make<Picture>(21, 21);
    red->fill(red->area(), 0xFF000000 | RED);
    const Ref<Sprite> row = make<Sprite>();
    const Ref<Bitmap> left = make<Bitmap>(red), mirrored = make<Bitmap>(red);
    // Mirrored at its own left edge and then moved to 42, it covers 21 to 42; the fill goes on
    // from there to 63.
    mirrored->setScaleX(-1);
    mirrored->setX(42);
    row->add(left);
    row->add(mirrored);
    row->drawing().fill(red).rect({42, 0, 21, 21});
    stage.add(row);
    for (const double pixelsPerUnit : {5 / 6.0, 1.37, 1.6, 1125 / 640.0})
        for (double place = 2; place < 10; place += 0.5) {
            row->setX(place);
            stage.resize(100, 100, pixelsPerUnit);
            // Leaves out one unit at both ends, where the row itself may be blended with the
            // ground.
            for (int x = int((place + 1) * pixelsPerUnit); x < int((place + 62) * pixelsPerUnit); ++x)
                EXPECT_EQ(colour(x, 5), RED) << pixelsPerUnit << " " << place;
        }
}

TEST_F(StageTest, BlendsGroupsAndLeavesApart) {
    const auto group = [&](double x) {
        const Ref<Sprite> sprite = box(stage, {0, 0, 20, 20});
        box(*sprite, {0, 0, 10, 20}, BLUE);
        sprite->setX(x);
        return sprite;
    };
    const Ref<Sprite> leaves = group(0), layer = group(20), screen = group(40), tinted = group(60);
    leaves->setAlpha(0.5);
    layer->setAlpha(0.5);
    layer->setBlend(Blend::LAYER);
    // Leaf by leaf, the red at half strength is 0x80, and the half blue above it halves that to
    // 0x40. As a layer, the blue hides the red first and the result is faded as one.
    EXPECT_EQ(colour(5, 5), 0x400080); // the red shines through the blue
    EXPECT_EQ(colour(25, 5), 0x000080);

    stage.drawing().fill(0x004400).rect({0, 0, 100, 100});
    screen->setBlend(Blend::SCREEN);
    EXPECT_EQ(colour(45, 5), 0x0044FF);

    tinted->setColorTransform({.greenOffset = 128, .blueOffset = -255});
    // The blue half gains 128 of green and loses its blue; the red half beside it becomes
    // 0xFF8000.
    EXPECT_EQ(colour(65, 5), 0x008000);
    EXPECT_EQ(colour(75, 5), 0xFF8000);
}

TEST_F(StageTest, ShowsWhatIsDrawnIntoAPicture) {
    const Ref<Picture> picture = make<Picture>(10, 10);
    const Ref<Sprite> panel = make<Sprite>();
    panel->setFilters({GlowFilter{}});
    panel->add(make<Bitmap>(picture));
    stage.add(panel);
    EXPECT_EQ(colour(5, 5), BLACK);
    picture->fill(picture->area(), 0xFF00FF00);
    // Nothing in the tree was touched, only the picture, so a filtered result kept from the last
    // frame would still be empty here.
    EXPECT_EQ(colour(5, 5), GREEN);

    box(stage, {50, 50, 5, 5});
    for (const bool containerDies : {false, true}) { // nobody looks at it while it is away
        Ref<Sprite> container = make<Sprite>();
        container->add(panel);
        stage.add(container);
        picture->fill(picture->area(), 0xFF00FF00);
        EXPECT_EQ(colour(5, 5), GREEN);
        container->removeFromParent();
        // In the first round the container just leaves the stage, in the second it dies as well,
        // and the panel lives on by its own reference. Blue is drawn while it is away and must
        // show when it is back.
        if (containerDies)
            container = nullptr;
        picture->fill(picture->area(), 0xFF0000FF);
        EXPECT_EQ(colour(5, 5), BLACK);
        stage.add(panel);
        EXPECT_EQ(colour(5, 5), BLUE);
    }
}

TEST_F(StageTest, SurvivesPlacesThatMakeNoSense) {
    const double strange[] = {NAN, INFINITY, -INFINITY, 1e300, 1e9, 1e-9, 1e-300, 0};
    for (const double value : strange)
        for (int i = 0; i < 8; ++i) {
            // The bits of i choose: 4 adds a filter, 1 picks position or scale outside, 2 rotation
            // or scale inside. With eight values that makes 64 scenes.
            const Ref<Sprite> outer = box(stage, {0, 0, 10, 10}), inner = box(*outer, {0, 0, 5, 5});
            inner->add(make<Bitmap>(make<Picture>(4, 4)));
            if (i & 4)
                outer->setFilters({GlowFilter{}});
            if (i & 1)
                outer->setX(value);
            else
                outer->setScaleX(value);
            if (i & 2)
                inner->setRotation(value);
            else
                inner->setScale(value);
            box(stage, {50, 50, 10, 10})->setMask(inner);
            stage.targetAt({3, 3});
            // Painted last. In cairo a matrix that cannot be inverted puts a context into an error
            // state in which it paints nothing more, so this box shows that the frame has
            // survived.
            const Ref<Sprite> last = box(stage, {90, 90, 10, 10}, GREEN);
            EXPECT_EQ(colour(95, 95), GREEN) << value << " " << i;
            stage.removeAll();
        }
}

TEST_F(StageTest, PaintsInThePixelsOfTheScreen) {
    box(stage, {10, 10, 5, 5});
    stage.resize(50, 40, 2);
    // At two pixels per unit, 10 to 15 units are the pixels 20 to 29.
    EXPECT_EQ(colour(21, 21), RED);
    EXPECT_EQ(colour(31, 21), BLACK);
    EXPECT_EQ(stage.frame().width(), 100);
    EXPECT_EQ(stage.frame().height(), 80);
}

TEST_F(StageTest, HasCoordinatesLeftOfAndAboveItsOrigin) {
    box(stage, {-5, -10, 5, 5});
    stage.resize(50, 40, 2);
    // The origin is where the stage's zero lies in the frame: -5 + 5 and -10 + 10 give the corner,
    // and 5 units cover pixels 0 to 9.
    stage.setOrigin({5, 10});
    EXPECT_EQ(colour(0, 0), RED);
    EXPECT_EQ(colour(9, 9), RED);
    EXPECT_EQ(colour(10, 10), BLACK);
    EXPECT_EQ(stage.frame().width(), 100);
}

TEST(PictureDraw, ShowsAnObjectAsItLooksWithoutItsPlace) {
    Sprite cell;
    cell.setPosition(70, 70);
    cell.setScale(3);
    cell.setColorTransform({.greenOffset = 255});
    const Ref<Sprite> inner = box(cell, {0, 0, 5, 5});
    inner->setPosition(5, 5);
    const Ref<Picture> picture = make<Picture>(20, 20);
    // The cell's own position and scale are left out, but its colours and the places within it
    // stay: red plus 255 of green is yellow, from 5 to 10.
    picture->draw(cell);
    EXPECT_EQ(picture->pixel(7, 7), 0xFFFFFF00);
    EXPECT_EQ(picture->pixel(2, 2), 0u);
    picture->draw(cell, Matrix::translation(-5, -5));
    EXPECT_EQ(picture->pixel(2, 2), 0xFFFFFF00);
}
