/*
 * Moves skill stones between the player's bag and the weapons of his generals, merges them into
 * better ones and quenches them. A set stone is recorded twice, as an item that carries the
 * weapon's id and as a kind in the weapon itself, and embed and takeOut keep the two in step.
 * Quench level and experience are stored for the general and not for the stone, so they stay when
 * he changes it.
 */
#include "demo/server/SkillStonesFeature.h"

#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/EquipPositions.h"

#include <algorithm>

using Bags = BagPackIds;
using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<SkillStonesFeature> skillStonesFeature(DemoFeature::LAST);

constexpr int WEAPON = EquipPositions::WUQI_POSITION;
constexpr int FOR_ONE = 4; // stones that make a better one
constexpr int MOST_LEVEL = 10;
// stoneOf searches this many slots for set stones, 0 to 53.
constexpr int SLOTS = 54;

// What quenching gives, one after another.
const struct {
    int level;
    const char *icon, *text;
} GIFTS[] = {{1, "sword_1", "Attack +2%"},
             {3, "helmet_2", "Defence +3%"},
             {5, "boots_3", "Dodge +4%"},
             {8, "soul_4", "The skill strikes twice as often"}};

// The three ways: gold that each costs, and the experience that it gives.
const struct { int gold, gain; } WAYS[] = {{0, 100}, {100, 150}, {200, 200}};

// The experience that leads from this level to the next: 400 at level 2.
int neededAt(int level) {
    return 200 + level * 100;
}

int costAt(int level) {
    return 2 + level;
}

} // namespace

SkillStonesFeature::SkillStonesFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_PUT_MERGE_SKILL_STONE, &SkillStonesFeature::CG_PUT_MERGE_SKILL_STONE);
    on(OpcodeTable::CG_MERGE_SKILL_STONE, &SkillStonesFeature::CG_MERGE_SKILL_STONE);
    on(OpcodeTable::CG_BATCH_MERGE_STONE, &SkillStonesFeature::CG_BATCH_MERGE_STONE);
    on(OpcodeTable::CG_WEAPON_REFINE_INFO, &SkillStonesFeature::CG_WEAPON_REFINE_INFO);
    on(OpcodeTable::CG_REFINE_WEAPON, &SkillStonesFeature::CG_REFINE_WEAPON);
}

// Somebody has a stone already.
void SkillStonesFeature::enter() {
    const std::vector<int> team = player.feature<GeneralsFeature>().team();
    // The count stands last, so it rises only when the other conditions hold. A beginner, or a
    // player with one general, still gets his stone at a later entry. The size is tested first
    // because team[1] is read below.
    if (team.size() > 1 && !player.feature<PlayerFeature>().isBeginner() && player.number("first skill stone")++ == 0)
        embed(0, GeneralsFeature::idOf(team[1]));
}

// ---- In weapons

int SkillStonesFeature::stoneOf(const Long64& general) const {
    ItemsFeature& items = player.feature<ItemsFeature>();
    // Without a weapon the loop does not start and the answer is -1. The stone is known by the
    // weapon's id, so it belongs to the weapon and not to who wears it.
    const DemoItem* weapon = items.find(Bags::PET_EQUIP, WEAPON, general);
    for (int slot = 0; weapon && slot < SLOTS; ++slot)
        if (const DemoItem* stone = items.find(Bags::PET_WEAPON_SKILL, slot); stone && stone->weapon == weapon->id)
            return slot;
    return -1;
}

void SkillStonesFeature::embed(int slot, const Long64& general) {
    ItemsFeature& items = player.feature<ItemsFeature>();
    DemoItem* weapon = items.find(Bags::PET_EQUIP, WEAPON, general);
    const DemoItem* stone = items.find(Bags::WEAPON_SKILL, slot);
    if (!weapon || !stone)
        return player.server.complain("there is no such stone, or no weapon for it");
    // The kind is copied before take() removes the stone, and the pointer to it is not used
    // afterwards.
    DemoItem set{stone->kind};
    set.weapon = weapon->id;
    items.take(Bags::WEAPON_SKILL, slot);
    // The old stone must leave before the new one is recorded. Later, takeOut would set the
    // weapon's new kind back to 0, and stoneOf might find the new stone instead of the old.
    takeOut(general);
    weapon->stone = set.kind;
    items.change(Bags::PET_EQUIP, WEAPON, general);
    items.put(Bags::PET_WEAPON_SKILL, set);
}

void SkillStonesFeature::takeOut(const Long64& general) {
    ItemsFeature& items = player.feature<ItemsFeature>();
    const int slot = stoneOf(general);
    // No stone is no error, so embed can call this for an empty weapon too.
    if (slot < 0)
        return;
    // Kept because the item is gone after take(), while give() still needs its kind.
    const int kind = items.find(Bags::PET_WEAPON_SKILL, slot)->kind;
    items.take(Bags::PET_WEAPON_SKILL, slot);
    // A slot from stoneOf means that the weapon is there, so the pointer needs no test.
    items.find(Bags::PET_EQUIP, WEAPON, general)->stone = 0;
    items.change(Bags::PET_EQUIP, WEAPON, general);
    items.give(Bags::WEAPON_SKILL, kind);
}

// ---- Merging

void SkillStonesFeature::CG_PUT_MERGE_SKILL_STONE(ByteReader& request) {
    const DemoItem* stone = player.feature<ItemsFeature>().find(Bags::WEAPON_SKILL, request.readShort());
    if (!stone)
        return player.server.complain("there is no stone to merge");
    // The next better stone has the next number, and where that number is missing there is none.
    // This only shows the result, and nothing is taken.
    const auto better = DemoItemKind::all().find(stone->kind + 1);
    if (better == DemoItemKind::all().end())
        return player.refuse("There is no better stone than this one.");
    ByteWriter body;
    better->second.writeTemplate(body);
    player.send(OpcodeTable::GC_MERGE_SKILL_STONE_PREVIEW, body);
}

