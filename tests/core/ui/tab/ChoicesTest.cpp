/*
 * Covers widgets that choose among several: a group of check boxes, a check box for scrolling
 * lists and a bar of tabs, and with them the area that shows a tip. Callbacks append to one
 * string, so a test can tell a choice that was reported from one that was made silently or was no
 * change. The pictures have fixed sizes, from which the expected places and widths of the tabs
 * follow.
 */
#include "core/ui/core/TipArea.h"
#include "core/ui/tab/RadioGroup.h"
#include "core/ui/tab/ScrollSafeCheckBox.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/BaseTextField.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class ChoicesTest : public LayersFixture {
protected:
    ChoicesTest() {
        Resources::addPictures({{"bg_normal", make<Picture>(34, 34)},
                                {"bg_choose", make<Picture>(34, 34)},
                                {"component_btn_up6", make<Picture>(190, 46)},
                                {"component_tabbar_up", make<Picture>(120, 40)},
                                {"component_tabbar_down", make<Picture>(120, 40)},
                                {"component_tabbar_wide", make<Picture>(130, 40)}});
    }
    const Resources resources{"<CheckBox.text w='100' h='28'/>"};
    std::string heard;
};

TEST_F(ChoicesTest, RadioGroupChoosesOne) {
    const Ref<RadioGroup> group = make<RadioGroup>();
    for (int i = 0; i < 3; ++i) {
        const Ref<CheckBox> box = make<CheckBox>(std::string(1, char('A' + i)), i == 0);
        box->setY(i * 50);
        stage->add(box);
        group->add(box);
    }
    group->onClick = {this, [&] { heard += std::to_string(group->selectedIndex()); }};
    EXPECT_EQ(group->selectedIndex(), 0);
    tapOn("B");
    // The second tap hits the box that is already chosen and is not reported.
    tapOn("B");
    EXPECT_EQ(heard, "1");
    EXPECT_FALSE(group->checkBoxes[0]->selected());
    // Set from code, the choice moves the tick but tells nobody.
    group->setSelectedIndex(2);
    EXPECT_EQ(heard, "1");
    EXPECT_FALSE(group->checkBoxes[1]->selected());
    EXPECT_TRUE(group->checkBoxes[2]->selected());
    // Releasing clears the choice and cuts the group off from its boxes, which stay on the stage
    // and can still be tapped.
    group->release();
    EXPECT_TRUE(group->isNoneSelected());
    tapOn("A"); // nobody is told any more
    EXPECT_EQ(heard, "1");
}

TEST_F(ChoicesTest, BoxInAListIsNotTickedByAScroll) {
    const Ref<ScrollSafeCheckBox> box = make<ScrollSafeCheckBox>("Ask me");
    stage->add(box);
    // One unit decides: 21 is a scroll, 20 is still a tap. Both take one frame, so it is the
    // distance that counts and not the time.
    drag({100, 10}, {100, 31}, 1);
    EXPECT_FALSE(box->selected());
    drag({100, 10}, {100, 30}, 1);
    EXPECT_TRUE(box->selected());
}

class TabBarTest : public ChoicesTest {
protected:
    // The second name is the picture of the chosen tab. Passing wide gives that tab 130 instead of
    // 120, so its width shows its state.
    Ref<TabBar> bar(bool vertical = false, const std::string& chosen = "down") {
        const Ref<TabBar> made = make<TabBar>("up", chosen, "down", vertical);
        for (const char* name : {"A", "B", "C"})
            made->addItem(name, {this, [this, name] { heard += name; }});
        stage->add(made);
        return made;
    }
};

TEST_F(TabBarTest, CallsWhoeverIsChosen) {
    const Ref<TabBar> tabs = bar();
    EXPECT_EQ(tabs->selectedIndex(), -1);
    // Out of range on either side, these two calls together give a single A and leave the first
    // tab chosen.
    tabs->selectIndex(-1);
    tabs->selectIndex(3);
    tapOn("C");
    tapOn("C");
    EXPECT_EQ(heard, "AC");
    EXPECT_TRUE(tabs->list[2]->chosen());
    EXPECT_FALSE(tabs->list[0]->chosen());
}

