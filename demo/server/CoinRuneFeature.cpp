/*
 * Sells coins for gold, a limited number of times a day. The price is not stored but follows from
 * the daily counter of runes left, which use() lowers after each purchase. Single, batch and
 * automatic use all end in that one loop.
 */
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

namespace {

constexpr int COINS = 12'000;
constexpr int A_BATCH = 10;

// Coins for gold: the first rune of the day costs 2 gold, the second 4, and so on.
class CoinRuneFeature : public DemoFeature {
public:
    explicit CoinRuneFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_USE_CR_DETAIL, &CoinRuneFeature::CG_USE_CR_DETAIL);
        on(OpcodeTable::CG_USE_CR, &CoinRuneFeature::CG_USE_CR);
        on(OpcodeTable::CG_BATCH_USE_CR, &CoinRuneFeature::CG_BATCH_USE_CR);
        on(OpcodeTable::CG_AUTO_USE, &CoinRuneFeature::CG_AUTO_USE);
    }

private:
    int& left() { return player.feature<DailyCountersFeature>().left(DailyCounterTypes::COIN_RUNE); }
    // With all runes left this is 2 * (0 + 1) = 2 gold, and after three runes 2 * (3 + 1) = 8.
    int cost() { return 2 * (DailyCountersFeature::OF_EACH - left() + 1); }

    void CG_USE_CR_DETAIL(ByteReader&) {
        player.send(OpcodeTable::GC_USE_CR_DETAIL, ByteWriter().writeShort(cost()).writeInt(COINS));
    }
    void CG_USE_CR(ByteReader&) { use(1); }
    void CG_BATCH_USE_CR(ByteReader&) { use(A_BATCH); }
    void CG_AUTO_USE(ByteReader& body) {
        if (body.readByte() == 1)
            use(left());
    }

    void use(int runes) {
        PlayerFeature& role = player.feature<PlayerFeature>();
        // The order of the tests matters: pay() takes the gold, so it must come last. The price is
        // worked out anew for each rune, so a first batch of ten costs 2 + 4 + ... + 20 = 110
        // gold. If the gold runs out midway, the runes already used stay used.
        for (; runes > 0 && left() > 0 && role.pay(cost()); --runes) {
            role.change(GamePropertyKeys::COIN, COINS);
            player.feature<DailyCountersFeature>().count(DailyCounterTypes::COIN_RUNE);
        }
    }
};

const DemoFeature::Listed<CoinRuneFeature> coinRuneFeature;

} // namespace
