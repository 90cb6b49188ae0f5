/*
 * Exercises the drop-down list by taps on its face and rows and by calls from code, and then the
 * accordion. The callbacks write into one string, a digit for a chosen index, o for opening and c
 * for closing, so one comparison shows both which calls came and their order. Taps use fixed
 * places: the face is 40 high and the rows open beneath it.
 */
#include "core/ui/ddl/DropDownList.h"

#include "core/ui/ddl/Accordion.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class DropDownListTest : public LayersFixture {
protected:
    DropDownListTest() {
        Resources::addPicture("component_dropdownlist_face", 180, 40);
        Resources::addPicture("component_bg_select", 240, 30);
        Resources::addPicture("component_listbg", 60, 60);
        Resources::addPicture("title", 200, 40);
        list = make<DropDownList>();
        list->answerCallBack = {this, [&](DropDownList& chosen) { heard += std::to_string(chosen.selectedIndex()); }};
        list->openCallBack = {this, [&] { heard += "o"; }};
        list->closeCallBack = {this, [&] { heard += "c"; }};
        stage->add(list);
    }
    void tapFace() { tap({170, 20}); }

    // Members are built before the constructor's body runs, so the style is there when the list is
    // made, after its pictures.
    const Resources resources{"<dropDownList w='100' h='20' size='12'/>"};
    Ref<DropDownList> list;
    std::string heard;
};

TEST_F(DropDownListTest, TapOpensAndChooses) {
    list->setData({"red", "green", "blue"});
    EXPECT_FALSE(reads("green"));
    tapFace();
    tapOn("green");
    // A choice reports its index and no c; a c comes when a second tap on the face shuts the list.
    EXPECT_EQ(heard, "o1");
    EXPECT_TRUE(reads("green")); // on the face
    EXPECT_FALSE(reads("blue"));
    tapFace();
    tapFace();
    EXPECT_EQ(heard, "o1oc");
    tapFace();
    press({50, 100}); // on a row
    EXPECT_TRUE(reads("blue"));
    press({400, 100});
    EXPECT_FALSE(reads("blue"));
}

TEST_F(DropDownListTest, TellsWhenItsRowsCanChange) {
    list->closed = {this, [&] { heard += "!"; }};
    list->setData({"red", "green", "blue"});
    list->reset();
    EXPECT_EQ(heard, "0") << "it was not open";
    tapFace();
    tapOn("green");
    tapFace();
    tapFace();
    tapFace();
    press({400, 100});
    // The mark follows all three closings: after a choice, after a tap on the face with its c, and
    // after a press elsewhere, which gives no c.
    EXPECT_EQ(heard, "0o1!oc!o!");
    list->chooseNone();
    EXPECT_EQ(list->selectedIndex(), -1);
    EXPECT_FALSE(reads("green"));
}

TEST_F(DropDownListTest, ALongLabelEndsWithinItsFace) {
    const std::string name = "The Spear of the Eight Thousand Winters (Sun Shangxiang)";
    list->setData({"red"});
    list->reset();
    const double width = list->width();
    list->setData({name});
    list->reset();
    EXPECT_FALSE(reads(name));
    EXPECT_EQ(list->width(), width);
}

TEST_F(DropDownListTest, OpensAboveWhatWasAddedLater) {
    // Covers the area where the rows open and is added later, so a tap would meet it unless the
    // open list is lifted above.
    struct Field : Sprite, IClickable {
        void onClick() override { ADD_FAILURE() << "the tap was for the row above it"; }
    };
    const Ref<Field> field = make<Field>();
    field->drawing().fill(0).rect({0, 45, 180, 200});
    stage->add(field);
    list->setData({"red", "green", "blue"});
    tapFace();
    tapOn("blue");
    EXPECT_EQ(heard, "o2");
    EXPECT_LT(stage->indexOf(list), stage->indexOf(field)) << "closed, it lies where it was";
}

TEST_F(DropDownListTest, ShowsSoManyRowsAtOnce) {
    for (const auto& [rows, bottom] : {std::pair(3, 40 + 93), std::pair(8, 40 + 153)}) {
        list->setData(std::vector<std::string>(rows, "row"));
        tapFace();
        // Three rows give 40 + 3 + 90 = 133. With eight, five are in view and the lower edge is at
        // 193, but the height counts all eight: 283.
        EXPECT_EQ(list->height(), std::max(bottom, 40 + 3 + rows * 30)); // what is hidden counts
        heard.clear();
        tap({50, double(bottom - 5)});
        EXPECT_EQ(heard, std::to_string(std::min(rows, 5) - 1));
        tapFace();
        heard.clear();
        tap({50, double(bottom + 5)});
        EXPECT_EQ(heard, "");
        tapFace();
    }
}

TEST_F(DropDownListTest, CodeChoosesSilently) {
    list->setData({"red", "green"});
    tapFace();
    heard.clear();
    list->setSelectedIndex(1);
    // Two entries end at index 1, so 2 is ignored.
    list->setSelectedIndex(2);
    EXPECT_EQ(list->selectedIndex(), 1);
    EXPECT_TRUE(reads("red")); // the list stays open
    EXPECT_EQ(heard, "");
    list->reset();
    EXPECT_EQ(heard, "0");
    EXPECT_FALSE(reads("green"));
    list->setLabels({"one"});
    list->setLabels({"one", "two"});
    list->setSelectedIndex(1);
    EXPECT_TRUE(reads("two"));
    list->setData({});
    list->reset();
    EXPECT_EQ(list->itemCount(), 0);
    // With no entries reset() has nothing to choose and reports nothing.
    EXPECT_EQ(heard, "0");
}

TEST_F(DropDownListTest, AccordionOpensOneSection) {
    const Resources styled("<accordion x='300' w='200' h='300'/>");
    const Ref<Accordion> accordion = make<Accordion>();
    accordion->setStyleName("accordion");
    accordion->titleSkin = "title";
    stage->add(accordion);
    for (const char* title : {"A", "B", "C"}) {
        const Ref<Sprite> content = make<Sprite>();
        content->drawing().fill(0).rect({0, 0, 200, 100});
        accordion->addItem(title, content);
    }
    const auto places = [&] {
        std::string seen;
        for (const Ref<DisplayObject>& section : accordion->children())
            seen += std::to_string(int(section->y())) + " ";
        return seen;
    };
    // Three titles of 40 leave 180 of the 300 for the open section, so with A open B stands at 220
    // and C at 260.
    EXPECT_EQ(places(), "0 220 260 ");
    tapOn("C");
    EXPECT_EQ(places(), "0 40 80 ");
    tapOn("C");
    // Tapping the open section opens the one before it, here B. A has none before it and stays
    // open.
    EXPECT_EQ(places(), "0 40 260 ");
    tapOn("A");
    tapOn("A");
    EXPECT_EQ(places(), "0 220 260 ");
}

TEST_F(DropDownListTest, AccordionMayWaitForTheSectionThatIsToOpen) {
    const Ref<Accordion> accordion = make<Accordion>();
    accordion->openIndex = 2;
    accordion->addItem("A", make<Sprite>());
    accordion->setSelected(0);
    EXPECT_EQ(accordion->openIndex, 0);
}

} // namespace
