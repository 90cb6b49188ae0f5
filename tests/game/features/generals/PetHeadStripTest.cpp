/*
 * Taps and drags on the row of generals' heads and collects the choices it announces. The roster
 * supplies eight generals, the strip turns a tap into a SELECT_PET notification, and the fixture's
 * listener joins the names it hears into one string. So the tests can compare order and number of
 * the choices at once.
 */
#include "game/features/generals/PetHeadStrip.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/Subscriptions.h"
#include "core/res/SkinResources.h"
#include "game/features/generals/PetRosterController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class PetHeadStripTest : public LayersFixture {
protected:
    PetHeadStripTest() {
        Resources::addPicture("component_bg_headBg", 960, 150);
        Resources::addPicture("select_128_128", 128, 128);
        SkinResources::init();
        PetHeadStrip::Pets pets;
        for (int i = 1; i <= 8; ++i) {
            pets.push_back(make<PetInfoRecord>());
            pets.back()->petId = {0, uint32_t(i)};
            pets.back()->name = "General " + std::to_string(i);
            pets.back()->leaderFlag = i == 1;
        }
        roster.setPetList(pets);
        heard.add(NotificationIds::SELECT_PET, {this, [this](const Notification& note) {
                                                    chosen += note.body.object<PetInfoRecord>()->name + ", ";
                                                }});
    }
    // The roster belongs to the shared controllers and outlives the fixture, so these generals
    // would otherwise be there for the next test.
    ~PetHeadStripTest() override { roster.clear(); }

    const Resources resources{"<PetHeadListContent x='37' y='11' h='128'/>"};
    PetRosterController& roster = controllers().pet();
    static PetHeadStrip& strip() { return views().petHeadStrip(); }
    std::string chosen;
    Subscriptions heard;
};

// The row begins at 37, the heads follow each other every 150 pixels, and 60 more lands inside
// one: x is 247.
const Point SECOND{37 + 150 + 60, 570};

} // namespace

TEST_F(PetHeadStripTest, ATapSaysWhoIsChosen) {
    strip().toggle();
    tap(SECOND);
    // A list given to show() replaces the whole roster. General 5 now stands alone in the first
    // place, so x = 90 finds him and the second place is empty.
    strip().show({roster.petList[4]});
    tap(SECOND); // nobody is there now
    tap({90, 570});
    EXPECT_EQ(chosen, "General 2, General 5, ");
    strip().toggle();
    EXPECT_FALSE(strip().isShown());
    strip().show({});
    tap({90, 570});
    EXPECT_EQ(chosen, "General 2, General 5, ");
}

TEST_F(PetHeadStripTest, AFingerThatScrollsChoosesNobody) {
    strip().show();
    drag({700, 570}, {300, 570});
    EXPECT_EQ(chosen, "");
}

TEST_F(PetHeadStripTest, AWindowMayHideItWhenItHearsOfTheChoice) {
    // This listener hides the strip while the tap is still being handled. The strip must not put
    // the selection border back afterwards, which the check of its parent would reveal.
    heard.add(NotificationIds::SELECT_PET, {this, [](const Notification&) { strip().hide(); }});
    strip().show();
    tap(SECOND);
    EXPECT_FALSE(strip().isShown());
    EXPECT_EQ(SkinResources::selectBorder128->parent(), nullptr);
    EXPECT_EQ(chosen, "General 2, ");
}

TEST_F(PetHeadStripTest, WhoHasLeftCannotBeChosen) {
    strip().show();
    // The strip still shows the old heads, so a tap has to be checked against the roster as it is
    // now.
    roster.petList.erase(roster.petList.begin() + 1);
    tap(SECOND);
    EXPECT_EQ(chosen, "");
}

TEST_F(PetHeadStripTest, TheMarkedHeadCanBeSeen) {
    strip().show();
    // The eighth head would begin at 37 + 7 * 150 = 1087, outside the 960 pixels of the strip, so
    // selecting it has to scroll the row.
    strip().selectById(roster.petList[7]->petId);
    const Rect marked = SkinResources::selectBorder128->bounds(stage);
    EXPECT_GE(marked.x, 37);
    EXPECT_LE(marked.x + marked.width, 960 - 37);
}