void SkillStonesFeature::CG_MERGE_SKILL_STONE(ByteReader& request) {
    ItemsFeature& items = player.feature<ItemsFeature>();
    const int slot = request.readShort();
    const DemoItem* stone = items.find(Bags::WEAPON_SKILL, slot);
    if (!stone || stone->amount < FOR_ONE)
        return player.server.complain("these are too few stones to merge");
    const int kind = stone->kind;
    items.take(Bags::WEAPON_SKILL, slot, FOR_ONE);
    // Asked between taking and giving, because the new stone might land in the slot just emptied.
    // Of four stones none is left and the answer is -1; of six, two stay and the slot is sent.
    const bool isUsedUp = !items.find(Bags::WEAPON_SKILL, slot);
    items.give(Bags::WEAPON_SKILL, kind + 1);
    player.send(OpcodeTable::GC_MERGE_SKILL_STONE_RESULT, ByteWriter().writeShort(isUsedUp ? -1 : slot));
}

void SkillStonesFeature::CG_BATCH_MERGE_STONE(ByteReader& request) {
    ItemsFeature& items = player.feature<ItemsFeature>();
    const int best = std::min(request.readByte(), DemoItemKind::BEST_STONE);
    // Goes upwards, so stones made in one round count in the next. With best at 3, sixteen of
    // quality 1 become four of quality 2 and then one of quality 3.
    for (int quality = 1; quality < best; ++quality)
        for (int job = 0; job < 4; ++job) {
            const int kind = DemoItemKind::skillStone(job, quality);
            // Only full fours are merged: of nine stones eight are taken, two better ones come,
            // and one stays.
            const int made = items.count(Bags::WEAPON_SKILL, kind) / FOR_ONE;
            items.takeKind(Bags::WEAPON_SKILL, kind, made * FOR_ONE);
            if (made > 0)
                items.give(Bags::WEAPON_SKILL, kind + 1, made);
        }
}

// ---- Quenching

int& SkillStonesFeature::level(const Long64& general) const {
    // Every general starts at level 2, with 120 experience, under a name made from his id.
    return player.number("quench level " + general.toHexString(), 2);
}

int& SkillStonesFeature::experience(const Long64& general) const {
    return player.number("quench experience " + general.toHexString(), 120);
}

void SkillStonesFeature::write(ByteWriter& body, const Long64& general) const {
    const int now = level(general);
    general.write(body);
    body.writeInt(now).writeInt(experience(general)).writeInt(neededAt(now)).writeInt(costAt(now));
    body.writeUTF("The skill is " + std::to_string(now * 5) + "% stronger.").writeByte(now < MOST_LEVEL);
    // The count goes before the entries, so it is found by the same test as in the loop below. At
    // level 5 three gifts are sent.
    const auto given = std::ranges::count_if(GIFTS, [now](const auto& gift) { return gift.level <= now; });
    body.writeShort(int(given));
    for (const auto& gift : GIFTS)
        if (gift.level <= now)
            body.writeUTF(gift.icon).writeUTF(gift.text);
    body.writeShort(0);
}

void SkillStonesFeature::CG_WEAPON_REFINE_INFO(ByteReader&) {
    std::vector<Long64> generals;
    for (const int general : player.feature<GeneralsFeature>().team())
        generals.push_back(GeneralsFeature::idOf(general));
    ByteWriter body;
    // The first byte is 0 with the list of the whole team. CG_REFINE_WEAPON sends the same message
    // with 1 and a single general.
    body.writeByte(0).writeShort(int(generals.size()));
    for (const Long64& general : generals)
        write(body, general);
    player.send(OpcodeTable::GC_SKILL_STONE_LIST, body);
}

void SkillStonesFeature::CG_REFINE_WEAPON(ByteReader& request) {
    // A number outside 1 to 3 is moved to the nearest way, so 0 becomes the free one and 9 the
    // dearest.
    const auto& way = WAYS[std::clamp(request.readByte(), 1, 3) - 1];
    const Long64 general = Long64::read(request);
    PlayerFeature& role = player.feature<PlayerFeature>();
    DailyCountersFeature& today = player.feature<DailyCountersFeature>();
    const int cost = costAt(level(general));
    if (stoneOf(general) < 0)
        return player.server.complain("there is no stone to quench");
    if (role.has(Keys::REFINE_STONE) < cost)
        return player.refuse("That is more than you have.");
    if (today.left(DailyCounterTypes::WEAPON_REFINE) <= 0)
        return player.refuse("The water is warm now. Come back tomorrow.");
    // Paying stands after the other tests, because it takes the gold at once. If it fails, neither
    // refine stones nor a turn of the day are used up.
    if (!role.pay(way.gold))
        return;
    role.change(Keys::REFINE_STONE, -cost);
    today.count(DailyCounterTypes::WEAPON_REFINE);
    experience(general) += way.gain;
    // One gain may lift several levels, and the rest is kept. From level 2 with 120, two gains of
    // 200 make 520, which is level 3 with 120 left. The postfix ++ subtracts the need of the old
    // level, 400 here. At level 10 the loop stops and experience just gathers.
    while (level(general) < MOST_LEVEL && experience(general) >= neededAt(level(general)))
        experience(general) -= neededAt(level(general)++);
    ByteWriter body;
    body.writeByte(1).writeShort(1);
    write(body, general);
    player.send(OpcodeTable::GC_SKILL_STONE_LIST, body);
}
