/*
 * Checks a cell that shows one item: its icon, amount, level limit and skill stone tag, and how it
 * answers to taps and drags. setData() gives a cell its item, but the kind of the item may become
 * known later, and the cell shows it only then. Levels and rights are read from shared
 * controllers, which the fixture empties after each test. Touches go through the stage at fixed
 * points: cells are 88 wide, so a cell at 100, 100 is hit at 140, 140.
 */
#include "game/widgets/ItemCell.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "tests/game/widgets/ItemFixture.h"

namespace {

using Keys = GamePropertyKeys;

// Notes each kind after the real cell has taken it in, so that a late or wrong arrival can be
// seen, and opens selectBorder to the tests.
struct Cell : ItemCell {
    void onTemplateLoaded(const Ref<ItemTemplateRecord>& known) override {
        ItemCell::onTemplateLoaded(known);
        shown += std::to_string(known->templateId) + " ";
    }
    bool hasTag() const { return skillStoneTag->parent(); }
    std::string shown; // the kinds of what it has shown
    using ItemCell::selectBorder;
};

class ItemCellTest : public ItemFixture {
protected:
    Ref<Cell> cellAt(double x, double y) {
        const auto cell = make<Cell>();
        cell->setPosition(x, y);
        cell->packId = BagPackIds::PRIM;
        StageLayers::panel().add(cell);
        return cell;
    }
    static void setLevel(int level) { controllers().playerProps().playerPropMap[Keys::LEVEL] = level; }

    const Ref<Cell> cell = cellAt(100, 100);
};

} // namespace

TEST_F(ItemCellTest, AReusedCellWaitsForItsOwnItemOnly) {
    cell->setData(item(1));
    cell->setData(item(2));
    // Kind 1 arrives after the cell has moved on to item 2. Taking it would show the wrong icon,
    // so the type stays -1 until kind 2 is there.
    items.addItemTemplates({kind(1, ItemTypes::QUEST)});
    EXPECT_EQ(cell->itemType(), -1);
    items.addItemTemplates({kind(2, ItemTypes::EQUIP)});
    EXPECT_EQ(cell->itemType(), ItemTypes::EQUIP);
    cell->setData(item(3));
    // An emptied cell must stop waiting as well, or kind 3 would fill it again.
    cell->setData(nullptr);
    items.addItemTemplates({kind(3, ItemTypes::QUEST)});
    EXPECT_EQ(cell->shown, "2 ");
}

TEST_F(ItemCellTest, ShowsHowManyThereAre) {
    know(1, ItemTypes::MATERIAL);
    cell->setData(item(1, 1));
    // A single item goes without a number.
    EXPECT_FALSE(reads("1"));
    cell->setData(item(1, 12));
    EXPECT_TRUE(reads("12"));
    // The text must not widen the cell, as its size counts for layout and touch.
    EXPECT_EQ(cell->width(), 88);
    cell->setData(nullptr);
    EXPECT_FALSE(reads("12"));
}

TEST_F(ItemCellTest, WhatThePlayerIsTooYoungForIsFreeAtItsLevel) {
    know(30, ItemTypes::EQUIP, {{Keys::EQUIP_NEED_LEVEL, "30"}});
    know(31, ItemTypes::EQUIP, {{Keys::EQUIP_NEED_LEVEL, "31"}});
    setLevel(29);
    const Ref<Cell> later = cellAt(200, 100), worn = cellAt(300, 100);
    cell->slotIndex = 5;
    later->slotIndex = 6;
    // Same kind as the one in the later cell, but in a pet's equipment, where the level does not
    // dim the icon.
    worn->packId = BagPackIds::PET_EQUIP;
    cell->setData(item(30));
    later->setData(item(31));
    worn->setData(item(31));
    EXPECT_EQ(cell->iconBitmap().alpha(), 0.3);
    EXPECT_EQ(worn->iconBitmap().alpha(), 1);
    // The key joins pack and slot, here slot 5, so cells without a slotIndex of their own would
    // collide.
    EXPECT_EQ(BagPackIds::NEED_LEVEL_ITEM.count("1_5"), 1u);

    setLevel(30);
    // The level was changed in the property map alone, and this call lets the waiting cells
    // compare again. At 30 the first item is free, as the limit itself is enough, while the one
    // for 31 stays dim.
    BagPackIds::updateLevel();
    EXPECT_EQ(cell->iconBitmap().alpha(), 1);
    EXPECT_EQ(later->iconBitmap().alpha(), 0.3);
    later->setData(nullptr);
    // One entry went when its level was reached, the other when its cell was emptied; a leftover
    // would point to a cell without such an item.
    EXPECT_TRUE(BagPackIds::NEED_LEVEL_ITEM.empty());
}

TEST_F(ItemCellTest, WeaponsShowWhetherTheyHaveASkillStone) {
    know(1, ItemTypes::EQUIP, {{Keys::EQUIP_POSITION, "2"}});
    const auto weapon = item(1);
    weapon->bagId = BagPackIds::PRIM;
    cell->setData(weapon);
    EXPECT_FALSE(cell->hasTag());
    controllers().right().rightFlags.set(FunctionRightIds::SKILL_STONE);
    // The same item is set again so that the cell looks at the right that has been opened since.
    cell->setData(weapon);
    EXPECT_TRUE(cell->hasTag());
    know(2, ItemTypes::EQUIP, {{Keys::EQUIP_POSITION, "3"}});
    cell->setData(item(2));
    EXPECT_FALSE(cell->hasTag());
}

