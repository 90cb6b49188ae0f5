/*
 * Keeps what the player and his generals own, as tables from slot to item, one for each bag and,
 * for what generals wear, one for each general. Requests arrive in the CG_ methods, which either
 * hand them to the feature in charge of that bag or go on to move, use and sell. These alter the
 * table first and then tell the client, mostly through change, which reports whatever the slot
 * holds by then. The first call of pack fills everything, so methods that may run before enter
 * call it themselves.
 */
#include "demo/server/ItemsFeature.h"

#include "demo/server/ChatFeature.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/DivineWeaponsFeature.h"
#include "demo/server/DraugFeature.h"
#include "demo/server/FashionFeature.h"
#include "demo/server/FateFeature.h"
#include "demo/server/ForgeFeature.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/QuestFeature.h"
#include "demo/server/SkillStonesFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/EquipPositions.h"
#include "game/features/items/ItemTypes.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

using Bags = BagPackIds;
using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<ItemsFeature> itemsFeature;

// What a player begins with, from the first slot on.
const std::vector<DemoItem> IN_BAG = {{1014, 1, 12},
                                      {1025},
                                      {1032, 1, 4},
                                      {1043},
                                      {2001, 12},
                                      {2002, 3},
                                      {2003},
                                      {2004, 5},
                                      {2005},
                                      {2006},
                                      {2010, 20},
                                      {2011, 2},
                                      {2012, 7},
                                      {2013},
                                      {2020, 6},
                                      {2021, 3},
                                      {2022},
                                      {2050},
                                      {2060, 4},
                                      {2061, 40},
                                      {2007, 3},
                                      {2070, 2},
                                      {2051, 1, 0, 0, false, 0},
                                      {2071, 16}};
const std::vector<DemoItem> SKILL_STONES = {{4103}, {4101, 6}, {4112, 4}, {4121, 3},
                                            {4122}, {4131, 9}, {4133, 2}, {4104}};
const std::vector<DemoItem> DIVINE_WEAPONS = {{4302, 6}, {4204},       {4304, 12}, {4213},
                                              {4322, 4}, {4227, 1, 3}, {4201},     {4333, 9}};
// The keys serve a second purpose: enter sends exactly these bags to everybody, so a beginner also
// hears of the ones that are empty for him.
const std::map<int, std::vector<DemoItem>> BELONGINGS = {{Bags::PRIM, IN_BAG},
                                                         {Bags::STORE, {{1001}, {1011}, {2010, 40}, {2012, 18}}},
                                                         {Bags::WEAPON_SKILL, SKILL_STONES},
                                                         {Bags::WEAPON_FALLDOWN, DIVINE_WEAPONS}};

// The same for beginners, and what their hero wears.
const std::map<int, std::vector<DemoItem>> BEGINNERS = {
    {Bags::PRIM, {{2001, 2}}}, {Bags::STORE, {}}, {Bags::WEAPON_SKILL, {}}, {Bags::WEAPON_FALLDOWN, {}}};
constexpr int FIRST_WORN[] = {EquipPositions::WUQI_POSITION, EquipPositions::YIFU_POSITION};

// What generals have in their equipment: a gem of the sky and one of the land everywhere, but for the horse.
const DemoItem::Gems NO_GEMS = {1, 0, 1, 0}, GEMS = {DemoItemKind::gem(1, 1), 0, DemoItemKind::gem(2, 1), 0};

const DemoItemKind& kindOf(const DemoItem& item) {
    return DemoItemKind::all().at(item.kind);
}

// Equipment is always one by one.
bool stacks(int kind) {
    const int type = DemoItemKind::all().at(kind).type;
    return type != ItemTypes::EQUIP && type != ItemTypes::SHENBING;
}

// Generals wear each thing in its own place only.
bool fits(const DemoItem& item, int bag, int slot) {
    // Slots count from 0 but the positions in the kinds count from 1, so slot 2 takes a thing of
    // position 3.
    if (bag == Bags::WEAPON_FALLDOWN_PET)
        return kindOf(item).type == ItemTypes::SHENBING &&
               toInt(kindOf(item).special.at(Keys::SHENBING_POSITION)) == slot + 1;
    // Other bags take anything in any slot.
    if (bag != Bags::PET_EQUIP && bag != Bags::FASHION)
        return true;
    const DemoItemKind& kind = kindOf(item);
    const auto position = kind.special.find(Keys::EQUIP_POSITION);
    // For a fashion the slot does not matter, only its position does.
    const int wanted = bag == Bags::FASHION ? EquipPositions::EQUIP_POSITION : slot + 1;
    return kind.type == ItemTypes::EQUIP && position != kind.special.end() && toInt(position->second) == wanted;
}

