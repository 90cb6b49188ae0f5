/*
 * Fills bars by value and maximum and checks the width of the fill, the text and the movement over
 * time. The plain bar has two ways in, setData() and setDataInstant(), which differ in how they
 * limit values and whether they move. The labeled one takes updateValues(), which sets the fill at
 * once the first time and moves it afterwards, until clear() makes the next call a first one
 * again.
 */
#include "core/ui/core/ProgressBar.h"

#include "core/ui/core/LabeledProgressBar.h"
#include "core/ui/txt/BaseTextField.h"
#include "tests/support/Resources.h"
#include "tests/support/StageFixture.h"

class ProgressBarTest : public StageFixture {
protected:
    ProgressBarTest() {
        Resources::addPicture("bar_bg", 10, 10);
        Resources::addPicture("bar_fill", 4, 6);
        Resources::addPicture("bar_mark", 8, 8);
    }

    // Child 0 is the ground, 1 the fill and 2 the text. In the labeled bar child 2 is the mark, so
    // text() does not fit there.
    static double filled(const Sprite& bar) { return bar.childAt(1)->width(); }
    static std::string text(const Sprite& bar) { return dynamic_cast<BaseTextField*>(bar.childAt(2))->text(); }

    const Resources resources{"<life x='5' y='6' w='102' h='12' bg='bar_bg' bar='bar_fill'/>"
                              "<guild w='86' h='10' icon='bar_fill' title='exp' point='bar_mark'/>",
                              "<exp>Exp</exp>"};
};

TEST_F(ProgressBarTest, ShowsAPartOfTheWhole) {
    ProgressBar bar("life");
    EXPECT_EQ(bar.childAt(0)->width(), 102);
    // The fill begins 1 from the left. With as much left free on the right, 102 leaves 100, so one
    // part in a hundred is one wide.
    EXPECT_EQ(bar.childAt(1)->bounds(&bar), (Rect{1, 0, 0, 12}));

    struct Case {
        double value, width;
        const char* text;
        double exactWidth;
        const char* exactText;
    };
    // setData() widens a small fill to 5 and cuts the text to the maximum; setDataInstant() shows
    // 1 as 1 and keeps 150/100 in the text, though the fill still ends at 100.
    for (const Case& expected : {Case{50, 50, "50/100", 50, "50/100"}, Case{1, 5, "1/100", 1, "1/100"},
                                 Case{0, 0, "0/100", 0, "0/100"}, Case{150, 100, "100/100", 100, "150/100"},
                                 Case{-5, 0, "0/100", 0, "0/100"}, Case{12.5, 12.5, "12.5/100", 12.5, "12.5/100"}}) {
        bar.setData(expected.value, 100);
        EXPECT_DOUBLE_EQ(filled(bar), expected.width) << expected.value;
        EXPECT_EQ(text(bar), expected.text);
        bar.setDataInstant(expected.value, 100);
        EXPECT_DOUBLE_EQ(filled(bar), expected.exactWidth) << expected.value;
        EXPECT_EQ(text(bar), expected.exactText);
    }
    // A maximum of 0 is ignored, so the text of the last case stays.
    bar.setData(7, 0);
    bar.setDataInstant(7, 0);
    EXPECT_EQ(text(bar), "12.5/100");
    const DisplayObject& label = *bar.childAt(2);
    EXPECT_DOUBLE_EQ(label.x() + label.width() / 2, 50);
}

TEST_F(ProgressBarTest, GrowsFromNothingAndGlows) {
    const Ref<ProgressBar> bar = make<ProgressBar>("life", false, 24, true);
    stage->add(bar);
    bar->setData(80, 100);
    EXPECT_EQ(filled(*bar), 0);
    pass(400);
    EXPECT_GT(filled(*bar), 10);
    EXPECT_LT(filled(*bar), 80);
    EXPECT_FALSE(bar->childAt(1)->filters().empty());
    // 900 ms after setData() the fill has arrived; the glow lasts longer.
    pass(500);
    EXPECT_DOUBLE_EQ(filled(*bar), 80);
    pass(7000);
    EXPECT_TRUE(bar->childAt(1)->filters().empty());

    bar->setData(20, 100);
    // Must end the movement towards 20 that the line before began, or the fill would leave 50
    // again.
    bar->setDataInstant(50, 100); // nothing moves it away again
    pass(1000);
    EXPECT_DOUBLE_EQ(filled(*bar), 50);
}

TEST_F(ProgressBarTest, LabeledOnesStartAtOnceAndThenMove) {
    const Ref<LabeledProgressBar> bar = make<LabeledProgressBar>();
    stage->add(bar);
    bar->setStyleName("guild");
    // The mark is 8 wide, so adding 4 gives its middle.
    const auto mark = [&] { return bar->childAt(2)->x() + 4; };

    bar->updateValues(0, 50);
    // An empty bar still shows a fill 1 wide.
    EXPECT_DOUBLE_EQ(filled(*bar), 1);
    bar->clear();
    bar->updateValues(45, 50);
    // 45 of 50 in a width of 86 is 77.4.
    EXPECT_DOUBLE_EQ(filled(*bar), 77.4);
    EXPECT_DOUBLE_EQ(mark(), 77.4);

    bar->updateValues(10, 50);
    // The mark jumps to 10 / 50 * 86 = 17.2 at once, while the fill follows slowly.
    EXPECT_DOUBLE_EQ(mark(), 17.2);
    pass(200);
    EXPECT_GT(filled(*bar), 17.2); // on its way down
    pass(800);
    EXPECT_DOUBLE_EQ(filled(*bar), 17.2);

    bar->updateValues(5, 50, true); // a new level: up from empty
    pass(200);
    // The goal is 5 / 50 * 86 = 8.6. Coming down from 17.2 the fill would still be wider, so being
    // below shows that it started from empty.
    EXPECT_LT(filled(*bar), 8.6);
    bar->clear();
    bar->updateValues(70, 50);
    pass(1000);
    // 70 of 50 is cut to the full width.
    EXPECT_DOUBLE_EQ(filled(*bar), 86);
}
