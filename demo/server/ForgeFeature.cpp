/*
 * Raises equipment by one level for coins, and makes new items from a blueprint and its materials.
 * A level either occupies a forge queue for a while or costs gold to skip that. For making, the
 * client first asks for the recipe, and a later request works out anew what is missing, takes gold
 * for it if the player agreed, and spends the materials. Items are found and changed through
 * ItemsFeature and payments go through PlayerFeature, with the refusals placed before the changes
 * to items.
 */
#include "demo/server/ForgeFeature.h"

#include "demo/server/DailyQuestFeature.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/QueuesFeature.h"
#include "demo/server/SceneFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/dailyquest/DailyQuestConstants.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemTypes.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

using Bags = BagPackIds;
using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<ForgeFeature> forgeFeature;

constexpr int SECONDS = 300; // that a level takes
constexpr int GOLD_FOR_NO_WAIT = 12;
constexpr int GOLD_FOR_EQUIP = 60, GOLD_FOR_ALL = 240; // in place of materials

// From a blueprint to what it makes. Recipes are read with at(), which throws for a blueprint
// without an entry, so a new one must be added here too.
const std::map<int, int> MADE_BY = {{2006, 1014}, {2007, 2003}};

// Who has materials: the smith has ores, the merchant all else.
int sellerOf(const DemoItemKind& kind) {
    return kind.icon == "ore" || kind.type == ItemTypes::EQUIP ? 104 : 105;
}

void writeSource(ByteWriter& body, const DemoItemKind& kind, int needed) {
    body.writeInt(kind.id).writeUTF(kind.name).writeShort(needed);
    body.writeUTF(kind.icon + "_" + std::to_string(kind.quality)).writeByte(kind.quality).writeByte(kind.type);
    const int seller = sellerOf(kind);
    const DemoPlace place = DemoPlace::ofPerson(seller);
    body.writeShort(1).writeInt(seller).writeInt(place.city).writeInt(place.building).writeInt(0);
    body.writeUTF(SceneFeature::nameOf(seller));
}

} // namespace

ForgeFeature::ForgeFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_EQUIP_ENHANCE, &ForgeFeature::CG_EQUIP_ENHANCE);
    on(OpcodeTable::CG_OPEN_ITEM, &ForgeFeature::CG_OPEN_ITEM);
    on(OpcodeTable::CG_MERGE_ITEM, &ForgeFeature::CG_MERGE_ITEM);
}

void ForgeFeature::refuse(const std::string& why) {
    player.send(OpcodeTable::GC_SYSTEM_TIP, ByteWriter().writeUTF(why).writeShort(4));
}

// ---- A level more

void ForgeFeature::CG_EQUIP_ENHANCE(ByteReader& request) {
    const int bag = request.readByte(), slot = request.readShort();
    const Long64 owner = Long64::read(request);
    const bool isQuick = request.readBoolean();
    ItemsFeature& items = player.feature<ItemsFeature>();
    PlayerFeature& role = player.feature<PlayerFeature>();
    DemoItem* item = items.find(bag, slot, owner);
    if (!item)
        return player.server.complain("there is nothing to forge");
    const int price = item->forgePrice();
    // An item can't rise above its owner: at level 20 the smith takes it up to 20 and no further.
    // This comes before the gold and the queue, so a refusal uses up neither.
    if (item->level >= role.has(Keys::LEVEL) || price > role.has(Keys::COIN))
        return refuse("The smith shakes his head.");
    if (isQuick && !role.pay(GOLD_FOR_NO_WAIT))
        return;
    // Only a patient player takes up a queue. With gold the level goes through even while all
    // forges are busy.
    if (!isQuick && !player.feature<QueuesFeature>().begin(CdQueueTypes::TYPE_EQUIP, SECONDS))
        return refuse("All forges are busy.");
    role.change(Keys::COIN, -price);
    // The level rises at once in both cases, and the 300 seconds only keep the queue occupied. The
    // price was worked out above from the old level.
    ++item->level;
    player.feature<DailyQuestFeature>().did(DailyQuestConstants::ENHANCE);
    items.change(bag, slot, owner);
    ByteWriter body;
    body.writeByte(bag).writeShort(slot);
    owner.write(body);
    player.send(OpcodeTable::GC_EQUIP_ENHANCE_DONE, body);
}

// ---- One of several

