/*
 * Tests what the tip of an item says, where it stands and when it goes. The texts come straight
 * from ItemTipSections, with the colours taken out before they are compared. The rest goes through
 * ItemTipManager, by calls or by touches on the stage, and looks for the words that can be read
 * there. Templates are made known with know(); a tip can be open before that, and some tests let
 * the template arrive late on purpose. Items are held in a Ref while their tip is up.
 */
#include "core/ui/core/Button.h"
#include "core/ui/core/PanelLayer.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/BagItemCell.h"
#include "game/widgets/ItemTipManager.h"
#include "game/widgets/ItemTipSections.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/display/TextField.h"
#include "tests/game/widgets/ItemFixture.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;

// The blank in "Li fe" matters: the tests expect "Life", so blanks within a property's name are
// dropped.
constexpr const char* TEXTS = R"(
    <prop_4000 text="Li fe"/> <prop_4001 text="Attack"/> <prop_8000 text="Grade"/> <prop_8005 text="Level"/>
    <prop_8078 text="For"/> <prop_8085 text="Magic"/> <male text="men"/> <upgrade_1 text="{0}"/> <needmetial text="Needs"/>
    <sellprice text="{0} coins"/> <exchangecount text="{0} pieces"/> <itemTip_fightPower text="Power {0}"/>
    <itemTip_ItemName_Extends text=" II"/> <nowEquip text="Worn"/> <optionTip text="Tap: {0}"/>
    <tipoption_1 text="use"/> <ownerName text="Of {0}"/> <GemStone_title_0 text="Sky"/> <GemStone_title_1 text="Land"/>
    <GemStone_weaponTipNoStone text="Empty"/> <skillStone_weaponTipWithStone text="{0}"/>)";

class ItemTipTest : public ItemFixture {
protected:
    ItemTipTest() : ItemFixture(TEXTS) {}

    // Without the markup of colours.
    std::vector<std::string> sections(const Ref<ItemInstanceRecord>& shown) const {
        // at() throws for an unknown template, so know() has to come before sections().
        std::vector<std::string> texts = ItemTipSections::texts(*shown, *items.itemTmplMap.at(shown->templateId));
        for (std::string& text : texts)
            for (size_t tag = 0; (tag = text.find("font")) != std::string::npos;) {
                // The word is found in opening and closing tags alike, and the cut runs from the
                // '<' before it to the '>' after it. Each round removes one "font", so the loop
                // ends, but the texts must not contain that word outside a tag. Other tags such as
                // <br> stay.
                const size_t begin = text.rfind('<', tag);
                text.erase(begin, text.find('>', tag) + 1 - begin);
            }
        return texts;
    }
    // The caller gets a bare pointer; tall_ keeps the item alive for the rest of the test.
    ItemInstanceRecord* tall() { // an item that needs more than the window has
        std::string text;
        for (int line = 0; line < 40; ++line)
            text += "A long story<br>";
        know(99, ItemTypes::QUEST)->desc = text;
        return tall_ = item(99);
    }
    // The field's own origin is turned into stage coordinates, so it does not matter how deep in
    // the tip it lies. -1 means that the text is not there.
    double xOf(const std::string& text) const {
        const TextField* field = find(text);
        return field ? field->toStage({}).x : -1;
    }

private:
    Ref<ItemInstanceRecord> tall_;
};

} // namespace

TEST_F(ItemTipTest, SaysWhatAnItemHas) {
    const auto sword = item(1, 1, {{Keys::ENHANCE_LEVEL, "3"}}, {{Keys::ITEM_BATTLE_FORCE, "90"}, {4000, "100"}});
    // Base properties keep the order they are given in, so Attack comes before Life although its
    // key is higher. The added 100 for key 4000 is in hundredths of a percent and becomes "+1%",
    // on a line of its own after the base value 8.
    sword->baseProps = {{4001, "7"}, {4000, "8"}};
    sword->price = 12;
    know(1, ItemTypes::EQUIP, {{Keys::EQUIP_NEED_LEVEL, "5"}});
    EXPECT_THAT(sections(sword),
                ElementsAre("Power 90", "Grade:3<br>Attack:7<br>Life:8<br>Life:+1%", "Level:5", "12 coins"));

    // An empty FASHION_FUMO_ATTR gives no line, and without a price there is no line for coins.
    const auto robe = item(2, 1, {}, {{Keys::FASHION_SEX, "1"}, {Keys::FASHION_FUMO_ATTR, ""}});
    know(2, ItemTypes::EQUIP, {{Keys::EQUIP_POSITION, "7"}});
    EXPECT_THAT(sections(robe), ElementsAre("For:men"));
    robe->addonProps = {{Keys::FASHION_FUMO_ATTR, "fire"}};
    EXPECT_THAT(sections(robe), ElementsAre("Magic:fire"));

    // Breaks in a description are kept, also two in a row.
    know(3, ItemTypes::CONSUME)->desc = "Warm<br><br>soup";
    EXPECT_THAT(sections(item(3)), ElementsAre("Warm<br><br>soup"));
    // Unlike the robe, this type shows its price even when it is 0.
    know(4, ItemTypes::SHENBING);
    EXPECT_THAT(sections(item(4)), ElementsAre("0 pieces"));
}

