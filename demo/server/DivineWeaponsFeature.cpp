/*
 * Lets a player put together divine weapons from pieces, hang them on generals and raise their
 * level. Requests arrive through the opcodes and the event that the constructor registers, while
 * wear and assemble are open to other features. The items themselves stay with ItemsFeature and
 * the currencies with PlayerFeature, so nothing is stored here. The methods check first and change
 * afterwards, so that a refused request leaves items and money as they were.
 */
#include "demo/server/DivineWeaponsFeature.h"

#include "demo/server/DemoItemKinds.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemTypes.h"
#include "runtime/base/Numbers.h"

#include <algorithm>
#include <iterator>

using Bags = BagPackIds;
using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<DivineWeaponsFeature> divineWeaponsFeature(DemoFeature::LAST);

// The index is the weapon's SHENBING_POSITION less one: a weapon of position 3 asks for a general
// of level 110. A fifth position would need a fifth number here.
constexpr int FROM_LEVEL[] = {70, 90, 110, 130}; // by the slot
constexpr int TO_MAKE_ONE = 10;
constexpr int MOST_LEVEL = 30;

// Pieces as a reward.
constexpr int OFFERED[] = {4304, 4314, 4324, 4334};
constexpr int TO_CHOOSE = 20; // gold
constexpr int REWARD = 1;     // what the client has to give back with its choice

// How much star iron a weapon takes for a level, by its quality.
const std::map<int, int> COSTS = {{1, 2}, {2, 4}, {3, 6}, {4, 10}, {7, 16}};

const DemoItemKind& kindOf(const DemoItem& item) {
    return DemoItemKind::all().at(item.kind);
}

} // namespace

DivineWeaponsFeature::DivineWeaponsFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_SHENBING_ENHANCE, &DivineWeaponsFeature::CG_SHENBING_ENHANCE);
    on(OpcodeTable::CG_DQ_SELECT_DEBRIS, &DivineWeaponsFeature::CG_DQ_SELECT_DEBRIS);
    event("pieces", &DivineWeaponsFeature::offerPieces);
}

void DivineWeaponsFeature::enter() {
    ByteWriter body;
    // The client learns the same costs that CG_SHENBING_ENHANCE charges, so a change of the table
    // reaches both.
    body.writeShort(int(COSTS.size()));
    for (const auto& [quality, cost] : COSTS)
        body.writeByte(quality).writeInt(cost);
    player.send(OpcodeTable::GC_WEAPON_FALLDOWN_VALUES, body);
}

void DivineWeaponsFeature::wear(int bag, int slot, const Long64& general) {
    ItemsFeature& items = player.feature<ItemsFeature>();
    const GeneralsFeature& generals = player.feature<GeneralsFeature>();
    const DemoItem* weapon = items.find(bag, slot, general);
    const std::vector<int> team = generals.team();
    const auto who = std::ranges::find(team, general, &GeneralsFeature::idOf);
    if (!weapon || who == team.end())
        return player.server.complain("there is no such weapon, or nobody who could wear it");
    if (kindOf(*weapon).type != ItemTypes::SHENBING)
        return player.refuse("These are only pieces.");
    // Relies on the type check above: at throws for a kind that has no such entry.
    const int place = toInt(kindOf(*weapon).special.at(Keys::SHENBING_POSITION)) - 1;
    if (generals.levelOf(*who) < FROM_LEVEL[place])
        return player.refuse("A general bears this weapon from level " + std::to_string(FROM_LEVEL[place]) + " on.");
    items.move(bag, slot, Bags::WEAPON_FALLDOWN_PET, place, general);
}

void DivineWeaponsFeature::assemble(int slot) {
    ItemsFeature& items = player.feature<ItemsFeature>();
    const DemoItem* pieces = items.find(Bags::WEAPON_FALLDOWN, slot);
    if (pieces->amount < TO_MAKE_ONE)
        return player.refuse("It takes ten pieces.");
    // Counts on pieceOf adding the same offset to each weapon's kind, so that taking the offset
    // away leaves the weapon. The kind is read before the pieces are taken, as the stack may be
    // used up afterwards.
    const int weapon = pieces->kind - DemoItemKind::pieceOf(0);
    items.take(Bags::WEAPON_FALLDOWN, slot, TO_MAKE_ONE);
    items.give(Bags::WEAPON_FALLDOWN, weapon);
}

// A negative pieceSlot means that the player pays with SHENBINGDEBRIS, by the weapon's quality: 6
// for quality 3. Otherwise the pieces in that slot pay, and the cost plays no part, though the
// quality must still be in COSTS, because at throws without it.
void DivineWeaponsFeature::CG_SHENBING_ENHANCE(ByteReader& request) {
    const int bag = request.readByte(), slot = request.readShort();
    const Long64 general = Long64::read(request);
    const int pieceSlot = request.readShort();
    ItemsFeature& items = player.feature<ItemsFeature>();
    PlayerFeature& role = player.feature<PlayerFeature>();
    DemoItem* weapon = items.find(bag, slot, general);
    const DemoItem* pieces = pieceSlot < 0 ? nullptr : items.find(Bags::WEAPON_FALLDOWN, pieceSlot);
    if (!weapon || kindOf(*weapon).type != ItemTypes::SHENBING || (pieceSlot >= 0 && !pieces))
        return player.server.complain("there is nothing to make stronger, or nothing to do it with");
    const int cost = COSTS.at(kindOf(*weapon).quality);
    if (!pieces && role.has(Keys::SHENBINGDEBRIS) < cost)
        return player.refuse("That is more than you have.");
    // A weapon of level 29 still gets its last step to 30. This check has to stay before the
    // payment, or the player would pay for nothing.
    if (weapon->level >= MOST_LEVEL)
        return player.refuse("It cannot get any stronger.");
    ++weapon->level;
    items.change(bag, slot, general);
    if (pieces)
        items.take(Bags::WEAPON_FALLDOWN, pieceSlot);
    else
        role.change(Keys::SHENBINGDEBRIS, -cost);
}

void DivineWeaponsFeature::offerPieces() {
    ByteWriter body;
    body.writeByte(REWARD).writeInt(TO_CHOOSE).writeShort(int(std::size(OFFERED)));
    for (const int id : OFFERED) {
        const DemoItemKind& piece = DemoItemKind::all().at(id);
        body.writeInt(id).writeUTF(piece.name).writeByte(piece.quality);
    }
    player.send(OpcodeTable::GC_DQ_BONUS_ITEMS, body);
}

// The player either buys one of the offered pieces for TO_CHOOSE or sends -1, which chooses
// nothing and brings him the first one, 4304, without a price.
void DivineWeaponsFeature::CG_DQ_SELECT_DEBRIS(ByteReader& request) {
    const int reward = request.readByte(), piece = request.readInt();
    const bool isOffered = std::ranges::find(OFFERED, piece) != std::end(OFFERED);
    if (reward != REWARD || (piece != -1 && !isOffered))
        return player.server.complain("nobody has offered this piece");
    if (isOffered && !player.feature<PlayerFeature>().pay(TO_CHOOSE))
        return;
    player.feature<ItemsFeature>().give(Bags::WEAPON_FALLDOWN, isOffered ? piece : OFFERED[0]);
}