// What the server pays for what lies there.
int currencyOf(int bag) {
    return bag == Bags::WEAPON_SKILL      ? Keys::REFINE_STONE
           : bag == Bags::WEAPON_FALLDOWN ? Keys::SHENBINGDEBRIS
                                          : Keys::COIN;
}

// Gem numbers 0 and 1 are no gems and do not count. A thing of price 100 at level 3 with two gems
// and oil 1 has 100 + 120 + 120 + 80 = 420.
int forceOf(const DemoItem& item) {
    constexpr int OF_LEVEL = 40, OF_GEM = 60, OF_OIL = 80;
    const auto gems = std::ranges::count_if(item.gems, [](int gem) { return gem > 1; });
    return kindOf(item).price + item.level * OF_LEVEL + int(gems) * OF_GEM + item.oil * OF_OIL;
}

// The figure of a fashion that is worn.
std::string figureIn(const DemoItem& item) {
    // Only the last three digits of the kind matter: kind 1043 would give "30043".
    return std::to_string(30'000 + item.kind % 1'000);
}

// What it gives to whoever wears it, as it is now.
DemoItemKind::Props baseOf(const DemoItem& item) {
    const DemoItemKind& kind = kindOf(item);
    DemoItemKind::Props base = kind.base;
    // Each level adds the amount from the effects of the kind, so every property in its base needs
    // an entry there too; at throws without one.
    if (kind.type == ItemTypes::SHENBING)
        for (auto& [key, value] : base)
            value = std::to_string(toInt(value) + item.level * toInt(kind.effects.at(key)));
    // Level adds a twentieth and oil a tenth, each rounded down in turn. A value of 100 at level 5
    // with oil 1 becomes 100 * 25 / 20 = 125, then 125 * 11 / 10 = 137. Multiplying first matters,
    // since 25 / 20 alone would be 1.
    if (kind.type == ItemTypes::EQUIP)
        for (auto& [key, value] : base)
            value = std::to_string(toInt(value) * (20 + item.level) / 20 * (10 + item.oil) / 10);
    return base;
}

// The price sent is that of the whole stack. After it come three lists of properties, in this
// order: what belongs to the item itself, what it gives, and what is added for show. They are
// gathered first because the conditions below fill the first and the last of them in turn.
void write(ByteWriter& body, int slot, const DemoItem& item) {
    const DemoItemKind& kind = kindOf(item);
    body.writeShort(slot).writeInt(item.kind).writeShort(item.amount).writeInt(kind.price * item.amount);
    DemoItemKind::Props special = {{Keys::ITEM_UUID, std::to_string(item.id)}}, added;
    if (kind.type == ItemTypes::EQUIP || kind.type == ItemTypes::SHENBING)
        special[Keys::ENHANCE_LEVEL] = std::to_string(item.level);
    if (kind.type == ItemTypes::EQUIP) {
        special[Keys::UPGRADE_PRICE] = std::to_string(item.forgePrice());
        // The four gems are two pairs: the first two are sockets of the sky, the last two of the
        // land. gemSets relies on the same order.
        const DemoItem::Gems& gems = item.gems;
        special[Keys::SKY_JEWEL] = std::to_string(gems[0]) + "," + std::to_string(gems[1]);
        special[Keys::LAND_JEWEL] = std::to_string(gems[2]) + "," + std::to_string(gems[3]);
        added[Keys::ITEM_BATTLE_FORCE] = std::to_string(forceOf(item));
        if (item.oil) { // the client shows this picture in place of the kind's own
            added[Keys::EQUIP_OIL_LEVEL] = std::to_string(item.oil);
            added[Keys::EQUIP_OIL_ICON] = kind.icon + "_" + std::to_string(kind.quality);
        }
    }
    // This asks whether the thing is a fashion at all, not whether it is worn, so one that lies in
    // the bag is described with its figure too.
    if (kind.special.contains(Keys::EQUIP_POSITION) && fits(item, Bags::FASHION, 0)) {
        added[Keys::FASHION_IMAGE] = figureIn(item);
        added[Keys::FASHION_SHOW] = item.isHidden ? "0" : "1";
        added[Keys::FASHION_WEARVALUE] = std::to_string(item.wear);
    }
    if (item.stone != 0) {
        const DemoItemKind& stone = DemoItemKind::all().at(item.stone);
        added[Keys::WEAPON_SKILL_NAME] = stone.name;
        added[Keys::WEAPON_SKILL_DESC] = stone.desc;
    }
    if (item.weapon != 0)
        added[Keys::WEAPON_SKILL_ID] = std::to_string(item.weapon);
    DemoItemKind::writeProps(body, special);
    DemoItemKind::writeProps(body, baseOf(item));
    DemoItemKind::writeProps(body, added);
}

} // namespace

