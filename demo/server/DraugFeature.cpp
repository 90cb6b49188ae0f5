/*
 * Keeps the player's draugs and refines their lines. They lie by bag and slot in the account:
 * FENGLING holds those he carries, PET_FENGLING those worn by generals, and a worn one is tied to
 * its general, not to a certain weapon. A request finds its draug, takes the price, rolls new
 * lines and ends in change, which tells the client what the slot holds now. A batch takes two
 * requests: its outcomes wait in outcomes_ until one is saved or the panel is closed. The dice
 * start from a fixed seed, so the same order of rolls gives the same values.
 */
#include "demo/server/DraugFeature.h"

#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/draug/DraugSiftTypes.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/EquipPositions.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

using Bags = BagPackIds;
using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<DraugFeature> draugFeature(DemoFeature::LAST);

constexpr int MOST_LINES = 3;
constexpr int WAKING = 10; // stones for the next line
constexpr int BATCH = 10;
constexpr int LUCKY = 2; // the outcome of a batch that has the best values
constexpr int GOLD_FOR_STONE = 4;

// The properties that a line can raise, with the values of a young draug. Older draugs have higher ones.
constexpr struct {
    // Has to be unique in the table: roll tells the lines of a draug apart by it, and sendOutcomes
    // finds the power of a line by it.
    int key;
    int form; // 1: plain, 2: hundredths of a percent
    int least, most;
} POWERS[] = {{Keys::HP_MAX, 1, 100, 1'200},    {Keys::PHY_ATTACK, 1, 20, 240}, {Keys::PHY_DEFENCE, 1, 20, 200},
              {Keys::MAGIC_ATTACK, 1, 20, 240}, {Keys::CRIT, 2, 50, 600},       {Keys::DODGE, 2, 50, 500}};

int typeOf(const DemoDraug& draug) {
    return toInt(DemoItemKind::all().at(draug.kind).special.at(Keys::DRAUG_TYPE));
}

int positionOf(const DemoDraug& draug) {
    return toInt(DemoItemKind::all().at(draug.kind).special.at(Keys::EQUIP_POSITION));
}

void writeLines(ByteWriter& body, const std::vector<DemoDraugLine>& lines) {
    body.writeShort(int(lines.size()));
    for (const DemoDraugLine& line : lines)
        body.writeShort(line.key).writeUTF(std::to_string(line.value));
}

std::string gradesOf(const std::vector<DemoDraugLine>& lines) {
    std::string grades;
    for (const DemoDraugLine& line : lines)
        grades += (grades.empty() ? "" : ",") + std::to_string(line.grade);
    return grades;
}

// Each grade is worth 120, so lines of grades 4 and 2 make 720.
int powerOf(const DemoDraug& draug) {
    int power = 0;
    for (const DemoDraugLine& line : draug.lines)
        power += line.grade * 120;
    return power;
}

// One entry of a bag, used by sendBag and change alike, so the client reads the same layout from
// both. The properties come in two groups with the lines between them, and the order of the writes
// is the format.
void write(ByteWriter& body, int slot, const DemoDraug& draug, int weapon) {
    body.writeShort(slot).writeInt(draug.kind).writeShort(1).writeInt(DemoItemKind::all().at(draug.kind).price);
    DemoItemKind::writeProps(body, {{Keys::ITEM_UUID, std::to_string(draug.id)}});
    writeLines(body, draug.lines);
    DemoItemKind::writeProps(body, {{Keys::DRAUG_BIND_WEAPON_ID, std::to_string(weapon)},
                                    {Keys::DRAUG_LOCK_VALUE, std::to_string(draug.locks)},
                                    {Keys::DRAUG_COLOR, gradesOf(draug.lines)},
                                    {Keys::ITEM_BATTLE_FORCE, std::to_string(powerOf(draug))}});
}

} // namespace

