/*
 * Makes up a player, item templates and items, and shows them in a bag, under a resting finger, in
 * tips and in grids. Items refer to their templates by number alone, so furnish has to register
 * the templates before items are shown. openBag calls it and then fills a window of cells, but
 * does not put those items into the item controller. A page that needs content there sets it
 * afterwards, because furnish also clears the controller.
 */
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowPanel.h"
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"
#include "demo/gallery/Skins.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/draug/DraugController.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/NetworkFacade.h"
#include "game/widgets/BagItemCell.h"
#include "game/widgets/ItemGrid.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/display/Stage.h"

namespace {

using Keys = GamePropertyKeys;
using Props = std::vector<PropertyPair>;

const Long64 HERO{0, 1};

ItemBagController& items() {
    return controllers().item();
}

Ref<ItemTemplateRecord> kind(int id, int type, const std::string& name, const std::string& icon, int color,
                             const Props& props = {}, const std::string& desc = "") {
    const auto made = make<ItemTemplateRecord>();
    made->templateId = id;
    made->type = type;
    made->name = name;
    made->icon = icon + "_" + std::to_string(color);
    made->color = color;
    made->specProps = props;
    made->desc = desc;
    return made;
}

// Holds what differs from piece to piece and names its kind by number; kindId has to be one that
// furnish registers.
Ref<ItemInstanceRecord> item(int kindId, int amount = 1, int price = 0, const Props& special = {},
                             const Props& base = {}, const Props& added = {}) {
    const auto made = make<ItemInstanceRecord>();
    made->templateId = kindId;
    made->amount = amount;
    made->price = price;
    made->specProps = special;
    made->baseProps = base;
    made->addonProps = added;
    return made;
}

const std::vector<int> QUALITIES = {0, 1, 2, 3, 4, 5, 7};

// Kinds with qualities are bases to which the quality is added, so a base must leave room for the
// highest one, 7: SWORD + 7 is 107, and ARMOUR starts at 110. From BLUEPRINT on, each number is a
// single kind, 140 to 146.
enum Kinds {
    SWORD = 100, // and its qualities
    ARMOUR = 110,
    POTION = 120,
    GEM = 130,
    BLUEPRINT = 140,
    ORE,
    PILL,
    CHEST,
    SHARD,
    ROBE,
    LATE_SWORD,
};

// A player of level 24 whose hero wears a sword and an armour.
void furnish() {
    ControllerRegistry& game = controllers();
    NetworkFacade::instance().init();
    SkinResources::init();
    // 24 lies between the levels that swords ask for, 20 and 60, so that both cases occur.
    game.playerProps().playerPropMap[Keys::LEVEL] = 24;
    game.draug().updateRefreshValues({{1, Keys::HP_MAX * 10 + 1, 500, 10}}); // life is no percentage
    game.right().rightFlags.set(FunctionRightIds::SKILL_STONE);
    game.right().rightFlags.set(FunctionRightIds::GEMSTONE);
    const auto hero = make<PetInfoRecord>();
    hero->petId = HERO;
    hero->job = 1;
    game.pet().petList = {hero};
    game.pet().selectedPetId = HERO;

    std::vector<Ref<ItemTemplateRecord>> kinds = {
        kind(ORE, ItemTypes::MATERIAL, "Iron ore", "ore", 1, {}, "Smiths in every city buy it."),
        kind(PILL, ItemTypes::DANYAO, "Pill of the tiger", "pill", 3, {}, "Bitter, but it makes strong."),
        kind(CHEST, ItemTypes::GIFTBOX, "Chest of the harbour", "chest", 2, {{Keys::BATCH_USE, "1"}},
             "It rattles when one shakes it."),
        kind(ROBE, ItemTypes::EQUIP, "Robe of the red court", "robe", 4, {{Keys::EQUIP_POSITION, "7"}}),
        kind(LATE_SWORD, ItemTypes::EQUIP, "Sword of the general", "sword", 5,
             {{Keys::EQUIP_NEED_LEVEL, "60"}, {Keys::EQUIP_POSITION, "2"}})};
    for (const int quality : QUALITIES) {
        // Needs a name for each entry of QUALITIES, since at throws for a missing one.
        static const std::map<int, std::string> SWORDS = {
            {0, "Iron sword"},          {1, "Jade sword"},        {2, "Sword of the river"},  {3, "Sword of the night"},
            {4, "Sword of the dragon"}, {5, "Sword of the dawn"}, {7, "Sword of the emperor"}};
        kinds.push_back(
            kind(SWORD + quality, ItemTypes::EQUIP, SWORDS.at(quality), "sword", quality,
                 {{Keys::EQUIP_NEED_LEVEL, "20"}, {Keys::EQUIP_NEED_JOB, "1"}, {Keys::EQUIP_POSITION, "2"}}));
        kinds.push_back(kind(ARMOUR + quality, ItemTypes::EQUIP, "Armour of the guard", "armour", quality,
                             {{Keys::EQUIP_POSITION, "5"}}));
    }
    // Potions and gems exist in qualities 0 to 4 only; the loops in openBag and the slot numbers
    // in itemGridsPage keep to these.
    for (int quality = 0; quality < 5; ++quality) {
        kinds.push_back(kind(POTION + quality, ItemTypes::CONSUME, "Potion of the spring", "potion", quality,
                             {{Keys::BATCH_USE, "1"}}, "Brings back 500 life in a battle."));
        kinds.push_back(
            kind(GEM + quality, ItemTypes::GEMSTONE, "Star gem", "gem", quality, {{Keys::ITEM_LEVEL, "3"}}));
    }
    const auto shard = kind(SHARD, ItemTypes::SHENBING_PIECE, "Shard of the Moon Halberd", "shard", 4,
                            {{Keys::SHENBING_POSITION, "1"}});
    shard->effects = {{Keys::PHY_ATTACK, "15"}, {Keys::CRIT, "0.5%"}};
    kinds.push_back(shard);
    const auto blueprint = kind(BLUEPRINT, ItemTypes::TUZHI, "Blueprint: Sword of the dragon", "blueprint", 4, {},
                                "Shows how the smiths of the north forge.");
    blueprint->needMaterials = {{ORE, "Iron ore", 12}, {SWORD + 3, "Sword of the night", 1}};
    kinds.push_back(blueprint);
    items().clear();
    items().addItemTemplates(kinds);
}

Ref<ItemInstanceRecord> forged(int kindId, const std::string& level) {
    return item(kindId, 1, 1200, {{Keys::ENHANCE_LEVEL, level}, {Keys::SKY_JEWEL, "132,1"}, {Keys::LAND_JEWEL, "133"}},
                {{Keys::PHY_ATTACK, "320"}, {Keys::CRIT, "45"}},
                {{Keys::HP_MAX, "180"}, {Keys::ITEM_BATTLE_FORCE, "2480"}, {Keys::WEAPON_SKILL_NAME, "Falling star"}});
}

// Numbers its cells in the order in which they are added and lays them out nine to a row, so the
// order of the calls in openBag decides the layout.
class Bag : public WindowPanel {
public:
    Bag() {
        setTitle("Bag");
        addScaledBg("component_bg_rect", {40, 76, 880, 524});
    }