ItemsFeature::ItemsFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_ITEM_TEMPLATES, &ItemsFeature::CG_ITEM_TEMPLATES);
    on(OpcodeTable::CG_BAG_INFO, &ItemsFeature::CG_BAG_INFO);
    on(OpcodeTable::CG_TIDY_BAG, &ItemsFeature::CG_TIDY_BAG);
    on(OpcodeTable::CG_MOVE_ITEM, &ItemsFeature::CG_MOVE_ITEM);
    on(OpcodeTable::CG_USE_ITEM, &ItemsFeature::CG_USE_ITEM);
    on(OpcodeTable::CG_BATCH_USE_ITEM, &ItemsFeature::CG_BATCH_USE_ITEM);
    on(OpcodeTable::CG_SELL_ITEM, &ItemsFeature::CG_SELL_ITEM);
    on(OpcodeTable::CG_SELL_ONE_ITEM, &ItemsFeature::CG_SELL_ONE_ITEM);
    on(OpcodeTable::CG_OPEN_SLOT, &ItemsFeature::CG_OPEN_SLOT);
    on(OpcodeTable::CG_QUICK_STORE, &ItemsFeature::CG_QUICK_STORE);
    on(OpcodeTable::CG_SHOW_FASHION, &ItemsFeature::CG_SHOW_FASHION);
}

void ItemsFeature::describe(ByteWriter& body, const DemoItem& item) {
    write(body, 0, item);
}

// ---- Bags

void ItemsFeature::enter() {
    // The bags must be filled before any is sent, and the hero's figure comes last because it
    // depends on the fashion that he wears.
    pack();
    for (const auto& [bag, items] : BELONGINGS)
        sendBag(bag);
    for (const int general : player.feature<GeneralsFeature>().team())
        sendWorn(GeneralsFeature::idOf(general));
    for (const int bag : {Bags::BUYBACK, Bags::PET_WEAPON_SKILL}) // what else somebody finds who comes back
        if (!slots(bag).empty())
            sendBag(bag);
    dressHero();
}

// The equipment is sent even when it is empty; the other two bags only when something lies in
// them.
void ItemsFeature::sendWorn(const Long64& general) {
    sendBag(Bags::PET_EQUIP, general);
    for (const int bag : {Bags::FASHION, Bags::WEAPON_FALLDOWN_PET})
        if (!slots(bag, general).empty())
            sendBag(bag, general);
}

void ItemsFeature::pack() {
    // Every item takes its id from this counter, so a value above 0 means that the packing was
    // done. This makes further calls harmless, also the one that forceOfWorn makes from within the
    // loop below.
    if (lastId() > 0)
        return;
    const bool isBeginner = player.feature<PlayerFeature>().isBeginner();
    for (const auto& [bag, items] : isBeginner ? BEGINNERS : BELONGINGS)
        for (DemoItem item : items) {
            item.id = ++lastId();
            slots(bag)[freeSlot(bag)] = item;
        }
    if (isBeginner) {
        for (const int position : FIRST_WORN)
            slots(Bags::PET_EQUIP, GeneralsFeature::idOf(GeneralsFeature::HERO))[position] = {
                .kind = DemoItemKind::equipment(position, 0), .id = ++lastId()};
        return;
    }
    for (const int general : player.feature<GeneralsFeature>().team()) {
        const Long64 owner = GeneralsFeature::idOf(general);
        // The pieces differ by place and by general: general 2 gets in slot 3 the equipment of
        // variant (2 + 3) % 4 = 1 at level 9.
        for (int slot = 0; slot < 6; ++slot)
            slots(Bags::PET_EQUIP, owner)[slot] = {.kind = DemoItemKind::equipment(slot, (general + slot) % 4),
                                                   .level = slot * 3,
                                                   .id = ++lastId(),
                                                   .gems = slot == EquipPositions::MAPI_POSITION ? NO_GEMS : GEMS};
        player.feature<GeneralsFeature>().firstForce(general) += forceOfWorn(owner);
    }
}