DraugFeature::DraugFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_DRAUG_ACTIVE_PROP, &DraugFeature::CG_DRAUG_ACTIVE_PROP);
    on(OpcodeTable::CG_DRAUG_LOCK_PROP, &DraugFeature::CG_DRAUG_LOCK_PROP);
    on(OpcodeTable::CG_DRAUG_SIFT_PROP, &DraugFeature::CG_DRAUG_SIFT_PROP);
    on(OpcodeTable::CG_DRAUG_SAVE_PROP, &DraugFeature::CG_DRAUG_SAVE_PROP);
    on(OpcodeTable::CG_CLOSE_BATCH_PANEL, &DraugFeature::CG_CLOSE_BATCH_PANEL);
}

bool DraugFeature::isBag(int bag) {
    return bag == Bags::FENGLING || bag == Bags::PET_FENGLING;
}

// ---- Where they are

void DraugFeature::enter() {
    pack();
    sendRanges();
    sendBag(Bags::FENGLING);
    sendBag(Bags::PET_FENGLING);
}

// Not only enter needs the first draugs: given and forceOfWorn call this too, so that their sums
// are right even if they are asked earlier. A positive last id shows that it has been done.
void DraugFeature::pack() {
    if (lastId() > 0)
        return;
    // Set before anything is made, so that a call that comes back here while packing returns at
    // once. The first draug gets 50001.
    lastId() = 50'000; // items have the numbers below
    int slot = 0;
    for (const auto& [position, type, lines] :
         {std::array{1, 3, 2}, std::array{2, 2, 1}, std::array{4, 4, 3}, std::array{5, 3, 2}, std::array{6, 2, 1}})
        draugs(Bags::FENGLING)[slot++] = make(position, type, lines);
    if (player.feature<PlayerFeature>().isBeginner())
        return;
    slot = 0;
    for (const int general : player.feature<GeneralsFeature>().team()) {
        const bool isHero = general == GeneralsFeature::HERO;
        // The hero gets three draugs, with one, two and three lines for positions 3, 4 and 5. The
        // others get one each, and the running slot varies it: slot 3 gives position 4 and type 2,
        // slot 4 gives position 5 and type 3.
        for (const int position : isHero ? std::vector{3, 4, 5} : std::vector{slot % 5 + 1}) {
            DemoDraug draug = make(position, 2 + slot % 3, isHero ? position - 2 : 2);
            draug.general = general;
            player.feature<GeneralsFeature>().firstForce(general) += powerOf(draug);
            draugs(Bags::PET_FENGLING)[slot++] = draug;
        }
    }
}

// Each line is rolled against those already there, so no property comes twice. For that reason
// lines must not exceed the number of POWERS, or roll would never end.
DemoDraug DraugFeature::make(int position, int type, int lines) {
    DemoDraug draug{DemoItemKind::draug(position, type), ++lastId()};
    for (int i = 0; i < lines; ++i)
        draug.lines.push_back(roll(type, draug.lines));
    return draug;
}

// Throws when the slot is empty, so callers need no check of their own. The reference stays good
// until this slot is erased; changes in other slots do not touch it.
DemoDraug& DraugFeature::find(int bag, int slot) {
    const auto found = draugs(bag).find(slot);
    if (found == draugs(bag).end())
        throw DataError("there is no draug in bag " + std::to_string(bag));
    return found->second;
}

// The lowest gap: with slots 0, 1 and 3 taken it is 2.
int DraugFeature::freeSlot(int bag) {
    int slot = 0;
    while (draugs(bag).contains(slot))
        ++slot;
    return slot;
}

int DraugFeature::weaponOf(int general) const {
    const DemoItem* weapon = player.feature<ItemsFeature>().find(Bags::PET_EQUIP, EquipPositions::WUQI_POSITION,
                                                                 GeneralsFeature::idOf(general));
    return weapon ? weapon->id : 0;
}

// Sums what the general's worn draugs add to one property. Without a weapon they add nothing,
// though they stay his.
int DraugFeature::given(int general, int property) {
    pack();
    int sum = 0;
    for (const auto& [slot, draug] : draugs(Bags::PET_FENGLING))
        if (draug.general == general && weaponOf(general))
            for (const DemoDraugLine& line : draug.lines)
                sum += line.key == property ? line.value : 0;
    return sum;
}

