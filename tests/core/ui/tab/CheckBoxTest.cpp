/*
 * Checks how taps, disabling and calls from code change the tick of a check box, the colour of its
 * label and what its callback is told. The ticked picture is one unit wider than the plain one, so
 * a test can see from the width which of them shows, apart from what the box says about its state.
 * The callback's values are collected in order, so silent changes show as missing entries.
 */
#include "core/ui/tab/CheckBox.h"

#include "core/config/QualityColors.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class CheckBoxTest : public LayersFixture {
protected:
    CheckBoxTest() {
        Resources::addPicture("bg_choose", 31, 30);
        Resources::addPicture("bg_normal", 30, 30);
        box = make<CheckBox>("Sound");
        box->clickCallBack = {this, [this](CheckBox& ticked) { told.push_back(ticked.selected()); }};
        stage->add(box);
    }
    bool looksTicked() const { return box->childAt(0)->width() == 31; }

    const Resources resources{"<CheckBox.text w='200' color='0x112233'/><option x='5' y='6' color='0x445566'/>"};
    Ref<CheckBox> box;
    std::vector<bool> told;
};

} // namespace

TEST_F(CheckBoxTest, ATapOnBoxOrLabelTurnsIt) {
    tap({10, 10});
    EXPECT_TRUE(looksTicked());
    tapOn("Sound");
    EXPECT_FALSE(looksTicked());
    // A touch in the gap beside the picture must count too, or a finger that is slightly off would
    // do nothing.
    tap({31, 10}); // between the two
    EXPECT_EQ(told, (std::vector<bool>{true, false, true}));

    // In this mode a tap on a ticked box neither clears it nor tells anyone.
    box->defaultSingle = true;
    tap({10, 10});
    EXPECT_TRUE(looksTicked());
    EXPECT_EQ(told.size(), 3u);
}

TEST_F(CheckBoxTest, ADisabledOneIsGreyAndDeaf) {
    box->setDisabled(true);
    EXPECT_EQ(box->text().textColor(), QualityColors::GRAY);
    EXPECT_FALSE(box->filters().empty());
    tap({10, 10});
    EXPECT_FALSE(box->selected());
    box->setDisabled(false);
    // Enabling sets a colour of its own and does not bring back the 0x112233 of the style.
    EXPECT_EQ(box->text().textColor(), 0xC5BA9Cu);
    EXPECT_TRUE(box->filters().empty());
}

TEST_F(CheckBoxTest, ARichLabelWrapsOnlyWhereItIsToldTo) {
    const Ref<CheckBox> bare = make<CheckBox>("");
    bare->fitHtml("Only guilds that <b>take</b> me");
    // Without a set width the label grows with its text and stays on one line; at 60 the same text
    // has to wrap.
    EXPECT_EQ(bare->text().lineCount(), 1);
    bare->setTextWidth(60);
    bare->fitHtml("Only guilds that <b>take</b> me");
    EXPECT_GT(bare->text().lineCount(), 2);
}

TEST_F(CheckBoxTest, ItsLabelHasAColourForEachState) {
    EXPECT_EQ(box->text().textColor(), 0x112233u);
    box->setSelectedTextColor(0xFF0000);
    EXPECT_EQ(box->text().textColor(), 0x112233u);
    box->setSelectedSilent(true);
    EXPECT_TRUE(looksTicked());
    // The silent call changes the picture but leaves the label as it was.
    EXPECT_EQ(box->text().textColor(), 0x112233u);
    // Clearing first makes the next call a real change, which gives the label its ticked colour.
    // Neither call tells the callback.
    box->setSelected(false);
    box->setSelected(true);
    EXPECT_EQ(box->text().textColor(), 0xFF0000u);
    EXPECT_EQ(told.size(), 0u);
    box->setStyleName("option");
    EXPECT_EQ(box->position(), (Point{5, 6}));
    EXPECT_EQ(box->text().textColor(), 0x445566u);
}