    // Null stands for an empty slot. For an item, its bagId is written before the cell receives
    // it. The cell is returned so that a caller can still change it, as openBag does to close one.
    BagItemCell& addCell(ItemInstanceRecord* shown, int bagId = BagPackIds::PRIM) {
        const auto cell = make<BagItemCell>();
        const int number = cells_++;
        // Number 10 is the second cell of the second row: x = 62 + 1 * 94 = 156, y = 96 + 1 * 98 =
        // 194.
        cell->setPosition(62 + number % 9 * 94, 96 + number / 9 * 98);
        cell->packId = bagId;
        cell->slotIndex = number;
        cell->setState(ItemTypes::OPEN);
        if (shown)
            shown->bagId = bagId;
        cell->setData(shown);
        add(cell);
        return *cell;
    }

private:
    int cells_ = 0;
};

Ref<Bag> openBag(Sprite& page) {
    page.add(make<Bitmap>(Ornaments::landscape(int(GalleryPage::WIDTH), int(GalleryPage::HEIGHT), 2)));
    showLayers(page);
    furnish();
    const auto bag = make<Bag>();
    // Odd qualities are forged, even ones plain. Seven swords, an empty cell and a closed one make
    // the first row of nine; the armours, the late sword and the robe make the second.
    for (const int quality : QUALITIES)
        bag->addCell(quality % 2 ? forged(SWORD + quality, "14") : item(SWORD + quality));
    bag->addCell(nullptr);
    bag->addCell(nullptr).setState(ItemTypes::CLOSE);
    for (const int quality : QUALITIES)
        bag->addCell(item(ARMOUR + quality));
    bag->addCell(item(LATE_SWORD));                                             // from level 60 on
    bag->addCell(item(ROBE, 1, 0, {}, {}, {{Keys::FASHION_INVALIDTIME, "1"}})); // out of date
    // Stacks of 1, 34, 67, 100 and 133, so that amounts of one to three digits appear.
    for (int quality = 0; quality < 5; ++quality)
        bag->addCell(item(POTION + quality, quality * 33 + 1));
    for (const int other : {PILL, CHEST, ORE, SHARD})
        bag->addCell(item(other, 5));
    for (int quality = 0; quality < 5; ++quality)
        bag->addCell(item(GEM + quality, 2));
    bag->addCell(item(BLUEPRINT));
    bag->show();
    return bag;
}

void hold(Point finger) {
    // Presses without a release, so that the finger still rests there when the page is looked at.
    StageLayers::stage->press(finger);
}

} // namespace