int DraugFeature::forceOfWorn(int general) {
    pack();
    int force = 0;
    for (const auto& [slot, draug] : draugs(Bags::PET_FENGLING))
        force += draug.general == general && weaponOf(general) ? powerOf(draug) : 0;
    return force;
}

// The draugs themselves do not change, since they belong to the general. But the client is told
// the id of the weapon with each of them, so they are sent again when he takes another one.
void DraugFeature::follow(const Long64& general) {
    for (const auto& [slot, draug] : draugs(Bags::PET_FENGLING))
        if (GeneralsFeature::idOf(draug.general) == general)
            change(Bags::PET_FENGLING, slot);
}

// Works on a copy, because the original is erased before the copy is put down. The refusal comes
// before the first change, so a general without a weapon leaves all as it was. Outside
// PET_FENGLING a draug belongs to nobody, which is general 0.
void DraugFeature::move(int fromBag, int fromSlot, int toBag, int toSlot, const Long64& general) {
    DemoDraug moved = find(fromBag, fromSlot);
    moved.general = toBag == Bags::PET_FENGLING ? player.feature<GeneralsFeature>().inTeam(general) : 0;
    if (toBag == Bags::PET_FENGLING && !weaponOf(moved.general))
        return player.refuse("This general has no weapon.");
    // A general wears one draug for each position, so the slot that the client asked for gives way
    // to the one where that position is already taken.
    if (toBag == Bags::PET_FENGLING) // the draug that lives there makes room
        for (const auto& [slot, other] : draugs(toBag))
            if (other.general == moved.general && positionOf(other) == positionOf(moved))
                toSlot = slot;
    if (toSlot < 0)
        toSlot = freeSlot(toBag);
    draugs(fromBag).erase(fromSlot);
    auto replaced = draugs(toBag).extract(toSlot);
    if (replaced) {
        // A carried draug swaps places with the one that it replaces: coming from slot 3, it
        // leaves slot 3 to the other.
        const int home = fromBag == Bags::FENGLING ? fromSlot : freeSlot(Bags::FENGLING);
        replaced.mapped().general = 0;
        draugs(Bags::FENGLING)[home] = replaced.mapped();
        // When a worn draug is replaced, its slot is empty at this moment, so the client hears of
        // the removal here and of the newcomer at the end.
        change(toBag, toSlot);
        change(Bags::FENGLING, home);
    }
    draugs(toBag)[toSlot] = moved;
    // If something lies there again, the client has been told or will be by the next call, and a
    // removal would be wrong.
    if (!draugs(fromBag).contains(fromSlot))
        change(fromBag, fromSlot);
    change(toBag, toSlot);
}

// The kind comes from the table and not from the draug, so price and stones can still be read
// after the erase.
void DraugFeature::sell(int bag, int slot) {
    const DemoItemKind& kind = DemoItemKind::all().at(find(bag, slot).kind);
    draugs(bag).erase(slot);
    change(bag, slot);
    player.feature<PlayerFeature>().change(Keys::COIN, kind.price);
    player.feature<PlayerFeature>().change(Keys::STONE, toInt(kind.special.at(Keys::DRAUG_SELL_STONE)));
}

// ---- Refining

DemoDraugLine DraugFeature::roll(int type, const Lines& others) {
    const auto* power = &POWERS[dice_() % std::size(POWERS)];
    // Draws again until the property is new to the draug. This ends only while others leaves at
    // least one of the POWERS free.
    while (std::ranges::find(others, power->key, &DemoDraugLine::key) != others.end())
        power = &POWERS[dice_() % std::size(POWERS)];
    // Gives 5 to 94. Grades follow in steps of 30: up to 29 is grade 1, up to 59 grade 2, up to 89
    // grade 3, and only 90 to 94 reach grade 4.
    const int part = int(dice_() % 90) + 5; // of a hundred; nobody finds the best by chance
    // The type raises the upper end alone. HP_MAX of type 3 reaches 1800, and a part of 50 gives
    // 100 + 1700 * 50 / 100 = 950.
    const int most = power->most * type / 2;
    return {power->key, power->least + (most - power->least) * part / 100, 1 + part / 30};
}