// Bags that are not a general's are kept under the zero id, whatever owner is passed. So move can
// use one owner for both ends, although only one of them may belong to a general. The result is
// the table itself, not a copy.
ItemsFeature::Slots& ItemsFeature::slots(int bag, const Long64& owner) {
    const bool isOfGeneral =
        bag == Bags::PET_EQUIP || bag == Bags::PET_FATESLOT || bag == Bags::WEAPON_FALLDOWN_PET || bag == Bags::FASHION;
    return player.account->items.of(bag, isOfGeneral ? owner : Long64());
}

// The lowest gap is taken: with slots 0, 1 and 3 in use it is 2. Capacity is not looked at here,
// that is for isFull.
int ItemsFeature::freeSlot(int bag) {
    int slot = 0;
    while (slots(bag).contains(slot))
        ++slot;
    return slot;
}

// Only the bag and the vault have a limit. With a capacity of 30 and slots 0 to 29 in use, the
// first gap is 30, which lies outside.
bool ItemsFeature::isFull(int bag) {
    const bool isLimited = bag == Bags::PRIM || bag == Bags::STORE;
    return isLimited && freeSlot(bag) >= capacity(bag);
}

// The number is kept with the player under the bag's own name and handed out by reference, so that
// CG_OPEN_SLOT can raise it.
int& ItemsFeature::capacity(int bag) {
    return player.number("capacity " + std::to_string(bag), bag == Bags::PRIM ? 30 : 24);
}

DemoItem* ItemsFeature::find(int bag, int slot, const Long64& owner) {
    Slots& items = slots(bag, owner);
    const auto found = items.find(slot);
    return found == items.end() ? nullptr : &found->second;
}

void ItemsFeature::sendBag(int bag, const Long64& owner) {
    ByteWriter body;
    player.roleId().write(body);
    owner.write(body);
    // The copy is in the order of the slots, and may be turned round without touching the table.
    // Each item still carries its true slot number.
    std::vector<std::pair<int, DemoItem>> items(slots(bag, owner).begin(), slots(bag, owner).end());
    if (bag == Bags::BUYBACK)
        std::ranges::reverse(items); // what was sold last comes first
    body.writeByte(bag).writeShort(bag == Bags::PET_EQUIP ? 6 : capacity(bag)).writeShort(int(items.size()));
    for (const auto& [slot, item] : items)
        write(body, slot, item);
    player.send(OpcodeTable::GC_BAG_CONTENT, body);
}

int ItemsFeature::forceOfWorn(const Long64& general) {
    // Somebody may ask for the force before the player has entered, when nothing would be worn
    // yet.
    pack();
    int force = 0;
    for (const auto& [slot, item] : slots(Bags::PET_EQUIP, general))
        force += forceOf(item);
    return force;
}

// Sums one property over all that a general wears: each piece as its level and oil make it, the
// gems in it, and the sets of gems that are complete.
int ItemsFeature::given(const Long64& general, int property) {
    pack();
    int sum = 0;
    const auto add = [&](const DemoItemKind::Props& props) {
        if (const auto found = props.find(property); found != props.end())
            sum += toInt(found->second);
    };
    for (const int bag : {Bags::PET_EQUIP, Bags::FASHION, Bags::WEAPON_FALLDOWN_PET})
        for (const auto& [slot, item] : slots(bag, general)) {
            add(baseOf(item));
            for (const int gem : item.gems)
                if (gem > 1)
                    add(DemoItemKind::all().at(gem).base);
        }
    // Sets add up: with two complete, both the first and the second give their share.
    for (int quality = 0, complete = gemSets(general); quality < complete; ++quality)
        add(DemoItemKind::GEM_SETS[size_t(quality)].given);
    return sum;
}

// How many of them are complete.
int ItemsFeature::gemSets(const Long64& general) {
    // A gem counts as its quality plus one, so that 0 is left for an empty socket. In each place
    // the better gem of the sky and the better one of the land count, and the weakest of all
    // places decides. Sky gems of quality 2 and 0 beside one land gem of quality 1 make min(3, 2)
    // = 2. A single missing piece or side brings the result to 0.
    const auto has = [](int gem) { return gem > 1 ? DemoItemKind::all().at(gem).quality + 1 : 0; };
    int complete = int(DemoItemKind::GEM_SETS.size());
    for (int place = 0; place < 6; ++place) {
        const DemoItem* piece = find(Bags::PET_EQUIP, place, general);
        const DemoItem::Gems gems = piece ? piece->gems : DemoItem::Gems();
        complete = std::min({complete, std::max(has(gems[0]), has(gems[1])), std::max(has(gems[2]), has(gems[3]))});
    }
    return complete;
}

