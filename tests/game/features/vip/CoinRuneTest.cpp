/*
 * Checks the coin rune window: how many runes it offers, which price it names, and which requests
 * go out once the player agrees. offer() sets the day's counter and the rune values before it
 * shows the window; the tests then tap, read the question and compare the requests.
 */
#include "game/config/DailyCounterTypes.h"
#include "game/config/OpcodeTable.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/vip/CoinRunePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

class CoinRuneTest : public PackFixture {
protected:
    CoinRuneTest() {
        for (const int right : {FunctionRightIds::COIN_RUNE, FunctionRightIds::COIN_RUNE_BATCH_USE})
            controllers().right().rightFlags.set(right);
    }
    // The runes already used are total minus left, and the price depends on them, so the two
    // numbers together choose a case.
    static void offer(int left, int total) {
        const auto counter = make<DailyCounterRecord>();
        counter->dataType = DailyCounterTypes::COIN_RUNE;
        counter->times = left;
        counter->maxTimes = total;
        controllers().dailyCounter().setCounters({counter});
        views().coinRune().setRuneInfo(2, 1000);
        views().coinRune().show();
    }
    GameServer server;
};

} // namespace

TEST_F(CoinRuneTest, SeveralCostWhatEachOfThemCosts) {
    // The sums fit a price that rises by 2 up to 20: 2 + 4 + … + 20 = 110 for the first ten, and
    // after five used ones 12 + 14 + 16 + 18 + 20 + 5 × 20 = 180. With 3 left the button offers 3,
    // not 10.
    const struct {
        int left, total, runes, gold;
    } cases[] = {{20, 20, 10, 110}, {15, 20, 10, 180}, {55, 100, 10, 750}, {3, 120, 3, 600}};
    for (const auto& [left, total, runes, gold] : cases) {
        offer(left, total);
        tapOn("Use " + std::to_string(runes));
        pass(500);
        EXPECT_TRUE(reads("Pay " + std::to_string(gold) + " gold for " + std::to_string(runes) +
                          " coin runes? They give " + std::to_string(runes * 1000) + " coins."));
        tapOn("No");
        pass(500);
        // No also closes the rune window, so the next case opens it anew.
        EXPECT_FALSE(reads("Use one"));
        EXPECT_TRUE(server.requests().empty());
    }
    offer(20, 20);
    tapOn("Use 10");
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_BATCH_USE_CR, {}}}));
}

TEST_F(CoinRuneTest, AllOthersAreUsedOnlyForAPriceThatWasNamed) {
    controllers().right().rightFlags.set(FunctionRightIds::COIN_RUNE_AUTO_USE);
    const GameServer::Request one{OpcodeTable::CG_USE_CR, {}}, ten{OpcodeTable::CG_BATCH_USE_CR, {}},
        all{OpcodeTable::CG_AUTO_USE, {1}};
    for (const auto& [button, request] : {std::pair("Use one", one), std::pair("Use 10", ten)}) {
        offer(55, 100);
        tapOn("Use all others of today, too");
        pass(500);
        tapOn(button);
        pass(500);
        // One question covers the tapped runes and the others: 5 × 50 + 50 × 100 = 5250, which
        // agrees with 5 × 50 + 5 × 100 = 750 for ten in the table above.
        EXPECT_TRUE(reads("Pay 5250 gold for all 55 coin runes that are left today? They give 55000 coins."));
        EXPECT_TRUE(server.requests().empty());
        tapOn("Yes");
        // The tapped request goes first, the one for the others after it.
        EXPECT_EQ(server.requests(), (GameServer::Requests{request, all}));
        pass(6000); // the server has refused
    }
    offer(55, 100); // without the tick of last time
    // Without the tick, a single rune is used with no question.
    tapOn("Use one");
    EXPECT_EQ(server.requests(), GameServer::Requests{one});
}

TEST_F(CoinRuneTest, NoneAreOfferedWhenNoneAreLeft) {
    views().coinRune().show(); // the server has not told of any yet
    offer(0, 20);
    EXPECT_FALSE(reads("Use one"));
}
