/*
 * Shows tips of one or more lines and checks their separators, their place and when they vanish.
 * show() puts a tip near the top or at the pointer, showPos() above a target, and both keep it
 * inside the window. A new tip replaces the old one, so the tests find the box by the text of a
 * line and measure its frame on the stage.
 */
#include "core/ui/core/ToolTip.h"

#include "core/interactive/MouseDispatcher.h"
#include "runtime/display/TextField.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class ToolTipTest : public LayersFixture {
protected:
    ToolTipTest() { Resources::addPicture("component_tip_tipbg", 166, 192); }

    // The box around a line.
    Sprite& box(const std::string& line) { return *find(line)->parent(); }
    // Where it is seen: the frame is the lowest thing in it.
    Rect seen(const std::string& line) { return box(line).childAt(0)->bounds(stage); }
    static int separators(const Sprite& box) {
        int count = 0;
        for (const Ref<DisplayObject>& child : box.children())
            count += child->visible() && dynamic_cast<Bitmap*>(child.get());
        return count;
    }

private:
    const Resources resources_{R"(<ToolTip.text x="20" w="300"/>)"};
};

} // namespace

TEST_F(ToolTipTest, ShowsUpToEightLinesWithSeparatorsBetween) {
    // Of nine lines the ninth is dropped, and eight lines have seven gaps.
    ToolTip::show(ToolTip::Lines{"1", "2", "3", "4", "5", "6", "7", "8", "9"});
    EXPECT_TRUE(reads("8"));
    EXPECT_FALSE(reads("9"));
    EXPECT_EQ(separators(box("1")), 7);
    ToolTip::show(ToolTip::Lines{"Sword", "Level 3", "<b>Sharp</b>"});
    // The line is read without its tags, so they work as markup.
    EXPECT_TRUE(reads("Sharp"));
    EXPECT_EQ(separators(box("Sword")), 2);
    ToolTip::show("Shield");
    EXPECT_FALSE(reads("Sword"));
    EXPECT_EQ(separators(box("Shield")), 0);
}

TEST_F(ToolTipTest, StandsNearTheTopOrWhereTheFingerIs) {
    ToolTip::show("Shield");
    const Rect nearTop = seen("Shield");
    EXPECT_NEAR(nearTop.x + nearTop.width / 2, 480, 1);
    EXPECT_EQ(nearTop.y, 100);

    const auto shownAt = [&](Point pointer) {
        // The pointer has to be moved first, since show() takes the place from it.
        move(pointer);
        ToolTip::show("Shield", true);
        return seen("Shield");
    };
    // The tip stands 16 left of and 16 below the pointer: 500 - 16 = 484 and 300 + 16 = 316.
    EXPECT_EQ(shownAt({500, 300}), (Rect{484, 316, nearTop.width, nearTop.height}));
    EXPECT_EQ(shownAt({950, 300}).right(), 960);
    // 5 - 16 would be -11, so the tip is held at the left edge.
    EXPECT_EQ(shownAt({5, 300}).x, 0);
    EXPECT_EQ(shownAt({500, 630}).bottom(), 630) << "above the finger when there is no room below";
}

TEST_F(ToolTipTest, StandsAboveATarget) {
    const Ref<Sprite> icon = make<Sprite>();
    icon->drawing().fill(0).rect({0, 0, 80, 80});
    icon->setPosition(400, 300);
    layers->ui().add(icon);
    ToolTip::showPos("Shield", icon);
    const Rect tip = seen("Shield");
    // The middle of the icon is 400 + 80 / 2 = 440, and the tip ends where the icon begins.
    EXPECT_NEAR(tip.x + tip.width / 2, 440, 1);
    EXPECT_EQ(tip.bottom(), 300);
    icon->setPosition(940, 10);
    ToolTip::showPos("Shield", icon);
    // Only 10 are free above the icon, so the tip is held at the top edge and covers part of it.
    EXPECT_EQ(seen("Shield").y, 0);
    EXPECT_EQ(seen("Shield").right(), 960);
}

TEST_F(ToolTipTest, FollowsTheFingerUntilTheNextTap) {
    // Connects the pointer's movements to the tip; the last argument below asks it to follow them.
    MouseDispatcher::gloalmove = &ToolTip::move;
    ToolTip::show("Shield", true, true, true);
    move({300, 200});
    EXPECT_EQ(box("Shield").position(), (Point{284, 216}));
    tap({300, 200});
    EXPECT_FALSE(ToolTip::isShowing());
    EXPECT_FALSE(reads("Shield"));
}

TEST_F(ToolTipTest, ALongLineThatIsNotWrappedIsSeenWhole) {
    const std::string line(100, 'm');
    ToolTip::show(line, false, false);
    const TextField& text = *find(line);
    EXPECT_EQ(text.lineCount(), 1);
    // The field is wider than its text and the frame wider than the field, so nothing is cut off.
    EXPECT_GT(text.width(), text.textWidth());
    EXPECT_GT(seen(line).width, text.width());
}