// Call this after the table was altered: what lies in the slot now decides whether an update or a
// removal is sent. Forces are told anew only when a general's bag is meant. Note that the owner
// comes first in the update, but last in the removal.
void ItemsFeature::change(int bag, int slot, const Long64& owner) {
    if (!owner.isZero())
        player.feature<GeneralsFeature>().tellForces();
    ByteWriter body;
    if (const DemoItem* item = find(bag, slot, owner)) {
        owner.write(body);
        body.writeByte(bag);
        write(body, slot, *item);
        return player.send(OpcodeTable::GC_BAG_ITEM_UPDATE, body);
    }
    body.writeByte(bag).writeShort(slot);
    owner.write(body);
    player.send(OpcodeTable::GC_BAG_ITEM_REMOVE, body);
}

int ItemsFeature::give(int bag, int kind, int amount) {
    Slots& items = slots(bag);
    // Only things that stack look for their like. A stack that is already there grows even when
    // the bag is full, because it needs no new slot.
    const auto stack =
        std::ranges::find_if(items, [&](const auto& held) { return held.second.kind == kind && stacks(kind); });
    if (stack == items.end() && bag == Bags::PRIM && isFull(bag)) {
        player.feature<ChatFeature>().tell("Your bag is full: " + DemoItemKind::all().at(kind).name +
                                           " lies in your vault.");
        // The vault is not asked whether it is full, so this goes one step deep at most and a gift
        // finds a place even beyond the capacity.
        return give(Bags::STORE, kind, amount);
    }
    const int slot = stack == items.end() ? freeSlot(bag) : stack->first;
    if (stack == items.end())
        items[slot] = {kind, amount, 0, ++lastId()};
    else
        stack->second.amount += amount;
    change(bag, slot);
    player.feature<QuestFeature>().check(); // it may be what somebody waits for
    return bag;
}

// Only kind and amount of each item count, because give makes a new one with level 0 and an id of
// its own. Use put for a thing that must keep its level and gems.
void ItemsFeature::present(const std::vector<DemoItem>& items) {
    std::string words;
    for (const DemoItem& item : items) {
        const int bag = give(Bags::PRIM, item.kind, item.amount);
        words += (words.empty() ? "You get " : ", ") + kindOf(item).name;
        if (item.amount > 1)
            words += " × " + std::to_string(item.amount);
        if (bag == Bags::STORE) // these words cover those of "give"
            words += " (in your vault)";
    }
    player.feature<ChatFeature>().tell(words + ".");
}

// The item is laid down whole in a slot of its own, without stacking and without a look at the
// capacity. An item that has an id keeps it, and only an id of 0 is replaced by a new one.
int ItemsFeature::put(int bag, DemoItem item) {
    const int slot = freeSlot(bag);
    if (item.id == 0)
        item.id = ++lastId();
    slots(bag)[slot] = item;
    change(bag, slot);
    return slot;
}

// Taking more than there is empties the slot without complaint. The client is told in any case,
// and for an empty slot it hears of a removal.
void ItemsFeature::take(int bag, int slot, int amount) {
    DemoItem* item = find(bag, slot);
    if (item && (item->amount -= amount) <= 0)
        slots(bag).erase(slot);
    change(bag, slot);
    player.feature<QuestFeature>().check();
}

int ItemsFeature::count(int bag, int kind) {
    int found = 0;
    for (const auto& [slot, item] : slots(bag))
        found += item.kind == kind ? item.amount : 0;
    return found;
}

void ItemsFeature::takeKind(int bag, int kind, int amount) {
    // The loop runs over a copy because take may erase slots from the table meanwhile. Taking 6
    // from stacks of 3 and 5 empties the first and leaves 2 in the second.
    for (const auto& [slot, item] : Slots(slots(bag))) {
        const int taken = item.kind == kind ? std::min(item.amount, amount) : 0;
        amount -= taken;
        if (taken > 0)
            take(bag, slot, taken);
    }
}

int ItemsFeature::owned(int kind) {
    return count(Bags::PRIM, kind) + count(Bags::STORE, kind);
}

