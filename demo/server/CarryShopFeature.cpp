/*
 * Sells a fixed list of goods for coins. The offer gives each one an id made from its place in the
 * list, and a purchase turns the id back into that place. Both sides take the price from the same
 * function, so what is shown is what is charged.
 */
#include "demo/server/CarryShopFeature.h"

#include "demo/server/DemoItemKinds.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

#include <algorithm>

namespace {

// The order matters: moving an entry changes the ids of goods already offered. Item 2010 is at
// place 3 and so has the id 703.
constexpr int GOODS[] = {2001, 2002, 2003, 2010, 2011, 2012, 1001, 1011, 1021, 1031, 1041, 1051, 1013};
constexpr int FIRST_GOODS = 700; // the id of them

int priceOf(const DemoItemKind& kind) {
    return kind.price * 3;
}

const DemoFeature::Listed<CarryShopFeature> carryShopFeature;

} // namespace

CarryShopFeature::CarryShopFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_OPEN_CARRYSHOP, &CarryShopFeature::CG_OPEN_CARRYSHOP);
    on(OpcodeTable::CG_BUY_GOODS, &CarryShopFeature::CG_BUY_GOODS);
}

void CarryShopFeature::offer() {
    ByteWriter body;
    body.writeShort(int(std::size(GOODS)));
    for (int i = 0; i < int(std::size(GOODS)); ++i) {
        const DemoItemKind& kind = DemoItemKind::all().at(GOODS[i]);
        body.writeInt(FIRST_GOODS + i).writeInt(kind.id).writeShort(1).writeShort(3).writeUTF("Coins");
        body.writeInt(priceOf(kind));
        DemoItemKind::writeProps(body, {});
        DemoItemKind::writeProps(body, kind.base);
    }
    player.send(OpcodeTable::GC_CARRYSHOP_GOODS, body);
}

void CarryShopFeature::CG_BUY_GOODS(ByteReader& request) {
    // Ids below FIRST_GOODS become negative and are refused by the next test.
    const int number = request.readInt() - FIRST_GOODS;
    if (number < 0 || number >= int(std::size(GOODS)))
        return player.server.complain("nobody sells that");
    const DemoItemKind& kind = DemoItemKind::all().at(GOODS[number]);
    // The item is given only once the payment has succeeded.
    if (player.feature<PlayerFeature>().pay(priceOf(kind), GamePropertyKeys::COIN))
        player.feature<ItemsFeature>().give(BagPackIds::PRIM, kind.id);
}