void itemsPage(Sprite& page) {
    openBag(page);
}

// A finger rests on a sword: the menu stands above it, and its tip beside that of the sword which the hero wears.
void itemHeldPage(Sprite& page) {
    openBag(page);
    // Comes after openBag, which clears the controller, and before the press, so that the worn
    // sword is there when the tips are made.
    items().setBagContent(HERO, BagPackIds::PET_EQUIP, 6, {forged(SWORD + 2, "7")});
    // In the bag's coordinates x = 576 lies between the left edges of cell 5 (532) and cell 6
    // (626); cell 5 holds the sword of quality 5.
    hold({576, 140});
}

void itemTipsPage(Sprite& page) {
    openBag(page);
    // Seven of the twelve ores that the blueprint asks for are in the bag; the sword it needs is
    // not.
    items().setBagContent({}, BagPackIds::PRIM, 36, {item(ORE, 7)});
    const Ref<ItemInstanceRecord> shown[] = {
        forged(SWORD + 3, "14"), item(BLUEPRINT, 1, 300),
        item(SHARD, 5, 100, {}, {{Keys::PHY_ATTACK, "60"}, {Keys::FIRST_ATTACK, "12"}})};
    double x = 60;
    for (const Ref<ItemInstanceRecord>& one : shown) {
        const auto tip = make<ItemTipView>();
        tip->setPosition(x, 40);
        tip->show(one, BagPackIds::PRIM);
        x += 290;
    }
}

// Store and bag side by side.
void itemGridsPage(Sprite& page) {
    showLayers(page);
    furnish();
    const auto window = make<WindowPanel>();
    window->setTitle("Bag");
    // The panels are 465 wide, so those at x = 10 and x = 484 leave a gap of 9.
    const auto addGrid = [&](double x, int bagId, int slots, const ItemGrid::Look& look, int capacity) {
        const auto grid = make<ItemGrid>(bagId, slots, look);
        SkinResources::drawByScaleBitmap("component_bg_embed", grid->drawing(), 465, 525);
        grid->setPosition(x, 62);
        grid->setCapacity(capacity);
        window->add(grid);
        return grid;
    };
    const ItemGrid::Look store{"storeGrid", "store_grids_scroll", "store_usedNumText"};
    addGrid(10, BagPackIds::STORE, 54, store, 7)->setItem(2, item(ROBE));
    const auto bag = addGrid(484, BagPackIds::PRIM, 36, {"bagGrid", "grids_scroll", "bagPack_usedNumText"}, 18);
    // Even slots get one sword, odd ones five potions: slot 6 holds SWORD + 2, slot 7 POTION + 2.
    // Fourteen slots are filled, fewer than the capacity of 18, so that some stay empty.
    for (int slot = 0; slot < 14; ++slot)
        bag->setItem(slot, item(slot % 2 ? POTION + slot % 5 : SWORD + slot % 4, slot % 2 ? 5 : 1));
    window->show();
}