TEST_F(ItemCellTest, IsDraggedOntoCellsThatTakeIt) {
    know(1, ItemTypes::EQUIP);
    const Ref<Cell> target = cellAt(300, 100), closed = cellAt(500, 100);
    std::string drops;
    // Writes a plus only if the receiving cell is passed first and the dragged one second.
    target->dropFun = {this,
                       [&](ItemCell& to, ItemCell& from) { drops += &to == target && &from == cell ? "+" : "?"; }};
    cell->setData(item(1));
    const auto dragTo = [&](Point to) {
        press({140, 140});
        move({146, 148}); // ten pixels
        move(to);
        release(to);
    };
    dragTo({340, 140});
    EXPECT_EQ(drops, "+");
    // This cell has no dropFun, and the next point has no cell at all; neither may count as a drop
    // on the target.
    dragTo({540, 140});
    dragTo({700, 400});
    EXPECT_EQ(drops, "+");

    press({140, 140});
    // Nine pixels are still a tap that slipped, while the ten in dragTo() start a drag.
    move({149, 140});
    EXPECT_TRUE(cell->iconBitmap().filters().empty()); // it is grey while it is dragged
    release({149, 140});

    struct Window : Sprite, IMouseBlocker {};
    const auto window = make<Window>();
    // The window is there to be hit but not to be seen. It covers the target exactly, and a drop
    // must not go through it.
    window->drawing().fill(0, 0).rect({300, 100, 88, 88});
    stage->add(window);
    dragTo({340, 140});
    EXPECT_EQ(drops, "+");
    window->removeFromParent();

    press({140, 140});
    move({340, 140});
    know(2, ItemTypes::EQUIP);
    // The item changes between press and release. The drop was meant for the old one and must not
    // move the new one.
    cell->setData(item(2)); // the server was quicker
    release({340, 140});
    EXPECT_EQ(drops, "+");
}

// A full bag is nothing but items, and must scroll all the same.
TEST_F(ItemCellTest, InAListOnlyAFingerThatGoesElsewhereTakesTheItem) {
    know(1, ItemTypes::EQUIP);
    const auto list = make<ScrollList>("", &StageLayers::panel(), false, true, false, Rect{400, 300, 300, 200});
    list->addListItem(cell);
    cell->setPosition(0, 0);
    cell->setData(item(1));
    // This cell only gives the list its length: with its row at 600 the content reaches 688 and
    // scrolls, with 100 it ends at 188 and fits into 200.
    const Ref<Cell> last = cellAt(0, 0);
    list->addListItem(last);

    struct Case {
        Point moved;
        double lastRow; // of the list, which shows 200
        bool drags;
    };
    // In a list that scrolls, 10 across with 30 up still scrolls, while 20 across with 30 up takes
    // the item. In the last case there is nothing to scroll, so even a straight upward move takes
    // it.
    for (const Case& some : {Case{{0, -30}, 600, false}, Case{{10, -30}, 600, false}, Case{{20, -30}, 600, true},
                             Case{{30, 0}, 600, true}, Case{{0, -30}, 100, true}}) {
        last->setY(some.lastRow);
        press({440, 340});
        move(Point{440, 340} + some.moved);
        EXPECT_EQ(!cell->iconBitmap().filters().empty(), some.drags) << some.moved.x << " " << some.moved.y;
        // The same direction five times as far: a scrolled list has moved up by now, and one whose
        // item is dragged must stay where it is.
        move(Point{440, 340} + some.moved * 5);
        EXPECT_EQ(list->y() < 0, !some.drags);
        release(Point{440, 340} + some.moved * 5);
        pass(2'000);
        // Back to the top, so that the next press at the same point meets the first cell again.
        list->reset();
    }
}

TEST_F(ItemCellTest, ABorderOfItsOwnGoesTooAfterATap) {
    const Ref<Bitmap> border = make<Bitmap>();
    const Ref<Cell> other = cellAt(200, 100);
    cell->selectBorder = border;
    // A cell may have no border at all, and tapping it must work and still take the border off the
    // cell tapped before.
    other->selectBorder = nullptr;
    tap({140, 140});
    EXPECT_EQ(border->parent(), cell);
    pass(250);
    EXPECT_FALSE(border->parent());
    tap({140, 140});
    tap({240, 140});
    EXPECT_FALSE(border->parent());
}

TEST_F(ItemCellTest, TapsReachTheOwner) {
    std::string taps;
    cell->clickFun = {this, [&](ItemCell&) { taps += "1"; }};
    cell->doubleClickFun = {this, [&](ItemCell&) { taps += "2"; }};
    cell->setTakesDoubleTap(true);
    tap({140, 140});
    tap({140, 140});
    // The first tap is reported at once and not held back in case a second follows, so a double
    // tap gives both calls.
    EXPECT_EQ(taps, "12");
    cell->dragEnabled = false;
    know(1, ItemTypes::EQUIP);
    cell->setData(item(1));
    EXPECT_FALSE(cell->pressEnabled());

    // Long enough that the next tap starts anew and does not pair with the ones above.
    pass(500);
    tap({140, 140});
    know(2, ItemTypes::EQUIP);
    // The item is exchanged between two quick taps. The second is reported neither as a double nor
    // as a single tap, so that it cannot act on an item the player did not choose.
    cell->setData(item(2));
    tap({140, 140});
    EXPECT_EQ(taps, "121") << "the second tap met another item";
}