// Both bags are counted, and the count stops at what is needed: 9 Ore in PRIM read as 5/5, while 3
// Silk in STORE read as 3/5.
TEST_F(ItemTipTest, BlueprintsCountTheirMaterials) {
    know(1, ItemTypes::TUZHI)->needMaterials = {{7, "Ore", 5}, {8, "Silk", 5}};
    items.setBagContent({}, Bags::PRIM, 0, {item(7, 9)});
    items.setBagContent({}, Bags::STORE, 0, {item(8, 3)});
    EXPECT_THAT(sections(item(1)), ElementsAre("Needs<br>Ore:5/5<br>Silk:3/5"));
}

TEST_F(ItemTipTest, TheLastLineDependsOnWhereTheItemIs) {
    const auto hint = [](int type, int bagId, const std::string& owner = "") {
        return ItemTipSections::hint(*kind(1, type), bagId, owner);
    };
    EXPECT_THAT(hint(ItemTypes::CONSUME, Bags::PRIM), HasSubstr("Tap: use"));
    // ItemTypes::CHAT stands here in the place of a bag. The owner's name is escaped, because a
    // player's "<b>" would otherwise be taken for markup; with Bags::NONE the same kind of call
    // leaves the owner out.
    EXPECT_THAT(hint(ItemTypes::CONSUME, ItemTypes::CHAT, "<b>Li"), HasSubstr("Of &lt;b&gt;Li"));
    EXPECT_THAT(hint(ItemTypes::CONSUME, Bags::NONE, "Li"), IsEmpty());
    EXPECT_THAT(hint(ItemTypes::CONSUME, Bags::MERGE), IsEmpty());
    EXPECT_THAT(hint(ItemTypes::MATERIAL, Bags::PRIM), IsEmpty());
}

TEST_F(ItemTipTest, StaysAsLongAsTheItemIsHeld) {
    know(1, ItemTypes::EQUIP);
    const auto cell = make<BagItemCell>();
    cell->setPosition(600, 300);
    cell->setData(item(1));
    StageLayers::panel().add(cell);
    press({640, 340});
    // The finger has to rest on the cell before the tip opens; lifting it closes the tip at once,
    // with no time passing in between.
    pass(350);
    EXPECT_TRUE(reads("Kind 1"));
    release({640, 340});
    EXPECT_FALSE(reads("Kind 1"));
}

// A tip too tall for the window is pinned: neither hide() nor a tap beside it closes it, since the
// player needs both hands free to scroll and read. One whose template is unknown has no height to
// speak of and must still obey hide().
TEST_F(ItemTipTest, ALongOneStaysUntilItsButtonIsTapped) {
    ItemTipManager::show(tall(), Bags::PRIM);
    ItemTipManager::hide();
    tap({900, 600});
    ASSERT_TRUE(ItemTipManager::isShowing());
    tap({480 + 225, 60 + 40}); // at its upper right
    EXPECT_FALSE(ItemTipManager::isShowing());

    const auto unknown = item(5);
    ItemTipManager::show(unknown, Bags::PRIM); // still empty
    ItemTipManager::hide();
    EXPECT_FALSE(ItemTipManager::isShowing());
}

TEST_F(ItemTipTest, OneThatJustFitsNeedsNoButton) {
    constexpr int AROUND = 84 + 20, OUTSIDE = 84 + 120; // what is drawn around the text, and kept free around the tip
    know(1, ItemTypes::QUEST)->desc = "A<br>short<br>story";
    // The view is made directly, as its drawing and pinned() are needed here.
    const auto tip = make<ItemTipView>();
    const auto shown = item(1);
    tip->show(shown, Bags::NONE);
    // What is left is the height of the text alone. If that were 60, the window would be set to 60
    // + 204 + 1 = 265, where the tip fits, and then to 263, where it is pinned.
    const int text = int(tip->drawing().bounds().height) - AROUND;
    const int height = StageLayers::WIN_HEIGHT;
    for (const int spare : {1, -1}) {
        StageLayers::WIN_HEIGHT = text + OUTSIDE + spare;
        tip->show(shown, Bags::NONE);
        EXPECT_EQ(tip->pinned(), spare < 0);
    }
    // WIN_HEIGHT is shared by everything on the stage, so it must be put back for the tests that
    // follow.
    StageLayers::WIN_HEIGHT = height;
    tip->hide();
}

