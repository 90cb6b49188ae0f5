/*
 * Compares a stage that repaints only what changed with one that is painted whole. Scene makes
 * both from one seed: every choice comes from its own generator, so replaying the same number of
 * steps gives the same objects in the same state, and a difference in the pixels points to damage
 * that was missed. The second test follows one object step by step as it enters and leaves a
 * clipped window.
 */
#include "runtime/display/Bitmap.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Stage.h"

#include <gtest/gtest.h>
#include <random>

namespace {

constexpr int WIDTH = 160, HEIGHT = 120, OBJECTS = 24;

// A stage full of all kinds of objects, and random changes to them. Two scenes of one seed are alike after as many
// steps.
class Scene {
public:
    // The pictures come first because bitmaps and fills pick from them. New objects may land in
    // earlier ones, so the tree gets several levels.
    explicit Scene(uint32_t seed) : random_(seed) {
        for (int i = 0; i < 4; ++i)
            pictures_.push_back(picture());
        for (int i = 0; i < OBJECTS; ++i) {
            if (i % 3 == 0)
                objects_.push_back(make<Bitmap>(pictures_[size_t(i) % 4]));
            else if (i % 3 == 1)
                objects_.push_back(make<Shape>());
            else
                objects_.push_back(make<Sprite>());
            draw(*objects_.back());
            // The new object is already in the list, so the container picked may be the object
            // itself, and add has to cope with that.
            Sprite& container = anyContainer();
            container.add(objects_.back());
            objects_.back()->setPosition(between(0, 40), between(0, 30));
            if (&container == &stage)
                objects_.back()->setPosition(between(0, WIDTH), between(0, HEIGHT));
        }
    }

    void step() {
        // One change to one object per step. The number and order of random draws are part of the
        // scene: an extra draw in any branch shifts all that follows.
        DisplayObject& object = *objects_[size_t(upTo(OBJECTS))];
        switch (upTo(18)) {
        case 0:
        case 1:
        case 2:
            return object.setPosition(object.x() + between(-9, 9), object.y() + upTo(9) - 4);
        case 3:
            return object.setScale(between(-1.5, 1.5));
        case 4:
            return object.setScale(1);
        case 5:
            return object.setRotation(upTo(4) * 45);
        case 6:
            // Values above 1 are cut, so about three times in four the object becomes opaque.
            return object.setAlpha(std::min(1.0, between(0, 4)));
        case 7:
        case 8:
            // A hidden object always comes back, while a visible one is hidden half the time, so
            // the stage does not empty out.
            return object.setVisible(!object.visible() || upTo(2));
        case 9:
            // The index may lie beyond the children that the container has.
            return anyContainer().addAt(&object, upTo(4));
        case 10:
            object.removeFromParent();
            return anyContainer().add(&object);
        case 11:
            return object.setClip(upTo(3) ? std::nullopt : std::optional<Rect>({2, 3, between(0, 50), 40}));
        case 12:
            return object.setMask(upTo(3) ? nullptr : objects_[size_t(upTo(OBJECTS))].get());
        case 13:
            return object.setBlend(static_cast<Blend>(upTo(3)));
        case 14:
            return object.setColorTransform({.red = between(0, 2), .alpha = between(0.5, 1), .blueOffset = 40});
        case 15:
            return object.setFilters(filters());
        case 16:
            return draw(object);
        case 17:
            // Bitmaps and fills share the pictures, so one change may damage several places at
            // once.
            return pictures_[size_t(upTo(4))]->fill({between(0, 20), 5, 10, 10}, 0xFF000000 | colour());
        }
    }

    const Picture& painted() {
        stage.paintFrame();
        return stage.frame();
    }

    Stage stage{WIDTH, HEIGHT, 1};

private:
    int upTo(int end) { return int(random_() % uint32_t(end)); }
    uint32_t colour() { return uint32_t(random_() & 0xFFFFFF); }
    // The upper end is never reached: between(-9, 9) goes from -9 to 8.982 in a thousand steps.
    double between(double least, double most) { return least + (most - least) * upTo(1000) / 1000; }

    // Other kinds of object, and half of the containers, give way to the stage. The list must not
    // be empty, as upTo(0) would divide by zero.
    Sprite& anyContainer() {
        auto* container = dynamic_cast<Sprite*>(objects_[size_t(upTo(int(objects_.size())))].get());
        return container && upTo(2) ? *container : stage;
    }

    Ref<Picture> picture() {
        const Ref<Picture> made = make<Picture>(10 + upTo(50), 10 + upTo(40));
        // Times 77, a colour of 24 bits spills into the alpha byte without overflowing: the
        // largest gives 0x4CFFFFB3. These pictures are therefore translucent.
        made->fill(made->area(), upTo(2) ? 0xFF000000 | colour() : colour() * 77);
        made->fill({5, 5, 10, 8}, colour() * 77);
        return made;
    }

