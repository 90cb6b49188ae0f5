/*
 * Runs the hunt for fates and all that follows from it: picking up, selling, swallowing, wearing
 * and buying for debris. A hunt costs coins and puts a fate on the ground, from where it goes into
 * the bag, is sold, or turns into debris. Fates lie in maps by slot in the player's account, and
 * put() and move() tell the client about the slots they alter. Level and power are not stored but
 * worked out from kind and experience whenever they are needed. The masters who are present form a
 * bit mask, which hunts and calls change.
 */
#include "demo/server/FateFeature.h"

#include "demo/server/DailyCountersFeature.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemTypes.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;

// From the master who always has time to the one whom few ever meet.
const struct {
    const char* name;
    int price;
} MASTERS[] = {{"Xu Shao", 400}, {"Guan Lu", 800}, {"Sima Hui", 1'500}, {"Zuo Ci", 4'000}, {"Nanhua", 6'000}};
// CALLED is an index into MASTERS that starts at 0, so a call brings the fourth master, whose hunt
// costs 4'000.
constexpr int CALLED = 3, CALL_PRICE = 20, MOST_CALLS = 3;

constexpr int DEBRIS = 80'050, DUST = 4'090, DEBRIS_FOUND = 15;
constexpr int GOLDEN = 6; // the grade of a fate that gives two things
constexpr int ON_GROUND = 20, IN_BAG = 12, OF_GENERAL = 7;

// The experience that a fate is worth to its eater, by grade. The levels from 2 on need so many times as much.
constexpr int WORTH[] = {5, 10, 20, 40, 80, 160, 240, 320};
// Multiples of WORTH in rising order, one for each level from 2 to 10. Grade 0 reaches level 2 at
// 2 * 5 = 10 experience, grade 3 at 2 * 40 = 80.
constexpr int LEVELS[] = {2, 5, 9, 14, 20, 28, 38, 50, 65};

const std::vector<std::pair<int, int>> IN_FIRST_BAG = {{4'011, 0}, {4'021, 45}, {DUST, 0}}; // kinds and experience

const DemoItemKind& kindOf(int kind) {
    // Throws for a kind that is not in the table, so kinds from outside must be checked before
    // they get here.
    return DemoItemKind::all().at(kind);
}

bool isDust(int kind) {
    return kind == DUST;
}

// A kind with two base properties counts as GOLDEN whatever its quality, so the Dipper has quality
// 5 but grade 6. The result is an index into WORTH and must stay below 8.
int gradeOf(int kind) {
    return kindOf(kind).base.size() > 1 ? GOLDEN : kindOf(kind).quality;
}

// Counts the thresholds that the experience has reached, which gives 1 to 10. The Wall with 45
// experience has grade 2 and thresholds of 40, 100 and so on, so it is at level 2.
int levelOf(int kind, int exp) {
    return 1 + int(std::ranges::count_if(LEVELS, [&](int times) { return exp >= times * WORTH[gradeOf(kind)]; }));
}

// Uses the quality and not the grade, so a second gift adds no power. The Bow with 210 experience
// has quality 3 and level 3, which makes 4 * 4 * 8 * (4 + 3) = 896.
int powerOf(const DemoFate& fate) {
    if (isDust(fate.kind) || fate.kind == DEBRIS)
        return 0;
    const int quality = kindOf(fate.kind).quality;
    return (quality + 1) * (quality + 1) * 8 * (4 + levelOf(fate.kind, fate.exp));
}

// What it gives to whoever wears it, as it is now.
DemoItemKind::Props baseOf(const DemoFate& fate) {
    DemoItemKind::Props base = kindOf(fate.kind).base;
    // Level 1 gives the plain value and each further level a fifth of it more, rounded down after
    // the multiplication: 30 at level 3 becomes 30 * 7 / 5 = 42. Dust keeps its value, which is
    // the experience it feeds and not a gift to a wearer.
    if (!isDust(fate.kind))
        for (auto& [key, value] : base)
            value = std::to_string(toInt(value) * (4 + levelOf(fate.kind, fate.exp)) / 5);
    return base;
}

const DemoFeature::Listed<FateFeature> fateFeature;

} // namespace

FateFeature::FateFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_START_HUNTFATE, &FateFeature::CG_START_HUNTFATE);
    on(OpcodeTable::CG_HUNT_FATE, &FateFeature::CG_HUNT_FATE);
    on(OpcodeTable::CG_AUTO_HUNT, &FateFeature::CG_AUTO_HUNT);
    on(OpcodeTable::CG_CALL_HUNTER, &FateFeature::CG_CALL_HUNTER);
    on(OpcodeTable::CG_GET_FATESLOT, &FateFeature::CG_GET_FATESLOT);
    on(OpcodeTable::CG_GETALL_FATESLOT, &FateFeature::CG_GETALL_FATESLOT);
    on(OpcodeTable::CG_SELL_FATESLOT, &FateFeature::CG_SELL_FATESLOT);
    on(OpcodeTable::CG_SELLALL_FATESLOT, &FateFeature::CG_SELLALL_FATESLOT);
    on(OpcodeTable::CG_SWALLOWALL_FATESLOT, &FateFeature::CG_SWALLOWALL_FATESLOT);
    on(OpcodeTable::CG_FATESLOT_DEBRIS_PANEL, &FateFeature::CG_FATESLOT_DEBRIS_PANEL);
    on(OpcodeTable::CG_FATESLOT_DEBRIS_EXCHAGE, &FateFeature::CG_FATESLOT_DEBRIS_EXCHAGE);
    event("fate", &FateFeature::bring);
}

