/*
 * Offers one kind of item for gold and sells it. An offer goes out when the client asks for it or
 * the "offer" event names an item, and nothing of it is remembered, so a purchase works out the
 * price again from the item's kind.
 */
#include "demo/server/DemoItemKinds.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

namespace {

// Sells what the player lacks in some window. The goods have the numbers of their items.
class SingleGoodsFeature : public DemoFeature {
public:
    explicit SingleGoodsFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_SINGLE_INFO, &SingleGoodsFeature::CG_SINGLE_INFO);
        on(OpcodeTable::CG_SINGLE_BUY, &SingleGoodsFeature::CG_SINGLE_BUY);
        event("offer", &SingleGoodsFeature::offer); // "offer 2061"
    }

private:
    // Whole numbers only: a kind with price 12 costs 5 + 2 = 7. The 5 keeps the divisor in
    // CG_SINGLE_BUY above zero for kinds that cost nothing.
    static int priceOf(const DemoItemKind& kind) { return 5 + kind.price / 5; }

    void offer(int goodsId) {
        const auto found = DemoItemKind::all().find(goodsId);
        // An unknown number brings the offer of 2061, whereas buying it is turned down.
        const DemoItemKind& kind = found == DemoItemKind::all().end() ? DemoItemKind::all().at(2061) : found->second;
        ByteWriter body;
        body.writeInt(kind.id).writeInt(kind.id).writeShort(1).writeShort(1).writeUTF(" gold").writeInt(priceOf(kind));
        DemoItemKind::writeProps(body, {});
        DemoItemKind::writeProps(body, kind.base);
        player.send(OpcodeTable::GC_SINGLE_INFO, body);
    }

    void CG_SINGLE_INFO(ByteReader& request) { offer(request.readInt()); }

    void CG_SINGLE_BUY(ByteReader& request) {
        const int goodsId = request.readInt(), count = request.readInt();
        if (!DemoItemKind::all().contains(goodsId) || count < 1)
            return player.server.complain("nobody sells that");
        const DemoItemKind& kind = DemoItemKind::all().at(goodsId);
        PlayerFeature& role = player.feature<PlayerFeature>();
        // Dividing keeps a huge count from overflowing, as a product might. With 100 gold and a
        // price of 7 the limit is 14, and the product below stays within what he has.
        if (role.canSpend(GamePropertyKeys::YUANBAO) / priceOf(kind) < count)
            return player.refuse("You have not got so much gold.");
        role.pay(priceOf(kind) * count);
        player.feature<ItemsFeature>().give(BagPackIds::PRIM, kind.id, count);
    }
};
const DemoFeature::Listed<SingleGoodsFeature> singleGoodsFeature;

} // namespace