// Rolls a copy, so that a batch can start from the same draug each time. Bit i of locks keeps line
// i as it is.
DraugFeature::Lines DraugFeature::refined(const DemoDraug& draug) {
    Lines lines = draug.lines;
    for (size_t i = 0; i < lines.size(); ++i) {
        if (draug.locks >> i & 1)
            continue;
        // Without its key the line may draw its old property again, while the properties of all
        // other lines stay barred, also of those that are rolled later.
        lines[i].key = 0;
        lines[i] = roll(typeOf(draug), lines);
    }
    return lines;
}

// What the player has of all that refining costs, or nothing when he has not enough.
std::map<int, int> DraugFeature::priceOf(const DemoDraug& draug, int times) {
    PlayerFeature& role = player.feature<PlayerFeature>();
    const int locks = (draug.locks & 1) + (draug.locks >> 1 & 1) + (draug.locks >> 2 & 1);
    const int needed = (locks + 1) * (typeOf(draug) > 2 ? 3 : 1) * times, coins = (locks + 1) * 10'000 * times;
    // Gold fills in for missing stones. A batch for type 3 with one lock takes 2 * 3 * 10 = 60
    // stones and 200000 coins; who has 45 stones pays 60 gold for the other 15.
    const int stones = std::min(role.has(Keys::STONE), needed), gold = (needed - stones) * GOLD_FOR_STONE;
    // The price lists all three currencies even when an amount is 0, so an empty map can only mean
    // a refusal.
    if (role.has(Keys::COIN) >= coins && role.canSpend(Keys::YUANBAO) >= gold)
        return {{Keys::COIN, coins}, {Keys::STONE, stones}, {Keys::YUANBAO, gold}};
    player.refuse("That is more than you have.");
    return {};
}

void DraugFeature::pay(const std::map<int, int>& price) {
    for (const auto& [currency, amount] : price)
        player.feature<PlayerFeature>().pay(amount, currency);
}

void DraugFeature::CG_DRAUG_ACTIVE_PROP(ByteReader& body) {
    const int bag = body.readByte(), slot = body.readShort();
    DemoDraug& draug = find(bag, slot);
    if (draug.lines.size() >= MOST_LINES)
        return player.server.complain("the draug is wide awake");
    if (player.feature<PlayerFeature>().has(Keys::STONE) < WAKING)
        return player.refuse("That is more than you have.");
    player.feature<PlayerFeature>().change(Keys::STONE, -WAKING);
    draug.lines.push_back(roll(typeOf(draug), draug.lines));
    change(bag, slot);
    player.send(OpcodeTable::GC_DRAUG_ACK);
}

void DraugFeature::CG_DRAUG_LOCK_PROP(ByteReader& body) {
    const int bag = body.readByte(), slot = body.readShort();
    const int line = body.readByte(), isLocked = body.readByte();
    body.readByte(); // the window does not matter
    DemoDraug& draug = find(bag, slot);
    draug.locks = isLocked ? draug.locks | 1 << line : draug.locks & ~(1 << line);
    // True when the mask covers every line: two lines are full at mask 3, as 3 + 1 reaches 1 << 2,
    // while one lock, mask 1 or 2, stays below.
    if (draug.locks + 1 >= 1 << draug.lines.size())
        player.server.complain("all lines are locked");
    change(bag, slot);
}

void DraugFeature::CG_DRAUG_SIFT_PROP(ByteReader& body) {
    const int bag = body.readByte(), slot = body.readShort();
    const bool isBatch = body.readByte() == DraugSiftTypes::BATCHSIFT;
    DemoDraug& draug = find(bag, slot);
    // A batch leaves here, before the free tries are looked at, so it is paid for in full and
    // changes no line yet.
    if (isBatch)
        return sendOutcomes(bag, slot);
    DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
    if (counters.left(DailyCounterTypes::DRAUG_FREE_SIFT) > 0) {
        counters.count(DailyCounterTypes::DRAUG_FREE_SIFT);
    } else {
        const std::map<int, int> price = priceOf(draug, 1);
        if (price.empty())
            return;
        pay(price);
    }
    draug.lines = refined(draug);
    change(bag, slot);
}

