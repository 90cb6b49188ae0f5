/*
 * Builds small trees of shapes and sprites and checks who holds whom, in which order, and how
 * large things are and where they end up. A child has one parent at a time, so adding it elsewhere
 * takes it out of its old container. Setting a width changes the scale, and the bounds of a
 * container come from what lies in it.
 */
#include "runtime/display/Sprite.h"

#include "runtime/display/Bitmap.h"

#include <gtest/gtest.h>

namespace {

Ref<Shape> box(const Rect& rect, double alpha = 1) {
    Ref<Shape> shape = make<Shape>();
    shape->drawing().fill(0xFF0000, alpha).rect(rect);
    return shape;
}

} // namespace

TEST(Sprite, AddingMovesAnObjectAndAddingAgainBringsItToTheTop) {
    Sprite first, second;
    const Ref<Shape> a = make<Shape>(), b = make<Shape>(), c = make<Shape>();
    for (const auto& child : {a, b, c})
        first.add(child);
    first.add(a);
    EXPECT_EQ(first.children(), (std::vector<Ref<DisplayObject>>{b, c, a}));
    // The index counts after the object has been taken out: b and c remain, and a goes between
    // them. An index past the end means the top.
    first.addAt(a, 1);
    EXPECT_EQ(first.children(), (std::vector<Ref<DisplayObject>>{b, a, c}));
    first.addAt(b, 99);
    EXPECT_EQ(first.children(), (std::vector<Ref<DisplayObject>>{a, c, b}));

    second.addAt(c, 0);
    EXPECT_EQ(c->parent(), &second);
    EXPECT_EQ(first.childCount(), 2);
    first.remove(c); // is none of its children any more
    EXPECT_EQ(c->parent(), &second);
    EXPECT_EQ(first.indexOf(c), -1);
    EXPECT_EQ(first.childAt(2), nullptr);
}

TEST(Sprite, NeverHoldsItself) {
    const Ref<Sprite> outer = make<Sprite>(), inner = make<Sprite>();
    outer->add(inner);
    inner->add(outer);
    outer->add(outer);
    EXPECT_EQ(outer->parent(), nullptr);
    EXPECT_EQ(inner->childCount(), 0);
    EXPECT_TRUE(outer->contains(inner));
    EXPECT_TRUE(outer->contains(outer));
    EXPECT_FALSE(inner->contains(outer));
}

TEST(Sprite, OutlivesTheObjectsThatAreItsOwnMembers) {
    struct Panel : Sprite {
        // A member is destroyed before its Sprite base, so the title has to leave the list of
        // children while that still exists, and the list must not delete it.
        Panel() { add(&title); }
        Shape title;
    };
    const Ref<Panel> panel = make<Panel>();
    Sprite other;
    {
        Shape local;
        other.add(&local);
    }
    EXPECT_EQ(other.childCount(), 0);
}

TEST(DisplayObject, GrowsAgainFromAWidthOfZero) {
    const Ref<Shape> bar = box({0, 0, 200, 10});
    // Width 0 makes the scale 0, which has no sign. The direction has to be remembered, so that 50
    // / 200 comes out as -0.25.
    bar->setScaleX(-1);
    bar->setWidth(0);
    EXPECT_EQ(bar->width(), 0);
    bar->setWidth(50);
    EXPECT_EQ(bar->width(), 50);
    EXPECT_EQ(bar->scaleX(), -0.25); // still mirrored

    Shape empty;
    // There is no content to divide by, so the scale stays as it is.
    empty.setWidth(50);
    EXPECT_EQ(empty.scaleX(), 1);
}

TEST(DisplayObject, SizeCountsWhatIsInvisibleButNoMaskOrClip) {
    Sprite panel;
    const Ref<Shape> hidden = box({0, 0, 10, 40}), clear = box({-20, 0, 10, 10}, 0), mask = box({0, 0, 5, 5});
    hidden->setVisible(false);
    panel.add(hidden);
    panel.add(clear);
    panel.add(mask);
    panel.setMask(mask);
    panel.setClip(Rect{0, 0, 1, 1});
    EXPECT_EQ(panel.contentBounds(), (Rect{-20, 0, 30, 40}));
    EXPECT_EQ(panel.width(), 30);
    hidden->setX(30); // what is kept of the bounds goes stale in every container above
    panel.setScaleX(2);
    // From -20 to 40 makes 60, and twice that is 120; the quarter turn then swaps the sides.
    EXPECT_EQ(panel.width(), 120);
    panel.setRotation(90);
    EXPECT_EQ(panel.width(), 40);
    EXPECT_EQ(panel.height(), 120);
}

TEST(DisplayObject, ConvertsPointsBetweenObjects) {
    Sprite outer, inner, other;
    outer.add(&inner);
    outer.setPosition(100, 50);
    outer.setScale(2);
    inner.setPosition(10, 0);
    inner.setRotation(90);
    other.setPosition(5, 5);
    // The turn takes (3, 4) to (-4, 3), the position to (6, 3), the outer scale to (12, 6) and the
    // outer position to (112, 56).
    EXPECT_EQ(inner.toStage({3, 4}), (Point{112, 56}));
    EXPECT_EQ(inner.fromStage({112, 56}), (Point{3, 4}));
    EXPECT_EQ(inner.toObject(other, {3, 4}), (Point{107, 51}));
    inner.drawing().fill(0).rect({0, 0, 2, 3});
    EXPECT_EQ(inner.bounds(), (Rect{114, 50, 6, 4}));
}

TEST(DisplayObject, KeepsRotationInOneTurn) {
    Shape shape;
    // Results lie above -180 and go up to 180 itself.
    for (const auto& [set, read] : {std::pair{270.0, -90.0}, {-180.0, 180.0}, {540.0, 180.0}, {-181.0, 179.0}}) {
        shape.setRotation(set);
        EXPECT_EQ(shape.rotation(), read) << set;
    }
}

TEST(Bitmap, KeepsItsScaleWithAnotherPicture) {
    Bitmap bitmap(make<Picture>(10, 10));
    bitmap.setWidth(20);
    bitmap.setPicture(make<Picture>(30, 10));
    EXPECT_EQ(bitmap.width(), 60);
}
