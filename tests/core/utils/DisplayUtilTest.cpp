/*
 * Moves sprites between parents and layers, crops pictures, widens touch areas and aligns a panel
 * in the window. Most tests share one parent with three children, whose order is read as a string
 * of letters from the bottom up, so a change of order shows as a changed word. Sizes come from a
 * filled rectangle, because a bare sprite has nothing to measure. The steps within a test build on
 * each other, so their order matters.
 */
#include "core/utils/DisplayUtil.h"

#include "core/ui/core/StageLayers.h"
#include "tests/support/Resources.h"
#include "tests/support/StageFixture.h"

namespace {

class DisplayUtilTest : public StageFixture {
protected:
    DisplayUtilTest() {
        // The sprites are members with initialisers, so they exist by the time this body adds
        // them.
        for (const Ref<Sprite>& sprite : {a, b, c})
            parent->add(sprite);
    }
    // The children of the parent from the bottom up.
    std::string order() const {
        std::string letters;
        // A question mark would betray a child that isn't one of the three.
        for (const Ref<DisplayObject>& child : parent->children())
            letters += child == a ? 'a' : child == b ? 'b' : child == c ? 'c' : '?';
        return letters;
    }

    Ref<Sprite> parent = make<Sprite>();
    Ref<Sprite> a = make<Sprite>();
    Ref<Sprite> b = make<Sprite>();
    Ref<Sprite> c = make<Sprite>();
};

Ref<Sprite> box(double width, double height) {
    const Ref<Sprite> sprite = make<Sprite>();
    sprite->drawing().fill(0).rect({0, 0, width, height});
    return sprite;
}

} // namespace

TEST_F(DisplayUtilTest, AddsAnObjectOnlyOnce) {
    // A child that is already there keeps its place instead of moving to the top.
    DisplayUtil::addChild(parent, a);
    EXPECT_EQ(order(), "abc");
    const Ref<Sprite> grandchild = make<Sprite>();
    a->add(grandchild);
    // Being anywhere below the parent is enough to be left alone: the grandchild stays with its
    // own parent. The next call moves it, since b isn't above it.
    DisplayUtil::addChild(parent, grandchild);
    EXPECT_EQ(grandchild->parent(), a);
    DisplayUtil::addChild(b, grandchild);
    EXPECT_EQ(grandchild->parent(), b);
    // An object is never put into itself.
    DisplayUtil::addChild(parent, parent);
    EXPECT_EQ(parent->parent(), nullptr);
}

TEST_F(DisplayUtilTest, ChangesTheOrder) {
    // 3 is the number of children, a itself included, and means the end. 4 is out of range and
    // changes nothing.
    DisplayUtil::addChildAt(parent, a, 3);
    EXPECT_EQ(order(), "bca");
    DisplayUtil::addChildAt(parent, a, 4);
    DisplayUtil::addBottom(parent, b);
    EXPECT_EQ(order(), "bca");
    DisplayUtil::addBottom(parent, a);
    EXPECT_EQ(order(), "abc");
    DisplayUtil::bringToFront(parent, b);
    EXPECT_EQ(order(), "acb");
    // Here the object's own parent is used: "acb" without a is "cb", and a goes on top.
    DisplayUtil::bringTop(a);
    EXPECT_EQ(order(), "cba");
    DisplayUtil::removeFromParent(b);
    EXPECT_EQ(order(), "ca");
    DisplayUtil::addChildAt(parent, b, 1);
    EXPECT_EQ(order(), "cba");
}

TEST_F(DisplayUtilTest, ToleratesMissingObjects) {
    DisplayUtil::addChild(nullptr, a);
    DisplayUtil::addChild(parent, nullptr);
    DisplayUtil::addChildAt(nullptr, a, 0);
    DisplayUtil::addChildAt(parent, nullptr, 0);
    DisplayUtil::bringToFront(nullptr, a);
    DisplayUtil::bringToFront(parent, nullptr);
    DisplayUtil::addBottom(nullptr, a);
    DisplayUtil::bringTop(nullptr);
    // The parent has no parent itself, so there is no order to change and nothing to be removed
    // from.
    DisplayUtil::bringTop(parent);
    DisplayUtil::removeFromParent(nullptr);
    DisplayUtil::removeFromParent(parent);
    DisplayUtil::clearChildren(nullptr);
    DisplayUtil::clearImgData(nullptr);
    // A sprite isn't a bitmap and has no picture to drop.
    DisplayUtil::clearImgData(a);
    DisplayUtil::drawRect(nullptr, {});
    DisplayUtil::drawHitBySpace(nullptr, 1);
    DisplayUtil::scale(nullptr, 1);
    ScreenAlign::alginScreenCenter(nullptr);
    EXPECT_EQ(order(), "abc");
    EXPECT_EQ(DisplayUtil::clearTransparent(nullptr), nullptr);
}

TEST_F(DisplayUtilTest, ClearedBitmapsForgetTheirPicture) {
    const Ref<Picture> picture = make<Picture>(2, 2);
    const Ref<Bitmap> bitmap = make<Bitmap>(picture);
    // Keeping comes first: once a round has dropped the picture, there would be none left to keep.
    for (const bool frees : {false, true}) {
        parent->add(bitmap);
        DisplayUtil::clearChildren(parent, frees);
        EXPECT_EQ(parent->childCount(), 0);
        EXPECT_EQ(bitmap->picture(), frees ? nullptr : picture);
    }
}

