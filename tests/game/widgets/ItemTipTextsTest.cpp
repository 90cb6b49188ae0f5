/*
 * Tests the lines ItemTipView writes for properties, as plain strings with their markup and
 * without a tip on the stage. Names and patterns come from the small set of texts in the fixture.
 * The player's level, the refresh values and the item templates come from the shared controllers,
 * so a test has to set them before it asks for a line and they have to be emptied afterwards.
 */
#include "core/config/QualityColors.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/draug/DraugController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTipPropKinds.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ItemTipView.h"
#include "tests/support/Resources.h"

#include <gtest/gtest.h>

namespace {

using Keys = GamePropertyKeys;

class ItemTipTextsTest : public testing::Test {
protected:
    // Level 29 is the border in the test of needs: an item for 29 can be worn, one for 30 cannot.
    ItemTipTextsTest() { controllers().playerProps().playerPropMap[Keys::LEVEL] = 29; }
    // The controllers outlive a test, so what is left in them would change the lines of the next
    // one.
    ~ItemTipTextsTest() override {
        controllers().playerProps().playerPropMap.clear();
        controllers().draug().updateRefreshValues({});
    }

    static std::string enhanced(const char* level, int bagId = -1) {
        return ItemTipView::getPropertyText({{Keys::ENHANCE_LEVEL, level}}, {}, nullptr, bagId);
    }

    // Key 4002 and CRIT have no name here, and 4014 has a short one besides the full one; the
    // expected lines depend on that.
    const Resources resources{"", R"(
        <prop_4000 text="Life"/> <prop_4001 text="Attack"/> <prop_4014 text="First strike"/>
        <prop_short_4014 text="First"/> <prop_8000 text="Grade"/> <prop_8005 text="Level"/> <prop_8006 text="Job"/>
        <prop_8058 text="Place"/> <prop_8072 text="Power"/> <prop_8077 text="Wear"/> <prop_8078 text="For"/>
        <prop_8085 text="Magic"/> <male text="men"/> <much text="a lot"/>
        <job_1 text="Sword"/> <job_2 text="Shield"/> <job_3 text="Fan"/> <job_0 text="All"/>
        <upgrade_1 text="{0} white"/> <upgrade_2 text="{0} green"/> <shenbing_level text="+{0}"/>
        <weaponFallDown_job2 text="hand"/> <itemTip_shenbing_addon_tip text=" a level"/>
        <itemtip_fahsion_fumo text="{0} by {1}: {2}"/> <draugSuccintItem_full text=" top"/>)"};
};

} // namespace

// A property without a name is written with the key of its text, "prop_4002". Without a list of
// keys, the last line has its break as well.
TEST_F(ItemTipTextsTest, EveryPropertyHasItsLine) {
    EXPECT_EQ(ItemTipView::getPropertyText({{Keys::HP_MAX, "300"}, {4002, "5"}}), "Life:300<br>prop_4002:5<br>");
    EXPECT_EQ(ItemTipView::getPropertyText({}), "");
}

// Levels count from 1 within a grade, so 10 is still the tenth white one and 11 the first green
// one: ((11 - 1) % 10) + 1 = 1. For the weapon bag the level is written as it is.
TEST_F(ItemTipTextsTest, TenLevelsAreOneGrade) {
    EXPECT_EQ(enhanced("1"), "Grade:1 white<br>");
    EXPECT_EQ(enhanced("10"), "Grade:10 white<br>");
    EXPECT_EQ(enhanced("11"), "Grade:1 green<br>");
    EXPECT_EQ(enhanced("20"), "Grade:10 green<br>");
    EXPECT_EQ(enhanced("7", BagPackIds::WEAPON_FALLDOWN), "Grade:+7<br>");
}

TEST_F(ItemTipTextsTest, UnmetNeedsAreRed) {
    const auto general = make<PetInfoRecord>();
    // The same general is used again with another job, as the needs are compared with the record
    // that is passed in.
    const auto needsJob = [&](const char* jobs, int job) {
        general->job = job;
        return ItemTipView::getPropertyText({{Keys::EQUIP_NEED_JOB, jobs}}, {}, general);
    };
    // A need of "0" fits every job. In a list, one match is enough, and each name brings a blank
    // after it that lies within the colour.
    EXPECT_EQ(needsJob("0", 1), "Job:All <br>");
    EXPECT_EQ(needsJob("2,3", 3), "Job:Shield Fan <br>");
    EXPECT_EQ(needsJob("2,3", 1), "Job:<font color=\"#ff5a46\">Shield Fan </font><br>");

    // A level that just suffices is met. It has a colour of its own, where a job that fits has
    // none.
    EXPECT_EQ(ItemTipView::getPropertyText({{Keys::EQUIP_NEED_LEVEL, "29"}}),
              "Level:<font color=\"#ffedc4\">29</font><br>");
    EXPECT_EQ(ItemTipView::getPropertyText({{Keys::EQUIP_NEED_LEVEL, "30"}}),
              "Level:<font color=\"#ff5a46\">30</font><br>");
}

