/*
 * Shows a menu of rows and checks which value a press hands to the callback, where the menu stands
 * and when it goes away. show() takes the items, a place and a callback; a press on a row closes
 * the menu and then reports the row's value, which the fixture gathers in chosen.
 */
#include "core/ui/core/PopupMenu.h"

#include "runtime/display/TextField.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class PopupMenuTest : public LayersFixture {
protected:
    PopupMenuTest() { Resources::addPicture("component_tip_tipbg", 166, 192); }

    const Callback<void(int)> choose{this, [this](int value) { chosen.push_back(value); }};
    std::vector<int> chosen;

private:
    const Resources resources_{R"(<Menu.text w="100"/>)"};
};

const PopupMenu::Items ITEMS{{"Chat", 4}, {"Go", 9}};

} // namespace

TEST_F(PopupMenuTest, ARowIsChosenWhenItIsTouched) {
    PopupMenu::show(ITEMS, 100, 200, choose);
    // From the word up to the menu are three parents.
    const Sprite& menu = *find("Go")->parent()->parent()->parent();
    EXPECT_EQ(menu.bounds(stage), (Rect{100, 200, 130, 116}));

    // The y is 280: the menu's top at 200, 10 for the frame, 50 for the first row and 20 into the
    // second.
    press({210, 200 + 10 + 50 + 20}); // beside the word
    EXPECT_EQ(chosen, std::vector<int>{9});
    EXPECT_FALSE(PopupMenu::isShowing());
    EXPECT_FALSE(reads("Go"));
    pass(400);
    // The press has already chosen, so the release must not report a second value.
    release({210, 280});
    EXPECT_EQ(chosen.size(), 1u);
}

TEST_F(PopupMenuTest, BetweenTwoRowsTheNearerOneIsChosen) {
    PopupMenu::show(ITEMS, 100, 200, choose);
    // Rows repeat after 50. At 43 the first is still nearer, at 47 the second.
    press({210, 200 + 10 + 43});
    PopupMenu::show(ITEMS, 100, 200, choose);
    press({210, 200 + 10 + 47});
    EXPECT_EQ(chosen, (std::vector<int>{4, 9}));
}

TEST_F(PopupMenuTest, StaysInTheWindow) {
    PopupMenu::show(ITEMS, 950, 630, choose);
    const Sprite& menu = *find("Go")->parent()->parent()->parent();
    // The menu is 130 by 116, so it is pushed back to 960 - 130 = 830 and 640 - 116 = 524.
    EXPECT_EQ(menu.position(), (Point{830, 524}));
    PopupMenu::show(ITEMS, -20, -20, choose);
    // The reference from the first show() still holds, as the same menu is moved and filled anew.
    EXPECT_EQ(menu.position(), Point());
    StageLayers::OFFSET_W = 88; // a wide screen, of which the stage begins further in
    PopupMenu::show(ITEMS, -90, 0, choose);
    EXPECT_EQ(menu.position(), Point(-88, 0));
}

TEST_F(PopupMenuTest, IsAsWideAsItsTexts) {
    PopupMenu::show({{"Add as friend, or be ignored", 1}, {"Go", 2}}, 0, 0, choose);
    const TextField& text = *find("Add as friend, or be ignored");
    const double width = text.parent()->parent()->parent()->width();
    EXPECT_GT(width, text.textWidth() + 40);
    EXPECT_LT(width, text.textWidth() + 60);
}

TEST_F(PopupMenuTest, AnEmptyListChangesNothing) {
    PopupMenu::show({}, 0, 0, choose);
    EXPECT_FALSE(PopupMenu::isShowing());
    PopupMenu::show(ITEMS, 0, 0, choose);
    // An empty list leaves an open menu as it is, whereas a filled one replaces its rows.
    PopupMenu::show({}, 0, 0, choose);
    EXPECT_TRUE(reads("Go"));
    PopupMenu::show({{"Stay", 1}}, 0, 0, choose);
    EXPECT_FALSE(reads("Go"));
}

TEST_F(PopupMenuTest, ARowMayLeadToAnotherMenu) {
    // The callback opens a menu while the press on the old one is still being handled. Closing
    // must come before the callback, or it would take the new menu away.
    PopupMenu::show(ITEMS, 0, 0, {this, [this] { PopupMenu::show({{"Sure", 1}}, 0, 0, choose); }});
    press({30, 30});
    EXPECT_TRUE(reads("Sure"));
    press({30, 30});
    EXPECT_EQ(chosen, std::vector<int>{1});
}

TEST_F(PopupMenuTest, AnythingBelowStaysUntouched) {
    PopupMenu::show(ITEMS, 0, 0, choose);
    tap({5, 5}); // the frame
    EXPECT_TRUE(PopupMenu::isShowing());
    StageLayers::clear();
    EXPECT_FALSE(PopupMenu::isShowing());
}