TEST_F(TabBarTest, TheCurrentTabIsSeenAfterAllHaveBeenEnabled) {
    const Ref<TabBar> tabs = bar(false, "wide");
    tabs->selectIndex(1);
    for (const Ref<TabButton>& tab : tabs->list)
        tab->setDisabled(false);
    EXPECT_EQ(tabs->list[0]->width(), 120);
    EXPECT_EQ(tabs->list[1]->width(), 130);
}

TEST_F(TabBarTest, TheChosenLabelIsLighterButKeepsItsOwnColours) {
    const Ref<TabBar> tabs = bar();
    TabButton& tab = *tabs->list[0];
    tab.setLabelAndTip("A<font color='#ff0000'>!</font>", "");
    const std::string calm = tab.labelField->markup();
    const uint32_t colour = tab.labelField->textColor();
    tabs->selectIndex(0);
    EXPECT_NE(tab.labelField->textColor(), colour);
    // The lighter colour goes to the field, not into the markup, so the red sign keeps its colour
    // and the old one can come back.
    EXPECT_EQ(tab.labelField->markup(), calm);
    EXPECT_EQ(tab.text(), "A!");
    tabs->selectIndex(1);
    EXPECT_EQ(tab.labelField->textColor(), colour);
}

TEST_F(TabBarTest, StandsInARowOrColumn) {
    const Ref<TabBar> row = bar();
    // In a row the tabs are 120 wide with a gap of 2: 2 * 122 = 244.
    EXPECT_EQ(row->list[2]->x(), 244);
    row->removeItemAt(0);
    row->removeItemAt(1);
    EXPECT_EQ(row->list.size(), 2);
    EXPECT_EQ(row->list[1]->x(), 122);

    const Ref<TabBar> column = bar(true, "wide");
    column->addTextItem("a long word", {}); // sticks out of its tab
    // In a column the tabs are 40 high and stand 50 apart.
    EXPECT_EQ(column->list[2]->y(), 100);
    column->selectIndex(1);
    // The wide picture keeps its right edge in line with the others: 120 - 130 = -10. The long
    // word must not count as width, or the column would shift.
    EXPECT_EQ(column->list[1]->x(), -10); // as it is wider than the others
    column->selectIndex(2);
    EXPECT_EQ(column->list[1]->x(), 0);
}

TEST_F(TabBarTest, LongTextsAreCut) {
    const Ref<TabBar> tabs = make<TabBar>();
    for (const char* text : {"VIP0", "Legends", "\u5175\u5175\u5175\u5175", ""})
        tabs->addTextItem(text, {});
    // Four texts give three tabs, since the empty one is left out.
    ASSERT_EQ(tabs->list.size(), 3);
    EXPECT_EQ(tabs->list[0]->text(), "VIP0");
    // Latin text is cut after six letters and these broad characters after three, so one of them
    // counts as two. The dot marks the cut, and the tip keeps the full text.
    EXPECT_EQ(tabs->list[1]->text(), "Legend.");
    EXPECT_EQ(tabs->list[1]->tipText, "Legends");
    EXPECT_EQ(tabs->list[2]->text(), "\u5175\u5175\u5175.");
}

TEST_F(TabBarTest, CanBeFilledAnew) {
    const Ref<TabBar> tabs = bar();
    tabs->selectIndex(0);
    tabs->removeAllItems();
    tabs->selectIndex(0);
    EXPECT_EQ(tabs->selectedIndex(), -1);
    tabs->addItem("D", {this, [&] { heard += "D"; }});
    // Index 0 was chosen before the bar was emptied, yet the new tab there must still be called.
    tabs->selectIndex(0);
    EXPECT_EQ(heard, "AD");
}

TEST_F(ChoicesTest, TipAreaTellsItsOwner) {
    const Ref<Sprite> content = make<Sprite>();
    content->drawing().fill(0).rect({0, 0, 50, 50});
    const Ref<TipArea> area = make<TipArea>(content);
    stage->add(area);
    // Without callbacks a long press must simply pass.
    tap({10, 10}, 400);
    area->overCallBack = {this, [&] { heard += "over "; }};
    area->outCallBack = {this, [&] { heard += "out "; }};
    tap({10, 10}, 400);
    // A short tap ends before the tip is due, so it reports out without an over before it.
    tap({10, 10});
    EXPECT_EQ(heard, "over out out ");
}

} // namespace
