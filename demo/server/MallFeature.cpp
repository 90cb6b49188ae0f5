/*
 * Sells goods from a fixed table for gold or points. Opening the mall sends groups, announcements
 * and all offers in one message, and a purchase comes back with the id from that message. That id
 * is FIRST plus the row in OFFERS, so both directions depend on the same order of the table.
 * PlayerFeature takes the money, and ItemsFeature hands over the goods.
 */
#include "demo/server/DemoItemKinds.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/shop/MarketGoodsRecord.h"

using Keys = GamePropertyKeys;

namespace {

constexpr int GOLD = MarketGoodsRecord::GOLD, POINTS = MarketGoodsRecord::POINTS;
constexpr int DAY = 86'400;

struct Group {
    std::string name;
    // The numbers must match those in Offer::category, and they are sent as a byte, so they have
    // to stay below 256.
    std::vector<std::pair<int, std::string>> categories;
};
const std::vector<Group> GROUPS = {{"For every day", {{11, "Food and drink"}, {12, "Raw materials"}, {13, "Chests"}}},
                                   {"For battle", {{21, "Weapons"}, {22, "Armour"}, {23, "Gems"}}},
                                   {"For court", {{31, "Robes"}, {32, "Books"}}}};

// The price is for the whole lot: an offer with amount 10 and price 20 costs 20 and not 200. kind
// must be known to DemoItemKind, because at() throws for any other.
struct Offer {
    int category;
    int kind;
    int amount;
    int before, price; // equal when there is no discount
    int money = GOLD;
    bool isHot = false;
    DemoItemKind::Props limits{}; // times are in days from now on
};
// A row put in the middle shifts the ids of all that follow, and the announcement in CG_OPEN_MALL
// names row 7, the chest of kind 2005, by its place.
const std::vector<Offer> OFFERS = {
    {11, 2001, 10, 20, 20},
    {11, 2002, 5, 40, 32, GOLD, true},
    {11, 2003, 1, 60, 60},
    {12, 2010, 20, 15, 15},
    {12, 2011, 10, 45, 36},
    {12, 2012, 20, 25, 25},
    {13, 2004, 1, 30, 30},
    {13, 2005, 1, 200, 160, GOLD, true, {{Keys::MALL_ITEM_START_TIME, "-1"}, {Keys::MALL_ITEM_STOP_TIME, "3"}}},
    {21, DemoItemKind::equipment(1, 3), 1, 180, 180},
    {21, DemoItemKind::equipment(1, 5), 1, 900, 900, GOLD, false, {{Keys::MALL_ITEM_MIN_LEVEL, "60"}}},
    {21, DemoItemKind::equipment(2, 3), 1, 220, 176, GOLD, true},
    {22, DemoItemKind::equipment(3, 3), 1, 150, 150},
    {22, DemoItemKind::equipment(4, 3), 1, 190, 190},
    {22, DemoItemKind::equipment(5, 3), 1, 140, 140},
    {23, DemoItemKind::gem(0, 2), 1, 80, 80},
    {23, DemoItemKind::gem(1, 2), 1, 80, 64},
    {23, DemoItemKind::gem(2, 2), 1, 80, 80, POINTS, true},
    {31, 2050, 1, 480, 480},
    {31, 2051, 1, 360, 360},
    {31, 2070, 3, 90, 90},
    {32, 2061, 1, 120, 120, POINTS, true},
};

// The id of goods is their place in the list.
class MallFeature : public DemoFeature {
public:
    explicit MallFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_OPEN_MALL, &MallFeature::CG_OPEN_MALL);
        on(OpcodeTable::CG_BUY_MALL_ITEM, &MallFeature::CG_BUY_MALL_ITEM);
    }

private:
    static constexpr int MALL = 1, FIRST = 900;

    // A lot shows its size, as in "10 × " before the name; a single piece has the name alone.
    static std::string nameOf(const Offer& offer) {
        const std::string& name = DemoItemKind::all().at(offer.kind).name;
        return offer.amount == 1 ? name : std::to_string(offer.amount) + " × " + name;
    }

    void CG_OPEN_MALL(ByteReader& request) {
        request.readShort(); // the mall that the player has seen before; there is only one
        ByteWriter body;
        body.writeShort(MALL).writeShort(int(GROUPS.size()));
        for (int i = 0; i < int(GROUPS.size()); ++i) {
            const Group& group = GROUPS[size_t(i)];
            body.writeByte(i + 1).writeUTF(group.name).writeShort(int(group.categories.size()));
            for (const auto& [id, name] : group.categories)
                body.writeByte(id).writeUTF(name);
        }
        // The 2 is the number of announcements that follow, so it must change along with them.
        body.writeShort(2).writeUTF("A caravan has come from the Jade Gate.");
        body.writeUTF("Only these days: [l 2;" + std::to_string(FIRST + 7) + ";4;Chest of the palace]");
        body.writeShort(int(OFFERS.size()));
        for (int i = 0; i < int(OFFERS.size()); ++i)
            write(body, FIRST + i, OFFERS[size_t(i)]);
        player.send(OpcodeTable::GC_MALL_GOODS, body);
    }

    static void write(ByteWriter& body, int id, const Offer& offer) {
        const DemoItemKind& kind = DemoItemKind::all().at(offer.kind);
        body.writeInt(id).writeUTF(nameOf(offer)).writeByte(kind.quality).writeInt(offer.before);
        // The last byte marks a discount: 40 before and 32 now sets it, 20 and 20 does not.
        body.writeByte(offer.category).writeByte(offer.isHot).writeByte(offer.price < offer.before);
        body.writeInt(offer.price).writeByte(offer.money);
        body.writeShort(0).writeInt(kind.id).writeShort(offer.amount).writeInt(kind.price);
        DemoItemKind::writeProps(body, {});
        DemoItemKind::writeProps(body, kind.base);
        // Works on a copy, since the table is constant and holds days where the message needs
        // seconds.
        DemoItemKind::Props limits = offer.limits;
        // "-1" becomes now minus 86400 and "3" becomes now plus 259200, worked out each time the
        // mall opens. A limit that is not a time, such as the lowest level, goes out unchanged.
        for (const int time : {Keys::MALL_ITEM_START_TIME, Keys::MALL_ITEM_STOP_TIME})
            if (const auto limit = limits.find(time); limit != limits.end())
                limit->second = std::to_string(now() + std::stoi(limit->second) * DAY);
        DemoItemKind::writeProps(body, limits);
        DemoItemKind::writeProps(body, {});
    }

    void CG_BUY_MALL_ITEM(ByteReader& request) {
        // Turns the id back into a row: 907 - 900 = 7. The test for a negative number has to come
        // before the cast to size_t, which would make a huge index of it.
        const int mall = request.readShort(), number = request.readInt() - FIRST;
        if (mall != MALL || number < 0 || number >= int(OFFERS.size()))
            return player.server.complain("the mall does not sell that");
        const Offer& offer = OFFERS[size_t(number)];
        PlayerFeature& role = player.feature<PlayerFeature>();
        const int money = offer.money == GOLD ? Keys::YUANBAO : Keys::INTEGRATION;
        // The goods are given only after the payment has gone through.
        if (role.pay(offer.price, money))
            player.feature<ItemsFeature>().give(BagPackIds::PRIM, offer.kind, offer.amount);
    }
};
const DemoFeature::Listed<MallFeature> mallFeature;

} // namespace