// The bag goes first and the vault pays the rest: with 5 and 4 of them, spending 7 takes 5 and 2.
// Nothing here reports a shortage, so compare with owned before.
void ItemsFeature::spend(int kind, int amount) {
    const int inBag = std::min(amount, count(Bags::PRIM, kind));
    takeKind(Bags::PRIM, kind, inBag);
    takeKind(Bags::STORE, kind, amount - inBag);
}

// A higher level than his is written on it, of which he hears.
bool ItemsFeature::isForLater(const DemoItem& item) {
    const auto level = kindOf(item).special.find(Keys::EQUIP_NEED_LEVEL);
    if (level == kindOf(item).special.end() || toInt(level->second) <= player.feature<PlayerFeature>().has(Keys::LEVEL))
        return false;
    player.feature<ChatFeature>().tell("That is for level " + level->second + ".");
    return true;
}

void ItemsFeature::move(int fromBag, int fromSlot, int toBag, int toSlot, const Long64& owner) {
    const DemoItem* item = find(fromBag, fromSlot, owner);
    if (!item)
        return player.server.complain("there is nothing to move");
    if (toBag == Bags::PET_EQUIP && isForLater(*item))
        return;
    if (!fits(*item, toBag, toSlot))
        return player.feature<ChatFeature>().tell("Nobody wears that there.");
    // A slot below 0 means that any free place will do.
    const DemoItem* other = toSlot < 0 ? nullptr : find(toBag, toSlot, owner);
    // Two things change places only if the other one may lie where the first came from. If a
    // general would put it on by this, its level counts as well.
    const bool canChangePlaces = other && fits(*other, fromBag, fromSlot);
    if (canChangePlaces && fromBag == Bags::PET_EQUIP && isForLater(*other))
        return;
    // A worn thing that is dropped on one which cannot be worn in its stead goes to the first free
    // slot instead.
    if (toSlot < 0 || (other && !canChangePlaces)) {
        if (isFull(toBag))
            return player.feature<ChatFeature>().tell("There is no room.");
        toSlot = freeSlot(toBag);
    }
    // Both are lifted out before either is laid down, so neither overwrites the other, even within
    // one bag. Where nothing lay, the second handle is empty. An item dropped on its own slot
    // simply returns there.
    auto moved = slots(fromBag, owner).extract(fromSlot), replaced = slots(toBag, owner).extract(toSlot);
    slots(toBag, owner)[toSlot] = moved.mapped();
    if (replaced)
        slots(fromBag, owner)[fromSlot] = replaced.mapped();
    ByteWriter body;
    body.writeByte(fromBag).writeShort(fromSlot).writeByte(toBag).writeShort(toSlot);
    owner.write(body);
    player.send(OpcodeTable::GC_BAG_ITEM_MOVE, body);
    // What is worn may have changed, so forces and figure follow after the table is in its new
    // state.
    player.feature<GeneralsFeature>().tellForces();
    player.feature<DraugFeature>().follow(owner);
    dressHero();
}

void ItemsFeature::dressHero() {
    const DemoItem* fashion = find(Bags::FASHION, 0, GeneralsFeature::idOf(GeneralsFeature::HERO));
    const std::string figure = fashion && !fashion->isHidden ? figureIn(*fashion) : "0";
    // "0" stands for no fashion, and is also what is assumed when nothing was noted yet. The
    // client hears only of a difference, so this may be called after any move.
    std::string& known = player.account->texts.try_emplace(Keys::FASHION_BODY, "0").first->second;
    if (known != figure)
        player.feature<PlayerFeature>().change(Keys::FASHION_BODY, figure);
}

