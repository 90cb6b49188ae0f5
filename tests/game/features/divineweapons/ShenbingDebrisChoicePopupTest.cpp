/*
 * Offers weapon pieces in a popup, takes one with or without a choice, and checks both the price
 * shown and the bytes sent.
 */
#include "game/features/divineweapons/ShenbingDebrisChoicePopup.h"

#include "core/ui/core/PanelLayer.h"
#include "game/config/OpcodeTable.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

class ShenbingDebrisChoicePopupTest : public PackFixture {
protected:
    // 20 is the price in gold that the text names, and 7 comes back as the first byte of the
    // request.
    void offer(const std::vector<DailyQuestItemRecord>& pieces) {
        popup->updateInfo(20, pieces, 7);
        StageLayers::panel().add(popup);
    }
    GameServer::Requests take() {
        pass(500);
        tapOn("Take it");
        EXPECT_FALSE(popup->parent());
        return server.requests();
    }
    static GameServer::Requests chosen(uint8_t piece) {
        // The piece is sent as four bytes, the high ones first: 32 gives 0, 0, 0, 32. For no
        // choice all four are 0xFF, which is -1.
        const uint8_t sign = piece == 0xFF ? 0xFF : 0;
        return {{OpcodeTable::CG_DQ_SELECT_DEBRIS, {7, sign, sign, sign, piece}}};
    }

    GameServer server;
    const Ref<ShenbingDebrisChoicePopup> popup = make<ShenbingDebrisChoicePopup>();
};

} // namespace

TEST_F(ShenbingDebrisChoicePopupTest, OnlyWhatThePlayerHasChosenCostsGold) {
    const uint8_t any = 0xFF;
    offer({{30, "Halberd", 4}, {31, "", 4}, {32, "Bow", 4}});
    EXPECT_FALSE(reads("To choose costs 20 gold."));
    tapOn("Bow");
    EXPECT_TRUE(reads("To choose costs 20 gold."));
    EXPECT_EQ(take(), chosen(32));

    // The same popup is filled again, so the Bow of the last round must not linger as a choice.
    offer({{30, "Halberd", 4}}); // he has chosen nothing this time
    EXPECT_FALSE(reads("To choose costs 20 gold."));
    EXPECT_EQ(take(), chosen(any));
    offer({});
    EXPECT_EQ(take(), chosen(any));
}
