/*
 * Turns incense, with gold for missing sticks, into batches of gifts. Opening the panel sends the
 * three gift tables if the client asks for them, then two lines of news about neighbours. A
 * blessing settles the price first, picks the row by VIP level, draws from it by a fixed formula
 * and adds up equal kinds before it hands them over and reports them. The counter behind the
 * formula lives in the feature object and runs on from one blessing to the next.
 */
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

#include <array>

namespace {

constexpr int INCENSE = 2071;
constexpr int GOLD = 10; // in place of a stick
// The client sends an index into this table, not a number of sticks: 1 means one gift, 2 means
// ten, 3 means thirty. Index 0 only fills the place, since CG_BLESS refuses kinds below 1.
constexpr int TIMES[] = {0, 1, 10, 30};

// By VIP level: below 4, below 6, and from there on.
const std::array<std::vector<DemoItem>, 3> GIFTS = {{
    {{2012, 3}, {2001, 2}, {2010, 5}, {2020}, {2004}, {2011, 2}, {2002}, {2021}, {2060}, {2070}, {2003}, {2005}},
    {{2012, 5}, {2001, 4}, {2011, 3}, {2021}, {2004, 2}, {2002, 2}, {2022}, {2060, 2}, {2070, 2}, {2003}, {2005}},
    {{2012, 8}, {2002, 3}, {2011, 5}, {2022}, {2005}, {2060, 3}, {2070, 3}, {2003, 2}, {2023}, {2061, 2}},
}};

// A shrine: each stick of incense brings something, which nobody can choose.
class BlessFeature : public DemoFeature {
public:
    explicit BlessFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_OPEN_BLESS_PANEL, &BlessFeature::CG_OPEN_BLESS_PANEL);
        on(OpcodeTable::CG_BLESS, &BlessFeature::CG_BLESS);
    }

private:
    void CG_OPEN_BLESS_PANEL(ByteReader& body) {
        if (body.readByte()) { // the client does not know the gifts yet
            ByteWriter info;
            info.writeInt(INCENSE);
            // The rows go out in the order of the VIP groups, each with its length in front,
            // because they differ: twelve gifts in the first two, ten in the last.
            for (const std::vector<DemoItem>& gifts : GIFTS) {
                info.writeShort(int(gifts.size()));
                for (const DemoItem& gift : gifts)
                    ItemsFeature::describe(info, gift);
            }
            player.send(OpcodeTable::GC_BLESS_INFO, info);
        }
        const auto news = [](const DemoNeighbour& person, const std::string& gift) {
            return "[l 1;" + person.roleId().toHexString() + ";" + person.name + "] has been given " + gift + ".";
        };
        // The two lines use entries 0 and 7, so the list needs at least eight neighbours.
        const std::vector<DemoNeighbour>& people = DemoNeighbour::all();
        player.send(OpcodeTable::GC_BLESS_NOTICE, ByteWriter()
                                                      .writeShort(2)
                                                      .writeUTF(news(people[0], "a Chest of the palace"))
                                                      .writeUTF(news(people[7], "a Pill of the tiger")));
    }

    void CG_BLESS(ByteReader& body) {
        const int kind = body.readByte();
        if (kind < 1 || kind >= int(std::size(TIMES)))
            return player.server.complain("there is no burner " + std::to_string(kind));
        PlayerFeature& role = player.feature<PlayerFeature>();
        ItemsFeature& items = player.feature<ItemsFeature>();
        // Sticks are used up first and gold covers the rest. With kind 2 and 4 sticks, times is 10
        // and the price is 6 * 10 = 60 gold.
        const int times = TIMES[kind], sticks = std::min(times, items.owned(INCENSE));
        // Payment comes before the incense is spent, so a failed payment costs no sticks.
        if (!role.pay((times - sticks) * GOLD))
            return;
        items.spend(INCENSE, sticks);

        const int vip = role.has(GamePropertyKeys::VIP_LEVEL);
        const std::vector<DemoItem>& gifts = GIFTS[vip < 4 ? 0 : vip < 6 ? 1 : 2];
        std::map<int, int> won; // how many of each kind
        for (int i = 0; i < times; ++i) {
            // The draw is fixed, not random. In a row of twelve, given_ = 0, 1, 2, 3, 4 picks
            // places 0, 1, 4, 10, 5; for 3 that is 9 + 1 = 10. As given_ is unsigned, an overflow
            // just wraps around.
            const DemoItem& gift = gifts[size_t(given_ * given_ + given_ / 3) % gifts.size()];
            won[gift.kind] += gift.amount;
            ++given_;
        }
        ByteWriter result;
        // The number of entries is that of different kinds, not of gifts drawn, so it can be
        // written only after the draw has filled the map.
        result.writeByte(kind).writeShort(int(won.size()));
        for (const auto& [item, amount] : won) {
            items.give(BagPackIds::PRIM, item, amount);
            const DemoItemKind& what = DemoItemKind::all().at(item);
            result.writeInt(item).writeUTF(what.name).writeInt(amount).writeByte(what.quality);
        }
        player.feature<DailyCountersFeature>().count(DailyCounterTypes::BLESS, times);
        player.send(OpcodeTable::GC_BLESS_RESULT, result);
    }

    unsigned given_ = 0; // gifts so far
};
const DemoFeature::Listed<BlessFeature> blessFeature;

} // namespace