TEST_F(ItemTipTest, WhatNoFingerHoldsGoesWithTheNextTouch) {
    know(1, ItemTypes::CONSUME);
    items.showChatItemInfo("Li", item(1));
    EXPECT_TRUE(reads("Of Li"));
    // A press is enough; the tip does not wait for the finger to be lifted.
    press({900, 600});
    EXPECT_FALSE(reads("Of Li"));
}

TEST_F(ItemTipTest, AButtonTogglesIt) {
    know(1, ItemTypes::CONSUME);
    const auto goods = item(1);
    const auto button = make<Button>("Details");
    button->setPosition(700, 500);
    // The tap that should close the tip is also a touch outside it. If isShowing() were already
    // false when this runs, the second tap would open the tip again instead of closing it.
    button->clickCallBack = {this, [&] {
                                 if (ItemTipManager::isShowing())
                                     ItemTipManager::hide();
                                 else
                                     ItemTipManager::show(goods, BagPackIds::NONE);
                             }};
    StageLayers::panel().add(button);
    for (const bool shows : {true, false}) {
        tapOn("Details");
        EXPECT_EQ(ItemTipManager::isShowing(), shows);
        pass(1'000);
    }
}

TEST_F(ItemTipTest, StandsInTheOtherHalfBesideWhatIsWorn) {
    know(1, ItemTypes::EQUIP, {{Keys::EQUIP_POSITION, "2"}});
    know(2, ItemTypes::EQUIP, {{Keys::EQUIP_POSITION, "3"}});
    know(3, ItemTypes::EQUIP, {{Keys::EQUIP_POSITION, "2"}});
    const Long64 hero{0, 9};
    controllers().pet().selectedPetId = hero;
    // Item 3 shares position 2 with the held item and is the one to compare with; item 2 has
    // position 3 and is passed over. The bag is looked up by the selected pet, so selectedPetId
    // has to match its owner.
    items.setBagContent(hero, Bags::PET_EQUIP, 6, {item(2), item(3)});
    const auto held = item(1);

    // The pointer in the right half sends the tips to the left one, with the worn item outside and
    // the held one between 260 and 520.
    stage->move({700, 300});
    ItemTipManager::show(held, Bags::PRIM);
    EXPECT_LT(xOf("Kind 3"), 260);
    EXPECT_GT(xOf("Kind 1"), 260);
    EXPECT_LT(xOf("Kind 1"), 520);
    EXPECT_TRUE(reads("Worn"));

    // An item in the store is shown without the worn one, so a single tip now changes halves with
    // the pointer.
    ItemTipManager::show(held, Bags::STORE);
    EXPECT_FALSE(reads("Worn"));
    EXPECT_LT(xOf("Kind 1"), 480);
    stage->move({100, 300});
    ItemTipManager::show(held, Bags::STORE);
    EXPECT_GE(xOf("Kind 1"), 480);
}

TEST_F(ItemTipTest, NamesOfGemsComeLater) {
    controllers().right().rightFlags.set(FunctionRightIds::GEMSTONE);
    know(1, ItemTypes::EQUIP);
    const auto sword = item(1, 1, {{Keys::SKY_JEWEL, "1,0"}, {Keys::LAND_JEWEL, "512,512"}});
    ItemTipManager::show(sword, Bags::STORE);
    EXPECT_TRUE(reads("Sky"));
    EXPECT_TRUE(reads("Empty"));
    EXPECT_TRUE(reads("Land"));
    // The tip is already open and is not shown again; the name of gem 512 must appear in it as
    // soon as the template arrives.
    know(512, ItemTypes::GEMSTONE);
    EXPECT_TRUE(reads("Kind 512"));
    ItemTipManager::hide();
}

// Two rules are kept when a template arrives late: it may fill the tip of its own item but not
// that of the item shown since, and it must not bring back a tip that has been hidden.
TEST_F(ItemTipTest, ALateTemplateBelongsToTheItemThatIsShown) {
    const auto first = item(1), second = item(2);
    ItemTipManager::show(first, Bags::PRIM);
    ItemTipManager::show(second, Bags::PRIM);
    know(1, ItemTypes::CONSUME);
    EXPECT_FALSE(reads("Kind 1"));
    know(2, ItemTypes::CONSUME);
    EXPECT_TRUE(reads("Kind 2"));
    ItemTipManager::hide();
    ItemTipManager::show(item(3), Bags::PRIM);
    ItemTipManager::hide();
    know(3, ItemTypes::CONSUME);
    EXPECT_FALSE(reads("Kind 3"));
}