// Only the kinds that reach the end of the method are used up here. Every branch that returns
// earlier leaves the item alone, since it is worn, handed to another feature or merely explained.
void ItemsFeature::use(int bag, int slot, const Long64& owner, int amount) {
    const DemoItem* item = find(bag, slot, owner);
    if (!item)
        return player.server.complain("there is nothing to use");
    const DemoItemKind& kind = kindOf(*item);
    if (kind.type == ItemTypes::TUZHI)
        return player.feature<ForgeFeature>().showRecipe(bag, slot, owner);
    if (kind.type == ItemTypes::SHENBING_PIECE)
        return player.feature<DivineWeaponsFeature>().assemble(slot);
    if (kind.type == ItemTypes::FUMOSHI || kind.id == FashionFeature::SILK)
        return player.feature<FashionFeature>().open(kind.id);
    if (kind.type == ItemTypes::EQUIP) {
        const int position = toInt(kind.special.at(Keys::EQUIP_POSITION));
        // Position 7 is the fashion, which has a bag of its own; the others turn into slots that
        // count from 0, so position 3 goes to slot 2.
        return position == 7 ? move(bag, slot, Bags::FASHION, 0, owner)
                             : move(bag, slot, Bags::PET_EQUIP, position - 1, owner);
    }
    if (kind.type == ItemTypes::GEMSTONE)
        return player.feature<ChatFeature>().tell("Drag it into a socket of your equipment.");
    // Three things of quality 2 are worth 3 * 3 = 9, which makes 180 for the first branch or 9000
    // coins for the second.
    const int worth = amount * (kind.quality + 1);
    if (kind.type == ItemTypes::CONSUME) {
        player.feature<PlayerFeature>().change(Keys::CURRENT_PHY, worth * 20);
    } else if (kind.type == ItemTypes::GIFTBOX) {
        if (isForLater(*item))
            return;
        player.feature<PlayerFeature>().change(Keys::COIN, worth * 1'000);
        player.feature<ChatFeature>().tell("You find " + std::to_string(worth * 1'000) + " coins.");
    } else if (kind.type == ItemTypes::DANYAO) {
        GeneralsFeature& generals = player.feature<GeneralsFeature>();
        generals.strengthen(generals.inTeam(owner), amount * toInt(kind.base.at(Keys::STRENGTH)));
    } else {
        return player.feature<ChatFeature>().tell(kind.desc); // which says what it is for
    }
    take(bag, slot, amount);
}

void ItemsFeature::sell(int bag, int slot, int amount) {
    const DemoItem* item = find(bag, slot);
    if (!item)
        return player.server.complain("there is nothing to sell");
    // The copy must be made before take, which may erase the original.
    DemoItem sold = *item;
    sold.amount = amount;
    player.feature<PlayerFeature>().change(currencyOf(bag), kindOf(sold).price * amount);
    take(bag, slot, amount);
    if (bag != Bags::PRIM)
        return;
    Slots& shop = slots(Bags::BUYBACK);
    // The new slot lies behind the last one, not in a gap that buying back has left. With 0 and 2
    // in use the next is 3, so the slots keep the order of the sales, which sendBag turns round.
    const int last = shop.empty() ? 0 : shop.rbegin()->first + 1;
    shop[last] = sold; // as it was
    change(Bags::BUYBACK, last);
}

void ItemsFeature::buyBack(int slot) {
    const DemoItem* item = find(Bags::BUYBACK, slot);
    if (!item)
        return player.server.complain("there is nothing to buy back");
    // This is the same sum that the sale brought in. Room is checked before paying, so that no
    // coins go for something that cannot be moved.
    const int price = kindOf(*item).price * item->amount;
    if (isFull(Bags::PRIM))
        return player.feature<ChatFeature>().tell("There is no room.");
    if (player.feature<PlayerFeature>().pay(price, Keys::COIN))
        move(Bags::BUYBACK, slot, Bags::PRIM, freeSlot(Bags::PRIM), {});
}

// ---- Requests

void ItemsFeature::CG_ITEM_TEMPLATES(ByteReader& request) {
    // The number of kinds stands before the kinds, so the known ones are gathered first; an
    // unknown id is complained about and left out of the count.
    std::vector<const DemoItemKind*> known;
    for (const int id : request.readList(&ByteReader::readInt)) {
        const auto kind = DemoItemKind::all().find(id);
        if (kind == DemoItemKind::all().end())
            player.server.complain("there is no kind of item " + std::to_string(id));
        else
            known.push_back(&kind->second);
    }
    ByteWriter body;
    body.writeShort(int(known.size()));
    for (const DemoItemKind* kind : known)
        kind->writeTemplate(body);
    player.send(OpcodeTable::GC_ITEM_TEMPLATES, body);
}

void ItemsFeature::CG_BAG_INFO(ByteReader& request) {
    const int bag = request.readByte();
    FateFeature::owns(bag) ? player.feature<FateFeature>().sendBag(bag) : sendBag(bag);
}

void ItemsFeature::CG_TIDY_BAG(ByteReader& request) {
    const int bag = request.readByte();
    std::vector<DemoItem> items;
    // The bag is emptied at once and filled again from slot 0, ordered by kind. Stacks of one kind
    // stay apart and keep their order: 2010, 1014, 2010 in slots 0, 3 and 7 become 1014, 2010,
    // 2010 in 0 to 2.
    for (const auto& [slot, item] : std::exchange(slots(bag), {}))
        items.push_back(item);
    std::ranges::stable_sort(items, {}, &DemoItem::kind);
    for (const DemoItem& item : items)
        slots(bag)[freeSlot(bag)] = item;
    sendBag(bag);
}

void ItemsFeature::CG_MOVE_ITEM(ByteReader& request) {
    const int fromBag = request.readByte(), fromSlot = request.readShort();
    const int toBag = request.readByte(), toSlot = request.readShort();
    const Long64 owner = Long64::read(request);
    // The order of these questions matters. Whatever comes from the shop must be paid for,
    // wherever it is dragged, and the plain move is only for bags that no other feature claims.
    if (fromBag == Bags::BUYBACK)
        buyBack(fromSlot);
    else if (FateFeature::owns(fromBag) && FateFeature::owns(toBag))
        player.feature<FateFeature>().move(fromBag, fromSlot, toBag, toSlot, owner);
    else if (toBag == Bags::WEAPON_FALLDOWN_PET)
        player.feature<DivineWeaponsFeature>().wear(fromBag, fromSlot, owner);
    else if (toBag == Bags::PET_WEAPON_SKILL)
        player.feature<SkillStonesFeature>().embed(fromSlot, owner);
    else if (fromBag == Bags::PET_WEAPON_SKILL)
        player.feature<SkillStonesFeature>().takeOut(owner);
    else if (DraugFeature::isBag(fromBag))
        player.feature<DraugFeature>().move(fromBag, fromSlot, toBag, toSlot, owner);
    else
        move(fromBag, fromSlot, toBag, toSlot, owner);
}

void ItemsFeature::CG_USE_ITEM(ByteReader& request) {
    const int bag = request.readByte(), slot = request.readShort();
    use(bag, slot, Long64::read(request), 1);
}

void ItemsFeature::CG_BATCH_USE_ITEM(ByteReader& request) {
    const int bag = request.readByte(), slot = request.readShort();
    const DemoItem* item = find(bag, slot);
    // The whole stack is used. An amount of 0 goes only with an empty slot, about which use
    // complains.
    use(bag, slot, {}, item ? item->amount : 0);
}

void ItemsFeature::CG_SELL_ITEM(ByteReader& request) {
    const int bag = request.readByte(), slot = request.readShort();
    if (DraugFeature::isBag(bag))
        return player.feature<DraugFeature>().sell(bag, slot);
    const DemoItem* item = find(bag, slot);
    sell(bag, slot, item ? item->amount : 0);
}

void ItemsFeature::CG_SELL_ONE_ITEM(ByteReader& request) {
    const int bag = request.readByte(), slot = request.readShort();
    sell(bag, slot, 1);
}

void ItemsFeature::CG_OPEN_SLOT(ByteReader& request) {
    const int bag = request.readByte(), slot = request.readShort();
    if (FateFeature::owns(bag))
        return player.feature<FateFeature>().openCells(slot);
    int price = 0;
    // Every slot from the present end up to the wanted one is paid for, each 2 dearer than the one
    // before. From 30 to slot 31 that is 26 + 28 = 54.
    for (int size = capacity(bag); size <= slot; ++size)
        price += 2 * (size - 17); // those up to there cost nothing
    if (!player.feature<PlayerFeature>().pay(price))
        return;
    // A request for a slot that is open already must not shrink the bag.
    capacity(bag) = std::max(capacity(bag), slot + 1);
    ByteWriter body;
    body.writeByte(bag).writeShort(capacity(bag));
    Long64().write(body);
    player.send(OpcodeTable::GC_BAG_CAPACITY, body);
}

void ItemsFeature::CG_SHOW_FASHION(ByteReader& request) {
    const Long64 owner = Long64::read(request);
    const bool isShown = request.readBoolean();
    DemoItem* fashion = find(Bags::FASHION, 0, owner);
    if (!fashion)
        return player.server.complain("there is no fashion to show");
    // The flag lies in the item, so it stays with the fashion when that is moved. It must be set
    // before the item is sent and before dressHero reads it.
    fashion->isHidden = !isShown;
    change(Bags::FASHION, 0, owner);
    ByteWriter body;
    owner.write(body);
    player.send(OpcodeTable::GC_SHOW_FASHION_STATE, body.writeByte(isShown));
    dressHero();
}

void ItemsFeature::CG_QUICK_STORE(ByteReader&) {
    if (!player.feature<PlayerFeature>().pay(2))
        return;
    player.send(OpcodeTable::GC_STORE_BOX_OPEN);
}
