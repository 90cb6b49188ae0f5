/*
 * Builds the table of all item kinds, by id, out of small tables and the hand-written OTHERS.
 * makeAll() runs once, on the first call of all(): it crosses the rows of each small table with
 * their qualities, computes ids, prices and values by formula, and refuses an id that is taken.
 * writeTemplate() then sends the part of a kind that belongs to its template. Tables and loops are
 * tied by index, so the position of a row decides its ids.
 */
#include "demo/server/DemoItemKinds.h"

#include "demo/server/FateFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/ItemTypes.h"

#include <algorithm>
#include <array>
#include <stdexcept>

using Keys = GamePropertyKeys;
using Types = ItemTypes;

namespace {

// In the order of the slots in which a general wears them.
const struct {
    // The icon lacks its quality, which writeTemplate() appends: a sword of quality 3 is sent as
    // sword_3.
    const char *name, *icon;
    int first, second; // what they give
} EQUIPMENT[] = {
    {"Pendant", "soul", Keys::MAGIC_ATTACK, Keys::HP_MAX}, {"Sword", "sword", Keys::PHY_ATTACK, Keys::CRIT},
    {"Horse", "horse", Keys::FIRST_ATTACK, Keys::DODGE},   {"Helmet", "helmet", Keys::PHY_DEFENCE, Keys::PARRY},
    {"Armour", "armour", Keys::HP_MAX, Keys::PHY_DEFENCE}, {"Boots", "boots", Keys::DODGE, Keys::MAGIC_DEFENCE}};
// The key is the quality. There is none for 6, so makeAll() makes no equipment of that quality.
const std::map<int, const char*> MAKERS = {{0, "Village"}, {1, "Bamboo"}, {2, "River"},    {3, "Night"},
                                           {4, "Dragon"},  {5, "Dawn"},   {7, "Emperor's"}};

// By their cuts.
const struct {
    const char* icon;
    int given;
    std::array<const char*, 5> names; // from common to rare
} GEMS[DemoItemKind::GEM_CUTS] = {
    {"gem", Keys::HP_MAX, {"Rock crystal", "Jade", "Sapphire", "Amethyst", "Amber"}},
    {"gemdrop", Keys::PHY_ATTACK, {"Dew drop", "Forest drop", "River drop", "Dusk drop", "Dawn drop"}},
    {"gembead", Keys::PHY_DEFENCE, {"Pearl", "Malachite", "Turquoise", "Night pearl", "Sunstone"}}};

// Skill stones, by the job whose weapons take them.
const struct {
    // The position in the table is the job, 0 to 3, which goes into both the id and
    // EQUIP_NEED_JOB.
    const char *name, *icon, *desc;
} SKILL_STONES[] = {{"Falling star", "starstone", "The weapon strikes once more while it still moves."},
                    {"Tiger's eye", "tigerstone", "The sword finds the gap in any armour."},
                    {"Old mountain", "hillstone", "Whoever bears the weapon stands like a rock."},
                    {"Still lake", "lakestone", "A calm mind heals its friends."}};
// Indexed by the quality itself. Stones begin at 1, so the first entry is only there to shift the
// others, and BEST_STONE must not go past the last one.
constexpr const char* GRADES[] = {"", "I", "II", "III", "IV", "V"};

// In the order of their places in a weapon.
constexpr const char* DRAUGS[] = {"crane", "horse", "dog", "duck", "hen", "carp"};
// The key is the type, which also serves as the quality of the draug.
const std::map<int, const char*> DRAUG_AGES = {{2, "Young"}, {3, "Wise"}, {4, "Golden"}};

// In the order of the slots in which a general wears them, and the sky that each fell from.
const struct {
    const char *name, *icon;
    int first, second; // what they give
} DIVINE_WEAPONS[] = {{"Halberd", "halberd", Keys::PHY_ATTACK, Keys::CRIT},
                      {"Spear", "spear", Keys::PHY_ATTACK, Keys::FIRST_ATTACK},
                      {"Bow", "bow", Keys::CRIT, Keys::DODGE},
                      {"Fan", "fan", Keys::MAGIC_ATTACK, Keys::HP_MAX}};
const std::map<int, const char*> SKIES = {{1, "Cloud"}, {2, "Storm"}, {3, "Phoenix"}, {4, "Moon"}, {7, "Heaven's"}};

// Fields stand in the order of DemoItemKind, and props or materials left out at the end stay
// empty. New ids must keep clear of the computed ones: gems take 2019 to 2023, between the letter
// and the robe, then 2119 to 2123 and 2219 to 2223.
const std::vector<DemoItemKind> OTHERS = {
    {2001,
     Types::CONSUME,
     "Spring water",
     "potion",
     0,
     "Cool and clear. It brings back 20 stamina.",
     40,
     {{Keys::BATCH_USE, "1"}}},
    {2002,
     Types::CONSUME,
     "Wine of the plum garden",
     "potion",
     2,
     "Warms the heart. It brings back 60 stamina.",
     150,
     {{Keys::BATCH_USE, "1"}}},
    {2003,
     Types::DANYAO,
     "Pill of the tiger",
     "pill",
     3,
     "Bitter, but it makes strong for good.",
     800,
     {},
     {{Keys::STRENGTH, "2"}}},
    {2004,
     Types::GIFTBOX,
     "Chest of the harbour",
     "chest",
     1,
     "Something rattles in it.",
     200,
     {{Keys::BATCH_USE, "1"}}},
    {2005,
     Types::GIFTBOX,
     "Chest of the palace",
     "chest",
     4,
     "It is heavier than it looks.",
     900,
     {{Keys::EQUIP_NEED_LEVEL, "40"}}},
    {2006,
     Types::TUZHI,
     "Blueprint: Dragon Sword",
     "blueprint",
     4,
     "Shows how the smiths of the north forge.",
     500,
     {},
     {},
     {{2010, 12}, {2011, 3}, {1013, 1}}},
    {2007,
     Types::TUZHI,
     "Recipe: Pill of the tiger",
     "blueprint",
     2,
     "A healer wrote it down for those who come after him.",
     120,
     {},
     {},
     {{2001, 2}, {2012, 5}}},
    {2010, Types::MATERIAL, "Iron ore", "ore", 0, "Smiths make blades of it.", 15},
    {2011, Types::MATERIAL, "Silver ore", "ore", 2, "Found where rivers rise.", 90},
    {2012, Types::MATERIAL, "Lotus", "lotus", 1, "Healers ask for it.", 25},
    {2013, Types::QUEST, "Sealed letter", "letter", 0, "Rain has washed the name off it.", 0},
    {2050,
     Types::EQUIP,
     "Robe of the red court",
     "robe",
     4,
     "",
     2'000,
     {{Keys::EQUIP_POSITION, "7"}},
     {{Keys::HP_MAX, "300"}}},
    {2051,
     Types::EQUIP,
     "Cloak of the white crane",
     "robe",
     3,
     "",
     1'500,
     {{Keys::EQUIP_POSITION, "7"}},
     {{Keys::HP_MAX, "200"}}},
    {2060, Types::FUMOSHI, "Moonstone", "moonstone", 3, "One day it will enchant what one wears at court.", 400},
    {2061, Types::TALENT_ITEM, "Book of beasts", "book", 2, "Beasts learn from it.", 250},
    {2062, Types::TALENT_ITEM, "Great book of beasts", "book", 4, "Three books in one, with more pictures.", 1'500},
    {2070, Types::CONSUME, "Silk of Chengdu", "silk", 2, "A tailor mends with it what one wears at court.", 300},
    {2071, Types::MATERIAL, "Incense", "incense", 1, "Burn it at the shrine. It smells of cedar.", 10},
    {2072, Types::MATERIAL, "Dragon oil", "oil", 3, "Equipment shines with it, and gets better.", 600},
};

std::map<int, DemoItemKind> makeAll() {
    std::map<int, DemoItemKind> kinds;
    // Throws at an id that occurs twice, because emplace alone would keep the first kind and drop
    // the second without a word.
    const auto add = [&kinds](int id, const DemoItemKind& kind) {
        if (!kinds.emplace(id, kind).second)
            throw std::logic_error("two kinds of items are called " + std::to_string(id));
    };
    for (const DemoItemKind& kind : OTHERS)
        add(kind.id, kind);
    // These pass the same check, so a fate can't share its id with a kind from here.
    for (const DemoItemKind& kind : FateFeature::kinds())
        add(kind.id, kind);
    // The price grows with the square of the quality, the value evenly. Jade, cut 0 and quality 1,
    // gets id 2020, costs 150 * 2 * 2 = 600 and gives 20 + 25 = 45 HP_MAX.
    for (int cut = 0; cut < DemoItemKind::GEM_CUTS; ++cut)
        for (int quality = 0; quality < 5; ++quality) {
            const int id = DemoItemKind::gem(cut, quality);
            add(id, DemoItemKind{id,
                                 Types::GEMSTONE,
                                 GEMS[cut].names[quality],
                                 GEMS[cut].icon,
                                 quality,
                                 "Set it into a piece of equipment.",
                                 150 * (quality + 1) * (quality + 1),
                                 {{Keys::ITEM_LEVEL, std::to_string(quality + 1)}},
                                 {{GEMS[cut].given, std::to_string(20 + quality * 25)}}});
        }
    for (int slot = 0; slot < 6; ++slot) {
        const auto& piece = EQUIPMENT[slot];
        // Slots count from 0 in the id but from 1 in EQUIP_POSITION. The Dragon Sword, slot 1 and
        // quality 4, gets id 1014, costs 100 * 5 * 5 = 2,500, needs level 33 and gives 240
        // PHY_ATTACK and 42 CRIT. For quality 0 the level would come to -7 and is raised to 1. A
        // quality of 10 or more would run into the ids of the next slot.
        for (const auto& [quality, maker] : MAKERS) {
            const int id = DemoItemKind::equipment(slot, quality);
            add(id, DemoItemKind{id,
                                 Types::EQUIP,
                                 std::string(maker) + " " + piece.name,
                                 piece.icon,
                                 quality,
                                 "",
                                 100 * (quality + 1) * (quality + 1),
                                 {{Keys::EQUIP_NEED_LEVEL, std::to_string(std::max(quality * 10 - 7, 1))},
                                  {Keys::EQUIP_NEED_JOB, "0"},
                                  {Keys::EQUIP_POSITION, std::to_string(slot + 1)}},
                                 {{piece.first, std::to_string(60 + quality * 45)},
                                  {piece.second, std::to_string(10 + quality * 8)}}});
        }
    }
    for (int job = 0; job < int(std::size(SKILL_STONES)); ++job) {
        const auto& stone = SKILL_STONES[job];
        // Tiger's eye III, job 1 and quality 3, gets id 4113 and is worth 9 points.
        for (int quality = 1; quality <= DemoItemKind::BEST_STONE; ++quality) {
            const int id = DemoItemKind::skillStone(job, quality);
            add(id, DemoItemKind{id,
                                 Types::SKILL_WEAPON,
                                 std::string(stone.name) + " " + GRADES[quality],
                                 stone.icon,
                                 quality,
                                 stone.desc,
                                 quality * quality, // in points for quenching
                                 {{Keys::EQUIP_NEED_JOB, std::to_string(job)}}});
        }
    }
    // Positions begin at 1 here, unlike the slots above, hence the - 1 for the animal. The Wise
    // horse, position 2 and type 3, gets id 3023, costs 1,200 and has 3 * 2 - 4 = 2 as
    // DRAUG_SELL_STONE; a Young one has 0 there.
    for (int position = 1; position <= 6; ++position)
        for (const auto& [type, age] : DRAUG_AGES) {
            const char* animal = DRAUGS[position - 1];
            const int id = DemoItemKind::draug(position, type);
            add(id, DemoItemKind{id,
                                 Types::FENGLING,
                                 std::string(age) + " " + animal,
                                 std::string("spirit") + animal,
                                 type,
                                 "A kind spirit. It would like to live in a weapon.",
                                 400 * type,
                                 {{Keys::EQUIP_NEED_JOB, "0"},
                                  {Keys::EQUIP_POSITION, std::to_string(position)},
                                  {Keys::DRAUG_TYPE, std::to_string(type)},
                                  {Keys::DRAUG_SELL_STONE, std::to_string(type * 2 - 4)}}});
        }
    for (int slot = 0; slot < int(std::size(DIVINE_WEAPONS)); ++slot) {
        const auto& weapon = DIVINE_WEAPONS[slot];
        for (const auto& [quality, sky] : SKIES) {
            // A weapon and its shard are made together: the Storm Spear, slot 1 and quality 2, is
            // 4212 and its shard 4312. The distance of 100 keeps them apart as long as there are
            // no more than ten slots.
            const int id = DemoItemKind::divineWeapon(slot, quality), piece = DemoItemKind::pieceOf(id);
            const std::string name = std::string(sky) + " " + weapon.name;
            const DemoItemKind::Props place = {{Keys::SHENBING_POSITION, std::to_string(slot + 1)}};
            // The Storm Spear starts with 120 + 2 * 60 = 240 PHY_ATTACK and 40 FIRST_ATTACK, and
            // its effects are 20 and 4.
            const DemoItemKind::Props base = {{weapon.first, std::to_string(120 + quality * 60)},
                                              {weapon.second, std::to_string(20 + quality * 10)}};
            const DemoItemKind::Props effects = {{weapon.first, std::to_string(10 + quality * 5)},
                                                 {weapon.second, std::to_string(2 + quality)}};
            add(id, DemoItemKind{id,
                                 Types::SHENBING,
                                 name,
                                 weapon.icon,
                                 quality,
                                 "It fell from the sky and shines in the dark.",
                                 quality * 15,
                                 place,
                                 base,
                                 {},
                                 effects});
            // A shard carries the props of the whole weapon, so its template shows the same
            // effects.
            add(piece, DemoItemKind{piece,
                                    Types::SHENBING_PIECE,
                                    name + " shard",
                                    "shard",
                                    quality,
                                    "Ten of them make it whole.",
                                    quality * 2,
                                    place,
                                    base,
                                    {},
                                    effects});
        }
    }
    // Must come after the loop that makes equipment, since at() throws for an id that isn't there
    // yet. Sword and blueprint point to each other: 1013, the Night Sword, names 2006, and 2006
    // lists one 1013 among its materials.
    kinds.at(DemoItemKind::equipment(1, 3)).special[Keys::UPGRADE_TUZHI] = "2006"; // the blueprint above
    return kinds;
}

} // namespace

// The index is the quality of the worst gem worn: with none below 2, the set of the river gives
// 600 HP_MAX, 75 PHY_ATTACK and 60 PHY_DEFENCE. The five sets match the five qualities of gems.
const std::vector<DemoItemKind::GemSet> DemoItemKind::GEM_SETS = {
    {"Set of the clouds", {{Keys::HP_MAX, "100"}, {Keys::PHY_ATTACK, "10"}, {Keys::PHY_DEFENCE, "10"}}},
    {"Set of the bamboo", {{Keys::HP_MAX, "250"}, {Keys::PHY_ATTACK, "30"}, {Keys::PHY_DEFENCE, "25"}}},
    {"Set of the river", {{Keys::HP_MAX, "600"}, {Keys::PHY_ATTACK, "75"}, {Keys::PHY_DEFENCE, "60"}}},
    {"Set of the night", {{Keys::HP_MAX, "1200"}, {Keys::PHY_ATTACK, "160"}, {Keys::PHY_DEFENCE, "130"}}},
    {"Set of the sun", {{Keys::HP_MAX, "2500"}, {Keys::PHY_ATTACK, "350"}, {Keys::PHY_DEFENCE, "280"}}}};

// The first call reads globals of this file, so it must not come from the constructor of a global
// in another file, which may run before they are built. makeAll() must not call this either,
// because the static is still being initialized then.
const std::map<int, DemoItemKind>& DemoItemKind::all() {
    static const std::map<int, DemoItemKind> kinds = makeAll();
    return kinds;
}

// Price and base aren't sent. The name of each material is looked up in all(), and at() throws if
// a recipe lists a kind that doesn't exist.
void DemoItemKind::writeTemplate(ByteWriter& body) const {
    body.writeInt(id).writeByte(type).writeUTF(name).writeUTF(icon + "_" + std::to_string(quality)).writeByte(quality);
    body.writeUTF(desc);
    writeProps(body, special);
    body.writeShort(int(materials.size()));
    for (const auto& [kind, count] : materials)
        body.writeInt(kind).writeUTF(all().at(kind).name).writeShort(count);
    writeProps(body, effects);
}

// The count goes first, then keys and values by ascending key, because Props is a sorted map.
// Empty props are just a count of 0.
void DemoItemKind::writeProps(ByteWriter& body, const Props& props) {
    body.writeShort(int(props.size()));
    for (const auto& [key, value] : props)
        body.writeShort(key).writeUTF(value);
}