// The outcomes are sent before the price is taken: what changes with the price must not wipe them.
void DraugFeature::sendOutcomes(int bag, int slot) {
    const DemoDraug& draug = find(bag, slot);
    const std::map<int, int> price = priceOf(draug, BATCH);
    if (price.empty())
        return;
    outcomes_.clear();
    for (int i = 0; i < BATCH; ++i)
        outcomes_.push_back(refined(draug));
    // Lifts the unlocked lines of one outcome to the top, which roll cannot reach: PHY_ATTACK of
    // type 4 becomes 240 * 4 / 2 = 480. Locked lines keep their value here too. The power is
    // always found, because these lines have just come from roll.
    for (size_t i = 0; i < draug.lines.size(); ++i)
        if (DemoDraugLine& line = outcomes_[LUCKY][i]; !(draug.locks >> i & 1)) {
            const auto* power = std::ranges::find(POWERS, line.key, [](const auto& one) { return one.key; });
            line.value = power->most * typeOf(draug) / 2;
            line.grade = 4;
        }
    ByteWriter body;
    body.writeByte(bag).writeShort(slot).writeShort(int(outcomes_.size()));
    for (const Lines& lines : outcomes_) {
        body.writeUTF(gradesOf(lines));
        writeLines(body, lines);
    }
    player.send(OpcodeTable::GC_DRAUG_ITEM_PROPS, body);
    pay(price);
}

void DraugFeature::CG_DRAUG_SAVE_PROP(ByteReader& body) {
    const int bag = body.readByte(), slot = body.readShort(), outcome = body.readShort();
    if (outcome < 0 || size_t(outcome) >= outcomes_.size())
        return player.server.complain("there is no such outcome");
    find(bag, slot).lines = outcomes_[size_t(outcome)];
    // One batch yields one choice; a second save finds no outcomes and is turned away.
    outcomes_.clear();
    change(bag, slot);
}

// ---- Messages

void DraugFeature::sendRanges() {
    ByteWriter body;
    // Must match the loops below: three types, 2 to 4, with an entry for each power. The upper end
    // uses the same formula as roll.
    body.writeShort(3 * int(std::size(POWERS)));
    for (int type = 2; type <= 4; ++type)
        for (const auto& [key, form, least, most] : POWERS)
            body.writeShort(type).writeInt(key * 10 + form).writeFloat(float(most * type / 2)).writeFloat(float(least));
    player.send(OpcodeTable::GC_DRAUG_REFRESH_VALUES, body);
}

void DraugFeature::sendBag(int bag) {
    ByteWriter body;
    player.roleId().write(body);
    Long64().write(body);
    body.writeByte(bag).writeShort(12).writeShort(int(draugs(bag).size()));
    for (const auto& [slot, draug] : draugs(bag))
        write(body, slot, draug, weaponOf(draug.general));
    player.send(OpcodeTable::GC_BAG_CONTENT, body);
}

// Call it after the slot has been changed, since it reads what is there now: an empty slot is sent
// as a removal, a full one as an update. The two messages do not order their fields alike. Worn
// draugs count towards the forces, so these are told as well.
void DraugFeature::change(int bag, int slot) {
    if (bag == Bags::PET_FENGLING)
        player.feature<GeneralsFeature>().tellForces();
    ByteWriter body;
    const auto found = draugs(bag).find(slot);
    if (found == draugs(bag).end()) {
        body.writeByte(bag).writeShort(slot);
        Long64().write(body);
        return player.send(OpcodeTable::GC_BAG_ITEM_REMOVE, body);
    }
    Long64().write(body);
    body.writeByte(bag);
    write(body, slot, found->second, weaponOf(found->second.general));
    player.send(OpcodeTable::GC_BAG_ITEM_UPDATE, body);
}
