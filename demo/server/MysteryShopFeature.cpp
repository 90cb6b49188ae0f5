/*
 * Runs a shop that shows a window of six offers out of a fixed table. Opening it moves the window
 * on once its hour is over, and a paid refresh does so at once; both then send the goods, followed
 * by a mask of the sold cards. Buying checks the card against the same window and mask, takes the
 * price, and hands the goods over. Window, end time and mask are numbers kept with the player, so
 * the handlers share them, while the lines about finds stay in the feature itself.
 */
#include "demo/server/DemoItemKinds.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

#include <deque>

using Keys = GamePropertyKeys;

namespace {

// The values go to the client as they are with each offer, so they cannot be renumbered here
// alone.
enum Money { GOLD = 1, COINS = 3 };

struct Offer {
    int kind;
    int count;
    Money money;
    int price;
};
// The sold cards are sent as one byte with a bit for each, so there is room for eight at most.
constexpr int CARDS = 6;
const Offer OFFERS[] = {
    {DemoItemKind::equipment(1, 4), 1, GOLD, 260},
    {2011, 4, COINS, 900},
    {DemoItemKind::gem(0, 3), 1, GOLD, 110},
    {2072, 2, GOLD, 70},
    {2012, 15, COINS, 700},
    {DemoItemKind::equipment(2, 4), 1, GOLD, 280},
    {2061, 1, GOLD, 45},
    {2010, 30, COINS, 1'200},
    {DemoItemKind::gem(1, 3), 1, GOLD, 110},
    {2001, 12, COINS, 950},
    {DemoItemKind::equipment(5, 4), 1, GOLD, 190},
    {DemoItemKind::gem(2, 3), 1, GOLD, 110},
};

std::string linkTo(const DemoNeighbour& who) {
    return "[l 1;" + who.roleId().toHexString() + ";" + who.name + "]";
}

// Builds a line with two links, one to the person and one to the item. For number 3 and kind 2061
// the second begins "[l 2;3.2061;", and the item's quality and name follow. A kind that is not in
// the list makes at() throw.
std::string found(const DemoNeighbour& who, int kind) {
    const DemoItemKind& item = DemoItemKind::all().at(kind);
    return linkTo(who) + " has found [l 2;" + std::to_string(who.number) + "." + std::to_string(kind) + ";" +
           std::to_string(item.quality) + ";" + item.name + "].";
}

// Six goods at a time, other ones every hour, or at once for gold. Each can be bought once.
class MysteryShopFeature : public DemoFeature {
public:
    explicit MysteryShopFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_OPEN_MISTERYSHOP, &MysteryShopFeature::CG_OPEN_MISTERYSHOP);
        on(OpcodeTable::CG_REFRESH_MISTERYSHOP, &MysteryShopFeature::CG_REFRESH_MISTERYSHOP);
        on(OpcodeTable::CG_BUY_MISTERYSHOP_GOODS, &MysteryShopFeature::CG_BUY_MISTERYSHOP_GOODS);
        const std::vector<DemoNeighbour>& people = DemoNeighbour::all();
        // The first lines, so that the list is not empty before the player buys something. The
        // indexes go up to 4 and are not checked, so there must be at least five neighbours.
        records_ = {found(people[0], DemoItemKind::gem(2, 4)), found(people[3], DemoItemKind::equipment(5, 5)),
                    found(people[1], 2051), found(people[4], 2005), found(people[2], 2061)};
    }

private:
    static constexpr int HOUR = 3'600, FRESH_PRICE = 20;

    // Turns a card, 0 to 5, into an offer. With first() at 6, card 2 is offer 8; the remainder
    // lets a window that runs past the end go on from the start of the table.
    const Offer& offer(int card) const { return OFFERS[(first() + card) % int(std::size(OFFERS))]; }

    void CG_OPEN_MISTERYSHOP(ByteReader&) {
        // The hour is looked at only here: goods already on show stay for sale after it, until the
        // shop is opened again. A player who has never been here has 0 as the time and so gets the
        // first goods.
        if (now() >= refreshTime())
            takeOthers();
        sendGoods();
        sendRecords();
    }

    void CG_REFRESH_MISTERYSHOP(ByteReader&) {
        if (!player.feature<PlayerFeature>().pay(FRESH_PRICE))
            return;
        takeOthers();
        sendGoods();
    }

    void CG_BUY_MISTERYSHOP_GOODS(ByteReader& request) {
        const int card = request.readInt();
        if (card < 0 || card >= CARDS)
            return player.server.complain("the mystery shop has no such card");
        const Offer& wanted = offer(card);
        // The shift comes before the mask. With 5 sold (binary 101), card 2 gives 1 and is
        // refused, while card 1 gives 2 & 1 = 0 and is for sale. This stands before the payment,
        // so a sold card costs nothing.
        if (bought() >> card & 1)
            return player.refuse("That has been sold.");
        if (!player.feature<PlayerFeature>().pay(wanted.price, wanted.money == GOLD ? Keys::YUANBAO : Keys::COIN))
            return;
        // Marked only once the price is paid, so a purchase that fails leaves the card for sale.
        bought() |= 1 << card;
        player.feature<ItemsFeature>().give(BagPackIds::PRIM, wanted.kind, wanted.count);
        sendState();
        records_.push_front("You have found " + DemoItemKind::all().at(wanted.kind).name + ".");
        sendRecords();
    }

    void takeOthers() {
        // Must run before the new time is set, as a time of 0 is what tells the first visit, which
        // starts at offer 0. After that the window moves by six: 0, 6, then 12 % 12 = 0 again.
        first() = refreshTime() == 0 ? 0 : (first() + CARDS) % int(std::size(OFFERS));
        refreshTime() = now() + HOUR;
        // The bits belong to cards and not to offers, so they must be cleared whenever the window
        // moves.
        bought() = 0;
    }

    void sendGoods() {
        ByteWriter body;
        body.writeInt(refreshTime()).writeShort(CARDS);
        for (int card = 0; card < CARDS; ++card) {
            const Offer& offered = offer(card);
            const DemoItemKind& kind = DemoItemKind::all().at(offered.kind);
            body.writeInt(first() + card).writeInt(kind.id).writeShort(offered.count).writeShort(offered.money);
            body.writeUTF(offered.money == GOLD ? "Gold" : "Coins").writeInt(offered.price);
            DemoItemKind::writeProps(body, {});
            DemoItemKind::writeProps(body, kind.base);
        }
        player.send(OpcodeTable::GC_MISTERYSHOP_GOODS, body);
        sendState();
    }

    void sendState() { player.send(OpcodeTable::GC_MISTERYSHOP_GOODS_STATE, ByteWriter().writeByte(bought())); }

    void sendRecords() {
        ByteWriter body;
        body.writeShort(int(records_.size()));
        for (const std::string& line : records_)
            body.writeUTF(line);
        player.send(OpcodeTable::GC_MISTERYSHOP_RECORDS, body);
    }

    int& first() const { return player.number("mystery shop"); } // of the six goods that are for sale now
    int& refreshTime() const { return player.number("mystery shop until"); }
    int& bought() const { return player.number("mystery shop sold"); } // a bit for each card
    std::deque<std::string> records_;
};
const DemoFeature::Listed<MysteryShopFeature> mysteryShopFeature;

} // namespace