TEST_F(DisplayUtilTest, CropsToWhatCanBeSeen) {
    const Ref<Picture> picture = make<Picture>(10, 8);
    // With nothing visible the very same picture comes back.
    EXPECT_EQ(DisplayUtil::clearTransparent(picture), picture);
    // An alpha of 0x0F still counts as invisible and 0x10 doesn't. What can be seen spans x from 2
    // to 5 and y from 3 to 4, hence 4 x 2, and the pixel at (5, 4) lands at (3, 1).
    picture->setPixel(0, 0, 0x0FFFFFFF);
    picture->setPixel(2, 3, 0x10FFFFFF);
    picture->setPixel(5, 4, 0xFF336699);
    const Ref<Picture> cropped = DisplayUtil::clearTransparent(picture);
    EXPECT_EQ(cropped->area(), (Rect{0, 0, 4, 2}));
    EXPECT_EQ(cropped->pixel(0, 0), 0x10FFFFFFu);
    EXPECT_EQ(cropped->pixel(3, 1), 0xFF336699u);
    // The crop is a new picture; the old one keeps its size.
    EXPECT_EQ(picture->width(), 10);
}

TEST_F(DisplayUtilTest, InvisibleFillsWidenWhatCanBeTouched) {
    const Ref<Sprite> button = box(40, 20);
    DisplayUtil::drawHitBySpace(button, 0);
    EXPECT_EQ(button->bounds(button), (Rect{0, 0, 40, 20}));
    DisplayUtil::drawHitBySpace(button, 30);
    // 30 are added on each side: 40 + 60 by 20 + 60.
    EXPECT_EQ(button->bounds(button), (Rect{-30, -30, 100, 80}));
    stage->add(button);
    button->setPosition(100, 100);
    // This is (-25, -25) for the button, outside its drawing but within the fill.
    EXPECT_EQ(stage->targetAt({75, 75}), button);

    // The local point follows the pointer: (110, 130) less the button's (100, 100).
    move({110, 130});
    EXPECT_EQ(DisplayUtil::getLocal(stage, button), (Point{10, 30}));
    EXPECT_EQ(DisplayUtil::getGlobal(button), (Point{100, 100}));
}

TEST_F(DisplayUtilTest, ScalesAboutTheMiddle) {
    const Ref<Sprite> button = box(40, 20);
    DisplayUtil::scale(button, 0.5);
    EXPECT_EQ(button->bounds(), (Rect{5, 2.5, 20, 10}));
    // The factor is absolute: 1 after 0.5 gives the full size, not half of it.
    DisplayUtil::scale(button, 1);
    EXPECT_EQ(button->scaleX(), 1);
    EXPECT_EQ(button->position(), (Point{5, 2.5})) << "back at full size it stays where it is";
}

TEST_F(DisplayUtilTest, AStylePlacesAndScales) {
    const Resources resources("<icon x='10' y='-5' w='80'/><text x='1' y='2'/>");
    const Ref<Sprite> icon = box(40, 20);
    DisplayUtil::setStyle(icon, "icon");
    // 80 over a width of 40 doubles it sideways only, as the style names no height. The next style
    // names no width, so this scale stays.
    EXPECT_EQ(icon->bounds(), (Rect{10, -5, 80, 20}));
    DisplayUtil::setStyle(icon, "text");
    EXPECT_EQ(icon->bounds(), (Rect{1, 2, 80, 20}));
    DisplayUtil::setStyle(a, "icon"); // has nothing to scale yet
    EXPECT_EQ(a->scaleX(), 1);
    DisplayUtil::setStyle(nullptr, "icon");
}

TEST_F(DisplayUtilTest, PlacesObjectsInTheWindow) {
    // The places fit a window of 960 x 640 and a panel of 101 x 50: (960 - 101) / 2 = 429.5 and
    // 640 - 50 = 590.
    const std::tuple<void (*)(DisplayObject*), Point> places[] = {
        {ScreenAlign::alginScreenCenter, {429.5, 295}}, {ScreenAlign::alginScreenTC, {429.5, 0}},
        {ScreenAlign::alginScreenBC, {429.5, 590}},     {ScreenAlign::alginScreenR, {859, 7}},
        {ScreenAlign::alginScreenRB, {859, 590}},       {ScreenAlign::alginScreenRT, {859, 0}},
        {ScreenAlign::alginScreenLB, {0, 590}},         {ScreenAlign::setOffset, {123, 71}},
    };
    const Ref<Sprite> panel = box(101, 50);
    for (const auto& [align, place] : places) {
        // An odd starting place shows which axis is left alone: aligning to the right keeps the 7.
        panel->setPosition(3, 7);
        align(panel);
        EXPECT_EQ(panel->position(), place);
    }
    StageLayers::WIN_WIDTH = 1024;
    StageLayers::WIN_HEIGHT = 768;
    panel->setPosition(0, 0);
    ScreenAlign::setOffset(panel);
    // The shift fits half of what 1200 x 768 exceeds the window by: (1200 - 1024) / 2 = 88 here,
    // 120 and 64 above, and -111 for a width of 1422.
    EXPECT_EQ(panel->position(), (Point{88, 0}));
    StageLayers::WIN_WIDTH = 1422; // wider than a background
    panel->setPosition(0, 0);
    ScreenAlign::setOffset(panel);
    EXPECT_EQ(panel->position(), (Point{-111, 0}));
}