int ForgeFeature::blueprintOf(const DemoItem& item) const {
    const DemoItemKind& kind = DemoItemKind::all().at(item.kind);
    const auto named = kind.special.find(Keys::UPGRADE_TUZHI);
    // A blueprint stands for itself, while another item may name its blueprint in a property. The
    // result is 0 if it has none, which callers must check before they look up a recipe.
    return kind.type == ItemTypes::TUZHI ? kind.id : named == kind.special.end() ? 0 : toInt(named->second);
}

// As the client estimates it: equipment for its own price, everything else for its share of the rest.
int ForgeFeature::priceOfMissing(int blueprint, int worn) const {
    ItemsFeature& items = player.feature<ItemsFeature>();
    int price = 0, needed = 0, missing = 0;
    for (const auto& [kind, count] : DemoItemKind::all().at(blueprint).materials) {
        // An item that is worn counts as one of the materials at hand, besides those that owned()
        // reports. With 0 for worn no kind matches, and max() keeps a surplus from lowering the
        // price.
        const int lacks = std::max(count - items.owned(kind) - (kind == worn), 0);
        const bool isEquip = DemoItemKind::all().at(kind).type == ItemTypes::EQUIP;
        price += isEquip && lacks > 0 ? GOLD_FOR_EQUIP : 0;
        needed += isEquip ? 0 : count;
        missing += isEquip ? 0 : lacks;
    }
    // Multiplied by needed first, so that only the end result is rounded down. With the equipment
    // and 4 of 10 other materials missing, it is (60 * 10 + 4 * 180) / 10 = 132, and with all of
    // them missing 60 + 180 = 240. A recipe must list something besides equipment, or this divides
    // by zero.
    return (price * needed + missing * (GOLD_FOR_ALL - GOLD_FOR_EQUIP)) / needed;
}

void ForgeFeature::showRecipe(int bag, int slot, const Long64& owner) {
    const DemoItem* item = player.feature<ItemsFeature>().find(bag, slot, owner);
    const int blueprint = item ? blueprintOf(*item) : 0;
    if (blueprint == 0)
        return player.server.complain("there is no blueprint for it");
    ByteWriter body;
    body.writeByte(bag).writeShort(slot);
    (bag == Bags::PET_EQUIP ? owner : Long64()).write(body); // else the client counts what he wears as a material
    const std::map<int, int>& materials = DemoItemKind::all().at(blueprint).materials;
    body.writeInt(GOLD_FOR_EQUIP).writeInt(GOLD_FOR_ALL).writeShort(int(materials.size()));
    for (const auto& [kind, count] : materials)
        writeSource(body, DemoItemKind::all().at(kind), count);
    ItemsFeature::describe(body, {MADE_BY.at(blueprint), 1, item->level});
    player.send(OpcodeTable::GC_MERGE_ITEM_INFO, body);
}

void ForgeFeature::CG_OPEN_ITEM(ByteReader& request) {
    const int bag = request.readByte(), slot = request.readShort();
    showRecipe(bag, slot, Long64::read(request));
}

void ForgeFeature::CG_MERGE_ITEM(ByteReader& request) {
    const int bag = request.readByte(), slot = request.readShort();
    const Long64 owner = Long64::read(request);
    const bool isDirect = request.readByte() == 1;
    ItemsFeature& items = player.feature<ItemsFeature>();
    DemoItem* item = items.find(bag, slot, owner);
    const int blueprint = item ? blueprintOf(*item) : 0;
    if (blueprint == 0)
        return player.server.complain("there is no blueprint for it");
    // Lets the worn item pay for its own place in the recipe, both in the price and in what is
    // spent below.
    const int worn = bag == Bags::PET_EQUIP ? item->kind : 0; // is a material itself
    const int price = priceOfMissing(blueprint, worn);
    // Gold replaces materials only if the request says so, otherwise a single missing piece ends
    // it here.
    if (price > 0 && !isDirect)
        return refuse("Something is missing.");
    if (!player.feature<PlayerFeature>().pay(price))
        return;
    // One less is spent of the worn kind, because that piece is not used up but turned into the
    // product.
    for (const auto& [kind, count] : DemoItemKind::all().at(blueprint).materials)
        items.spend(kind, count - (kind == worn));
    const int made = MADE_BY.at(blueprint);
    if (bag == Bags::PET_EQUIP) { // it becomes what it is made into, where it is worn
        // Only the kind changes, so the item keeps its level and its slot on the general.
        item->kind = made;
        items.change(bag, slot, owner);
    } else {
        items.give(Bags::PRIM, made);
    }
    // The blueprint is no part of the price or the loop above, so it is spent here on its own. The
    // item may be this very blueprint and must not be used afterwards.
    items.spend(blueprint, 1);
}