std::vector<DemoItemKind> FateFeature::kinds() {
    struct Star {
        int id;
        const char *name, *icon;
        int quality;
        DemoItemKind::Props given;
        const char* desc;
        int debris,
            level; // the price in star debris and the level that the player needs; 0 for a fate that has no such price
    };
    const std::vector<Star> stars = {
        {4'001, "Ash", "ashstar", 0, {{Keys::HP_MAX, "1"}}, "", 0, 0},
        {4'002, "Cinder", "cinderstar", 0, {{Keys::HP_MAX, "2"}}, "", 0, 0},
        {4'011, "Willow", "willow", 1, {{Keys::HP_MAX, "80"}}, "It bends in every storm, and stands after it.", 40, 0},
        {4'012, "Ox", "ox", 1, {{Keys::PHY_DEFENCE, "12"}}, "It pulls the plough of heaven.", 40, 0},
        {4'021, "Wall", "wall", 2, {{Keys::MAGIC_DEFENCE, "25"}}, "Four stars keep off what was only wished.", 90, 0},
        {4'022, "Wings", "wings", 2, {{Keys::DODGE, "18"}}, "Whoever has them is gone when the blow comes.", 90, 0},
        {4'031,
         "Chariot",
         "chariot",
         3,
         {{Keys::FIRST_ATTACK, "30"}},
         "It is always there before the others.",
         180,
         30},
        {4'032, "Bow", "bowstar", 3, {{Keys::HIT_RATE, "30"}}, "It aims at the wolf star, and never misses.", 180, 30},
        {4'041, "Horn", "horn", 4, {{Keys::PHY_ATTACK, "95"}}, "The horn of the Azure Dragon.", 400, 40},
        {4'042, "Heart", "heartstar", 4, {{Keys::HP_MAX, "420"}}, "The heart of the Azure Dragon burns red.", 400, 40},
        {4'051, "Phoenix", "bird", 5, {{Keys::MAGIC_ATTACK, "180"}}, "The Vermilion Bird of the south.", 700, 50},
        {4'061,
         "Dipper",
         "dipperstar",
         5,
         {{Keys::PHY_ATTACK, "120"}, {Keys::CRIT, "40"}},
         "Seven stars, two gifts.",
         900,
         55},
        {4'071, "Pole Star", "polestar", 7, {{Keys::PHY_ATTACK, "260"}}, "All other stars turn around it.", 1'500, 60},
        {DUST, "Star dust", "stardust", 3, {{Keys::FATESLOT_EXP, "90"}}, "Any fate grows on it.", 60, 0},
        {DEBRIS, "Debris", "stardebris", 2, {}, "", 0, 0}};
    std::vector<DemoItemKind> kinds;
    for (const Star& star : stars) {
        DemoItemKind::Props special;
        // Only kinds with a price get these properties, and the exchange takes their presence as
        // the sign that a kind can be bought. The last digit of the id keeps kinds of equal price
        // apart in the sequence: Willow and Ox both cost 40 and get 41 and 42.
        if (star.debris > 0)
            special = {{Keys::FATESLOT_DEBRIS_NUM, std::to_string(star.debris)},
                       {Keys::FATESLOT_DEBRIS_LEVEL, std::to_string(star.level)},
                       {Keys::FATESLOT_DEBRIS_SEQUENCE, std::to_string(star.debris + star.id % 10)}};
        kinds.push_back({star.id, ItemTypes::MINGGE, star.name, star.icon, star.quality, star.desc,
                         200 * (star.quality + 1) * (star.quality + 1), special, star.given});
    }
    return kinds;
}

bool FateFeature::owns(int bag) {
    return bag == Bags::FATESLOT || bag == Bags::PET_FATESLOT || bag == Bags::HUNTFATE;
}

void FateFeature::enter() {
    ByteWriter table;
    table.writeShort(int(std::size(WORTH)));
    for (int grade = 0; grade < int(std::size(WORTH)); ++grade) {
        // The thresholds are sent as total experience and not as steps, so grade 0 gets 10, 25, 45
        // and so on. They are the same products that levelOf() compares with.
        table.writeByte(grade).writeInt(WORTH[grade]).writeShort(int(std::size(LEVELS)));
        for (const int times : LEVELS)
            table.writeInt(times * WORTH[grade]);
    }
    player.send(OpcodeTable::GC_FATE_EXP_TABLE, table);

    // Has to come before the bags are sent, or a new player would not see his first fates in them.
    pack();
    sendBag(Bags::FATESLOT);
    for (const int general : player.feature<GeneralsFeature>().team())
        sendBag(Bags::PET_FATESLOT, GeneralsFeature::idOf(general));
}

void FateFeature::pack() {
    // The last id rises with each fate that is made, so it also marks that the first ones were
    // handed out. This makes pack() cheap to call wherever fates are about to be read.
    if (lastId() > 0)
        return;
    for (const auto& [kind, exp] : IN_FIRST_BAG)
        fates(Bags::FATESLOT)[freeSlot(Bags::FATESLOT)] = {kind, exp, ++lastId()};
    if (player.feature<PlayerFeature>().isBeginner()) // the tutorial shows him how to put the first fate in
        return;
    const Fate first = {4'032, 210, ++lastId()};
    fates(Bags::PET_FATESLOT, GeneralsFeature::idOf(GeneralsFeature::HERO))[0] = first;
    player.feature<GeneralsFeature>().firstForce(GeneralsFeature::HERO) += powerOf(first);
}

void FateFeature::say(const std::string& text) {
    player.send(OpcodeTable::GC_SYSTEM_TIP, ByteWriter().writeUTF(text).writeShort(4));
}

// ---- Bags

FateFeature::Fates& FateFeature::fates(int bag, const Long64& owner) {
    // The owner matters only for fates that generals wear. For other bags it is replaced by an
    // empty id, so move() can pass one owner for both of its bags and still reach the shared one.
    return player.account->fates.of(bag, bag == Bags::PET_FATESLOT ? owner : Long64());
}

// The pointer leads into the map itself. It survives changes to other slots but not the erasure of
// its own, so whoever needs the fate after that must copy it first.
FateFeature::Fate* FateFeature::find(int bag, int slot, const Long64& owner) {
    const auto found = fates(bag, owner).find(slot);
    return found == fates(bag, owner).end() ? nullptr : &found->second;
}

// Gives the lowest gap, so slots 0, 1 and 3 in use lead to 2. It knows no capacity: a result at or
// above capacity() means that the bag is full.
int FateFeature::freeSlot(int bag) {
    int slot = 0;
    while (fates(bag).contains(slot))
        ++slot;
    return slot;
}

int FateFeature::given(const Long64& general, int property) {
    // The general's fates may be asked for before enter() has run, and the hero's first one would
    // then be missing from the sum.
    pack();
    int sum = 0;
    for (const auto& [slot, fate] : fates(Bags::PET_FATESLOT, general)) {
        const DemoItemKind::Props base = baseOf(fate);
        const auto found = base.find(property);
        sum += found == base.end() ? 0 : toInt(found->second);
    }
    return sum;
}

int FateFeature::forceOfWorn(const Long64& general) {
    pack();
    int force = 0;
    for (const auto& [slot, fate] : fates(Bags::PET_FATESLOT, general))
        force += powerOf(fate);
    return force;
}

// A general has one place from the beginning, the next at level 30, and another one every ten levels.
int FateFeature::capacity(int bag, const Long64& owner) const {
    if (bag == Bags::HUNTFATE)
        return ON_GROUND;
    if (bag == Bags::FATESLOT)
        return player.number("capacity of fates", 4);
    // Levels up to 29 give 1, level 30 gives 30 / 10 - 1 = 2, and from level 80 on it stays at 7.
    // The clamp also lifts the zero or negative results of low levels to 1.
    return std::clamp(player.feature<GeneralsFeature>().levelOf(int(uint32_t(owner.bits))) / 10 - 1, 1, OF_GENERAL);
}

void FateFeature::write(ByteWriter& body, int slot, const Fate& fate) const {
    const DemoItemKind& kind = kindOf(fate.kind);
    const int level = levelOf(fate.kind, fate.exp);
    DemoItemKind::Props special = {{Keys::ITEM_UUID, std::to_string(fate.id)}}, added;
    if (isDust(fate.kind))
        special[Keys::ENHANCE_LEVEL] = "1";
    if (!isDust(fate.kind) && fate.kind != DEBRIS) {
        // The threshold of the level after this one: at level 3 that is LEVELS[2], so the Bow
        // needs 9 * 40 = 360. At level 10 there is no next one, and min() keeps the index on the
        // last entry.
        const int next = LEVELS[std::min(level, int(std::size(LEVELS))) - 1] * WORTH[gradeOf(fate.kind)];
        special[Keys::ENHANCE_LEVEL] = std::to_string(level);
        special[Keys::CUR_EXP] = std::to_string(fate.exp);
        special[Keys::UPGRADE_EXP] = std::to_string(next);
        added[Keys::ITEM_BATTLE_FORCE] = std::to_string(powerOf(fate));
    }
    body.writeShort(slot).writeInt(fate.kind).writeShort(1).writeInt(kind.price);
    DemoItemKind::writeProps(body, special);
    DemoItemKind::writeProps(body, baseOf(fate));
    DemoItemKind::writeProps(body, added);
}

void FateFeature::sendBag(int bag, const Long64& owner) {
    ByteWriter body;
    player.roleId().write(body);
    owner.write(body);
    body.writeByte(bag).writeShort(capacity(bag, owner)).writeShort(int(fates(bag, owner).size()));
    for (const auto& [slot, fate] : fates(bag, owner))
        write(body, slot, fate);
    player.send(OpcodeTable::GC_BAG_CONTENT, body);
}

// Tells the client what the slot holds now, as an update if a fate is there and as a removal if
// not. It must therefore be called after the map has been altered.
void FateFeature::change(int bag, int slot, const Long64& owner) {
    ByteWriter body;
    if (const Fate* fate = find(bag, slot, owner)) {
        owner.write(body);
        body.writeByte(bag);
        write(body, slot, *fate);
        return player.send(OpcodeTable::GC_BAG_ITEM_UPDATE, body);
    }
    // The owner comes last in a removal, but first in an update.
    body.writeByte(bag).writeShort(slot);
    owner.write(body);
    player.send(OpcodeTable::GC_BAG_ITEM_REMOVE, body);
}

// Doesn't look at the capacity, so hunt() and pickUp() make sure of a free slot before they call
// it. The fate gets a new id each time, also when it only comes from the ground into the bag.
int FateFeature::put(int bag, int kind, int exp) {
    const int slot = freeSlot(bag);
    fates(bag)[slot] = {kind, exp, ++lastId()};
    change(bag, slot);
    return slot;
}

void FateFeature::openCells(int slot) {
    int& open = player.number("capacity of fates", 4);
    int price = 0;
    const int wanted = std::min(slot + 1, IN_BAG);
    // Each cell costs 2 more than the one before it. From 4 open cells, a tap on slot 5 wants 6,
    // which costs 2 + 4 = 6. A cell that is already open adds nothing.
    for (int size = open; size < wanted; ++size)
        price += 2 * (size - 3);
    if (!player.feature<PlayerFeature>().pay(price))
        return;
    // The larger value wins, so a tap on an open cell cannot shrink the bag.
    open = std::max(open, wanted);
    ByteWriter body;
    body.writeByte(Bags::FATESLOT).writeShort(open);
    Long64().write(body);
    player.send(OpcodeTable::GC_BAG_CAPACITY, body);
}

// When another fate lies there, the better of the two swallows the other and stays in that slot.
void FateFeature::move(int fromBag, int fromSlot, int toBag, int toSlot, const Long64& owner) {
    Fate *fate = find(fromBag, fromSlot, owner), *other = find(toBag, toSlot, owner);
    // Both pointers are equal when a fate is dropped on its own slot. Without this test it would
    // swallow itself and then be erased.
    if (!fate || fate == other || toSlot < 0 || toSlot >= capacity(toBag, owner))
        return player.server.complain("a fate cannot be moved there");
    if (!other) {
        // Copied before the erasure, after which the pointer must not be used any more.
        fates(toBag, owner)[toSlot] = *fate;
        fates(fromBag, owner).erase(fromSlot);
        ByteWriter body;
        body.writeByte(fromBag).writeShort(fromSlot).writeByte(toBag).writeShort(toSlot);
        owner.write(body);
        player.send(OpcodeTable::GC_BAG_ITEM_MOVE, body);
        return player.feature<GeneralsFeature>().tellForces();
    }
    if (isDust(fate->kind) && isDust(other->kind))
        return player.server.complain("dust swallows no dust");
    // Compared from left to right: a real fate beats dust, then the grade decides, then the level.
    // On a tie the fate that is being moved is the eater, because the other one must rank strictly
    // higher.
    const auto rank = [](const Fate& one) {
        return std::tuple(!isDust(one.kind), gradeOf(one.kind), levelOf(one.kind, one.exp));
    };
    const bool isOtherBetter = rank(*other) > rank(*fate);
    Fate eater = isOtherBetter ? *other : *fate;
    const Fate& eaten = isOtherBetter ? *fate : *other;
    // The eaten fate gives its own experience and the worth of its grade, while dust gives a flat
    // 90. A Wall with 45 that eats a fresh Willow gets 45 + 0 + 10 = 55, and with dust it would
    // get 135. The eater is a copy, so the sum is complete before the target slot is overwritten.
    eater.exp +=
        isDust(eaten.kind) ? toInt(kindOf(DUST).base.at(Keys::FATESLOT_EXP)) : eaten.exp + WORTH[gradeOf(eaten.kind)];
    *other = eater;
    // The eater now lies in the target slot, whichever of the two it was, so the source slot is
    // emptied in both cases.
    fates(fromBag, owner).erase(fromSlot);
    change(fromBag, fromSlot, owner);
    change(toBag, toSlot, owner);
    player.feature<GeneralsFeature>().tellForces();
}

void FateFeature::CG_SWALLOWALL_FATESLOT(ByteReader&) {
    Fates& all = fates(Bags::FATESLOT);
    const auto best = std::ranges::max_element(all, {}, [](const auto& held) {
        const Fate& fate = held.second;
        return std::tuple(!isDust(fate.kind), gradeOf(fate.kind), fate.exp);
    });
    // Dust ranks below everything else, so dust as the best means that the bag holds nothing but
    // dust. The test for an empty bag has to come first, as there is nothing to look at then.
    if (best == all.end() || isDust(best->second.kind))
        return say("There is no fate that could swallow the others.");
    const int slot = best->first;
    // Goes through a copy, because move() erases from the bag itself. When two fates tie in
    // move(), the other one may be the eater, but the result still lies in the chosen slot, so the
    // next round finds it there.
    for (const auto& [other, fate] : Fates(all))
        if (other != slot)
            move(Bags::FATESLOT, other, Bags::FATESLOT, slot, {});
}

// ---- The hunt

void FateFeature::CG_START_HUNTFATE(ByteReader&) {
    ByteWriter body;
    body.writeShort(int(std::size(MASTERS)));
    for (int i = 0; i < int(std::size(MASTERS)); ++i)
        body.writeByte(i).writeUTF(MASTERS[i].name).writeInt(MASTERS[i].price);
    player.send(OpcodeTable::GC_FATE_HUNTER_LIST, body.writeShort(CALL_PRICE).writeShort(MOST_CALLS));
    sendState();
}

void FateFeature::sendState() {
    player.send(OpcodeTable::GC_FATE_HUNTER_STATE, ByteWriter().writeByte(masters()));
}

void FateFeature::bring(int kind) {
    // An unknown kind becomes the Pole Star, since kindOf() would throw on it later.
    if (!DemoItemKind::all().contains(kind))
        kind = 4'071;
    put(Bags::HUNTFATE, kind);
}

// Gives false when nothing could be hunted. Every second hunt makes the next master curious. After a hunt, its master
// goes home, but for the first one.
bool FateFeature::hunt(int master, ByteWriter& told) {
    // One list for each master, in the order of MASTERS. A kind that is repeated comes up more
    // often: the first master finds 4'001 in about 3 of 8 hunts.
    static const std::vector<int> FOUND[] = {{4'001, 4'001, 4'002, 4'001, 4'002, 4'011, 4'012, DEBRIS},
                                             {4'001, 4'002, 4'002, 4'012, 4'021, 4'022, DEBRIS},
                                             {4'002, 4'021, 4'022, 4'031, 4'032, DUST},
                                             {4'031, 4'032, 4'041, 4'042, DUST},
                                             {4'041, 4'051, 4'061, 4'071}};
    PlayerFeature& role = player.feature<PlayerFeature>();
    // The range is tested first, because the number can come straight from a request and is used
    // for a shift and as an index. The shift binds more tightly than the &, so this tests the
    // master's own bit.
    if (master < 0 || master >= int(std::size(MASTERS)) || !(masters() & 1 << master)) {
        player.server.complain("nobody is there to hunt");
        return false;
    }
    // Coins and room are both checked before the price is taken, so a failed hunt costs nothing.
    if (role.has(Keys::COIN) < MASTERS[master].price || fates(Bags::HUNTFATE).size() >= ON_GROUND) {
        say(role.has(Keys::COIN) < MASTERS[master].price ? "You have too few coins." : "Pick up what lies here first.");
        return false;
    }
    role.change(Keys::COIN, -MASTERS[master].price);
    int kind = FOUND[master][dice_() % FOUND[master].size()];
    // The count goes up only for beginners, as the && stops before it for others. The first such
    // hunt gives a Willow in place of whatever was drawn.
    if (role.isBeginner() && player.number("fates hunted")++ == 0)
        kind = 4'011; // the first one is worth something
    const bool isFollowed = master + 1 < int(std::size(MASTERS)) && dice_() % 2 == 0;
    // The hunted master's bit is cleared before the first master's is set, or the first one would
    // leave after his own hunt. With masters 0 and 2 present (5), a hunt at 2 that is followed
    // leaves 1 and adds 8, which makes 9: masters 0 and 3.
    masters() &= ~(1 << master);
    masters() |= 1 | (isFollowed ? 1 << (master + 1) : 0);
    put(Bags::HUNTFATE, kind);
    told.writeByte(master).writeByte(gradeOf(kind)).writeUTF(kindOf(kind).name).writeByte(isFollowed ? master + 1 : -1);
    return true;
}

void FateFeature::sendHunted(int count, const ByteWriter& told) {
    // The count stands before the entries but is known only after the last hunt, which is why
    // hunt() collects them in a writer of their own.
    player.send(OpcodeTable::GC_HUNTED_FATE_LIST, ByteWriter().writeShort(count).writeBytes(told));
    sendState();
}

void FateFeature::CG_HUNT_FATE(ByteReader& request) {
    ByteWriter told;
    if (hunt(request.readByte(), told))
        sendHunted(1, told);
}

// Hunts several times, always at the best master who is there.
void FateFeature::CG_AUTO_HUNT(ByteReader&) {
    constexpr int HUNTS = 6;
    ByteWriter told;
    int count = 0;
    // The width of the mask less one is its highest bit: 9 has a width of 4, which gives master 3.
    // It is worked out anew each round, since a hunt changes the mask. Hunts made before a failure
    // are still reported.
    while (count < HUNTS && hunt(std::bit_width(unsigned(masters())) - 1, told))
        ++count;
    if (count > 0)
        sendHunted(count, told);
}

void FateFeature::CG_CALL_HUNTER(ByteReader&) {
    DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
    if (counters.left(DailyCounterTypes::CALL_HUNTER_TIMES) >= MOST_CALLS)
        return player.server.complain("nobody can be called any more");
    // Paid before it is counted, so a call that the player cannot afford doesn't use up one of the
    // day.
    if (!player.feature<PlayerFeature>().pay(CALL_PRICE))
        return;
    counters.count(DailyCounterTypes::CALL_HUNTER_TIMES, 1);
    masters() |= 1 << CALLED;
    sendState();
}

// False means only that the bag is full, which tells CG_GETALL_FATESLOT to stop.
bool FateFeature::pickUp(int slot) {
    const Fate* found = find(Bags::HUNTFATE, slot);
    if (!found)
        return true; // a second tap, which was too late
    // A copy, because the erasure below destroys what the pointer leads to. Debris passes the next
    // test even with a full bag, since it becomes 15 of a property and takes no slot.
    const Fate fate = *found;
    if (fate.kind != DEBRIS && freeSlot(Bags::FATESLOT) >= capacity(Bags::FATESLOT)) {
        say("Your bag for fates is full.");
        return false;
    }
    fates(Bags::HUNTFATE).erase(slot);
    change(Bags::HUNTFATE, slot);
    if (fate.kind == DEBRIS)
        player.feature<PlayerFeature>().change(Keys::FATESLOT_DEBRIS, DEBRIS_FOUND);
    else
        put(Bags::FATESLOT, fate.kind, fate.exp);
    return true;
}

void FateFeature::CG_GETALL_FATESLOT(ByteReader&) {
    // Goes through a copy, as pickUp() erases from the ground. Kinds of quality 0, Ash and Cinder,
    // stay there to be sold, and the first fate that finds no room ends the round.
    for (const auto& [slot, fate] : Fates(fates(Bags::HUNTFATE)))
        if (kindOf(fate.kind).quality > 0 && !pickUp(slot))
            return;
}

void FateFeature::sell(int slot) {
    const Fate* fate = find(Bags::HUNTFATE, slot);
    if (!fate)
        return;
    // The price is read through the pointer, so this has to come before the erasure. Experience
    // adds nothing to it: a Willow brings 200 * 2 * 2 = 800 at whatever level.
    player.feature<PlayerFeature>().change(Keys::COIN, kindOf(fate->kind).price);
    fates(Bags::HUNTFATE).erase(slot);
    change(Bags::HUNTFATE, slot);
}

void FateFeature::CG_SELLALL_FATESLOT(ByteReader&) {
    // Takes everything on the ground, also the fates of high quality that picking up would have
    // kept.
    for (const auto& [slot, fate] : Fates(fates(Bags::HUNTFATE)))
        sell(slot);
}

// ---- Debris

void FateFeature::CG_FATESLOT_DEBRIS_PANEL(ByteReader&) {
    const std::vector<DemoItemKind> all = kinds();
    ByteWriter body;
    body.writeShort(int(all.size())); // the client leaves out fates without a price
    for (const DemoItemKind& kind : all)
        kind.writeTemplate(body);
    player.send(OpcodeTable::GC_FATESLOT_DEBRIS_PANEL, body);
}

void FateFeature::CG_FATESLOT_DEBRIS_EXCHAGE(ByteReader& request) {
    const auto kind = DemoItemKind::all().find(request.readInt());
    PlayerFeature& role = player.feature<PlayerFeature>();
    // The table holds items of all sorts, so finding the kind is not enough: only a fate with a
    // price in debris has this property. The price below relies on it.
    if (kind == DemoItemKind::all().end() || !kind->second.special.contains(Keys::FATESLOT_DEBRIS_NUM))
        return player.server.complain("there is no such fate for debris");
    const int price = toInt(kind->second.special.at(Keys::FATESLOT_DEBRIS_NUM));
    if (role.has(Keys::FATESLOT_DEBRIS) < price ||
        role.has(Keys::LEVEL) < toInt(kind->second.special.at(Keys::FATESLOT_DEBRIS_LEVEL)))
        return player.server.complain("the player cannot have this fate yet");
    // Room is checked before the debris is taken, so a full bag costs nothing. The Chariot, for
    // example, needs 180 debris, level 30 and a free slot.
    if (freeSlot(Bags::FATESLOT) >= capacity(Bags::FATESLOT))
        return say("Your bag for fates is full.");
    role.change(Keys::FATESLOT_DEBRIS, -price);
    put(Bags::FATESLOT, kind->first);
    say(kind->second.name + " is yours.");
}