    // What is not a bitmap is a Shape or a Sprite here, and both can be treated as a Shape.
    void draw(DisplayObject& object) {
        if (auto* bitmap = dynamic_cast<Bitmap*>(&object))
            return bitmap->setPicture(pictures_[size_t(upTo(4))]);
        Drawing& drawing = static_cast<Shape&>(object).drawing().clear();
        drawing.fill(colour(), between(0, 1)).rect({between(-20, 5), -5, between(0, 50), 30});
        if (upTo(2))
            drawing.line(2, colour()).circle({10, 10}, between(3, 20));
        if (upTo(4) == 0)
            drawing.line(0).fill(pictures_[size_t(upTo(4))]).rect({0, 0, 40, 30});
    }

    Filters filters() {
        switch (upTo(4)) {
        case 0:
            return {GlowFilter{.color = colour(), .blurX = 2, .blurY = 2, .strength = 10}};
        case 1:
            return {BlurFilter{.blurX = 10, .blurY = 0}};
        case 2:
            // Swaps red and green and adds 9 to the new red, so even a black pixel changes.
            return {ColorMatrixFilter{{0, 1, 0, 0, 9, 1, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0}}};
        }
        return {};
    }

    std::mt19937 random_;
    std::vector<Ref<Picture>> pictures_;
    std::vector<Ref<DisplayObject>> objects_;
};

// The largest difference of any channel.
int difference(const Picture& a, const Picture& b) {
    const Bytes one = a.argb(), other = b.argb();
    int most = 0;
    for (size_t i = 0; i < one.size(); ++i)
        most = std::max(most, std::abs(one[i] - other[i]));
    return most;
}

} // namespace

// What is painted bit by bit must look like the same scene painted at once. The edges of slanted and round figures may
// differ by a hair, as they are cut into other pieces.
TEST(Damage, LeavesNothingOutAndNothingBehind) {
    for (uint32_t seed = 0; seed < 40; ++seed) {
        Scene kept(seed);
        // The first painting covers everything, so that the later ones have only changes to deal
        // with.
        kept.painted();
        for (int steps = 1; steps <= 60; ++steps) {
            kept.step();
            // Three changes gather before each comparison, so their damage has to add up
            // correctly, also where they touch the same object.
            if (steps % 3)
                continue;
            Scene fresh(seed);
            for (int i = 0; i < steps; ++i)
                fresh.step();
            const Picture& expected = fresh.painted(); // before the other, which may show the same pictures
            ASSERT_LE(difference(kept.painted(), expected), 20) << "seed " << seed << ", step " << steps;
            // Painting again without a change must find nothing to do, or damage would be reported
            // for ever.
            ASSERT_TRUE(kept.stage.paintFrame().empty());
        }
    }
}

// What lies outside a clipped window is passed over until something of it may be seen.
TEST(Damage, FindsWhatReachesIntoAWindowFromOutside) {
    Stage stage(100, 100);
    const Ref<Sprite> window = make<Sprite>(), list = make<Sprite>(), row = make<Sprite>();
    const Ref<Shape> icon = make<Shape>();
    window->setClip(Rect{0, 0, 100, 50});
    stage.add(window);
    window->add(list);
    list->add(row);
    row->add(icon);
    // The row starts at 60, below the window's lower edge at 50, so the icon is out of sight at
    // first.
    row->setY(60);
    icon->drawing().fill(0xFFFFFF).rect({0, 0, 20, 20});
    const auto shows = [&](int y) {
        stage.paintFrame();
        return (stage.frame().pixel(10, y) & 0xFFFFFF) != 0;
    };

    EXPECT_FALSE(shows(49));
    // The icon starts at 60, and its glow has to reach 11 pixels up to be seen at 49.
    icon->setFilters({GlowFilter{.color = 0xFF0000, .blurX = 24, .blurY = 24, .strength = 10}});
    EXPECT_TRUE(shows(49)) << "its glow";
    icon->setFilters({});
    EXPECT_FALSE(shows(49));
    // The figure now spans 40 to 80 on the stage, so its upper part shows in the window.
    icon->drawing().clear().fill(0xFFFFFF).rect({0, -20, 20, 40});
    EXPECT_TRUE(shows(45)) << "it has grown";
    // 60 + 30 - 20 puts its upper edge at 70, outside again.
    icon->setY(30);
    EXPECT_FALSE(shows(45));
    icon->drawing().clear().fill(0x00FF00).rect({0, 0, 20, 20}); // while nobody sees it
    icon->setAlpha(0.5);
    EXPECT_FALSE(shows(45));
    // The icon now spans 30 to 50. The changes made out of sight must show here: a remembered
    // white image would leave red in the pixel, the green one leaves none.
    list->setY(-60);
    EXPECT_TRUE(shows(45));
    EXPECT_EQ(stage.frame().pixel(10, 45) & 0xFF0000, 0u) << "as it looks now";
    EXPECT_TRUE(stage.paintFrame().empty());
}