TEST_F(ItemTipTextsTest, KeysChooseLinesAndTheLastHasNoBreak) {
    // Lines follow the order of the properties, not of the keys, and the second HP_MAX is left
    // out. The break is dropped once there are as many lines as keys: with LEVEL missing, one line
    // of two was written and its break stays.
    const ItemTipView::Props props = {{Keys::HP_MAX, "1"}, {Keys::PHY_ATTACK, "2"}, {Keys::HP_MAX, "3"}};
    EXPECT_EQ(ItemTipView::getPropertyText(props, {Keys::PHY_ATTACK, Keys::HP_MAX}), "Life:1<br>Attack:2");
    EXPECT_EQ(ItemTipView::getPropertyText(props, {Keys::PHY_ATTACK, Keys::LEVEL}), "Attack:2<br>");
    EXPECT_EQ(ItemTipView::getAddonAttrs({{Keys::FASHION_WEARVALUE, "8"}}, {Keys::FASHION_WEARVALUE}), "Wear:8");
}

TEST_F(ItemTipTextsTest, TemplatesTellWhatEachLevelAdds) {
    // The colour is written in hexadecimal without leading zeros, which makes green "#ff00".
    EXPECT_EQ(ItemTipView::getTmpSpecAttrs({{Keys::SHENBING_POSITION, "2"}, {Keys::CRIT, "9"}}, QualityColors::GREEN),
              "<font color=\"#ff00\">Place:hand</font><br>"); // CRIT has no name here
    // The short name is taken where there is one, so 4014 reads "First", while Life has its full
    // name. A value in percent gets a plus, a plain 5 does not.
    EXPECT_EQ(ItemTipView::getTmpSpecAttrs({{Keys::FIRST_ATTACK, "5"}, {Keys::HP_MAX, "2%"}}, 0x32CD32,
                                           ItemTipPropKinds::PERLEVEL, BagPackIds::WEAPON_FALLDOWN),
              "<font color=\"#32cd32\">First:5 a level</font><br><font color=\"#32cd32\">Life:+2% a level</font><br>");
}

// Life stays plain, while Attack is in hundredths of a percent: 1250 / 100 = 12.5. The battle
// force and the nameless CRIT have no line. A magic value of three parts is put into the pattern
// "{0} by {1}: {2}", with the first two looked up as properties and blanks in the names dropped; a
// single word is written as it is.
TEST_F(ItemTipTextsTest, AddedPropertiesArePlainOrPercent) {
    controllers().draug().updateRefreshValues({{2, 40'001, 500, 100}});
    EXPECT_EQ(ItemTipView::getAddonAttrs({{Keys::HP_MAX, "120"},
                                          {Keys::PHY_ATTACK, "1250"},
                                          {Keys::ITEM_BATTLE_FORCE, "9000"},
                                          {Keys::CRIT, "1"},
                                          {Keys::FASHION_SEX, "1"},
                                          {Keys::FASHION_FUMO_ATTR, "4014,4000,much"},
                                          {Keys::FASHION_FUMO_ATTR, "none"}}),
              "Life:+120<br>Attack:+12.5%<br>For:men<br>Magic:Firststrike by Life: alot<br>Magic:none<br>");
}

TEST_F(ItemTipTextsTest, DraugLinesHaveTheColourOfTheirGrade) {
    const auto kind = make<ItemTemplateRecord>();
    kind->templateId = 900;
    kind->specProps = {{Keys::DRAUG_TYPE, "3"}};
    controllers().item().itemTmplMap[900] = kind;
    // The entry's 3 matches the DRAUG_TYPE of the template, and its 1'550 the value of the first
    // property, which therefore has reached the top and is purple.
    controllers().draug().updateRefreshValues({{3, 40'142, 1'550, 0}});

    const auto draug = make<ItemInstanceRecord>();
    draug->templateId = 900;
    draug->baseProps = {{Keys::FIRST_ATTACK, "1550"}, {Keys::HP_MAX, "20"}};
    draug->addonProps = {{Keys::DRAUG_COLOR, "3"}};
    const std::string full = Html::coloured("Firststrike: +15.5% top", QualityColors::PURPLE);
    EXPECT_EQ(ItemTipView::getDraugBaseAttStr(draug, 0, true), full);
    EXPECT_EQ(ItemTipView::getDraugBaseAttStr(draug, 0, true), full); // showing it changes nothing
    EXPECT_EQ(ItemTipView::getDraugBaseAttStr(draug, 1, false), Html::coloured("Life: +20", QualityColors::WHITE));
    // An index past the last property gives an empty string, and so does a missing item.
    EXPECT_EQ(ItemTipView::getDraugBaseAttStr(draug, 2, false), "");
    EXPECT_EQ(ItemTipView::getDraugBaseAttStr(nullptr, 0, false), "");
    // The fixture does not empty this map, so it is done here.
    controllers().item().itemTmplMap.clear();
}
