/*
 * Taps through the recruiting panel and compares the requests that reach the test server with what
 * each tap should cause. The fixture gives the player 100 prestige and 5,000 coins, the shared
 * roster holds the offer, and the panel reads both. The first test follows taps on names up to the
 * hire request. The second one opens and closes the panel inside another window and then alone.
 */
#include "game/features/generals/GeneralRecruitPanel.h"

#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/WindowPanel.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/generals/HireablePetRecord.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

class GeneralRecruitPanelTest : public PackFixture {
protected:
    GeneralRecruitPanelTest() {
        player[GamePropertyKeys::PRESTIGE] = 100;
        player[GamePropertyKeys::COIN] = 5'000;
    }
    static Ref<HireablePetRecord> general(int tmplId, const std::string& name, int prestige, int coins,
                                          int returnFlag = 0) {
        const auto pet = make<HireablePetRecord>();
        pet->petTemplate.tmplId = tmplId;
        pet->petTemplate.name = name;
        pet->needPrestige = prestige;
        pet->needCoin = coins;
        pet->returnFlag = returnFlag;
        return pet;
    }

    PropertyMap& player = controllers().playerProps().playerPropMap;
    PetRosterController& roster = controllers().pet();
    GameServer server;
};

} // namespace

TEST_F(GeneralRecruitPanelTest, OnlyTheSecondTapHires) {
    // The prices lie right at the limits. Ma Chao costs exactly what the player has, Lu Bu one
    // prestige more and Xu Chu one coin more. Pang Tong is far too dear, but his returnFlag of 1
    // lifts the price.
    roster.setHireablePets(5, {general(1, "Ma Chao", 100, 5'000), general(2, "Wei Yan", 10, 10),
                               general(3, "Lu Bu", 101, 0), general(4, "Xu Chu", 0, 5'001),
                               general(5, "Pang Tong", 9'000, 9'000, 1)});
    // Reading the requests also empties the list, so each call returns only what its own tap has
    // sent.
    const auto asked = [&](const char* name) {
        pass(500); // whoever taps twice wants to read
        tapOn(name);
        return server.requests();
    };
    // The template id travels as four bytes, the highest first: 5 becomes 0, 0, 0, 5.
    const auto hired = [](char tmplId) {
        return GameServer::Requests{{OpcodeTable::CG_HIRE_PET, {0, 0, 0, uint8_t(tmplId)}}};
    };
    const GameServer::Requests nothing;
    EXPECT_EQ(asked("Ma Chao"), nothing);
    EXPECT_EQ(asked("Wei Yan"), nothing);
    EXPECT_EQ(asked("Ma Chao"), nothing) << "his button went with the tap on another one";
    // There is no wait before this tap, so it hits a button that has only just come back. It must
    // be ignored without taking the button away, because the next tap after a pause hires.
    tapOn("Ma Chao");
    EXPECT_EQ(server.requests(), nothing) << "that was too quick to have been read";
    EXPECT_EQ(asked("Ma Chao"), hired(1));
    // The first tap hires nobody in any case, so only the second one shows that the price stands
    // in the way.
    for (const char* name : {"Lu Bu", "Xu Chu"}) {
        EXPECT_EQ(asked(name), nothing);
        EXPECT_EQ(asked(name), nothing) << name << " is too dear";
    }
    EXPECT_EQ(asked("Pang Tong"), nothing);
    EXPECT_EQ(asked("Pang Tong"), hired(5)) << "he comes back for nothing";
}

// The tavern shows the offer in its own window, and the player closes only that.
TEST_F(GeneralRecruitPanelTest, ItOpensWithinAnotherWindowToo) {
    GeneralRecruitPanel& offer = views().tavern();
    const auto tavern = make<WindowPanel>();
    tavern->panelId = 1;
    tavern->show();
    roster.hireablePets = {general(2, "Wei Yan", 10, 10)};
    offer.showIn(*tavern);
    EXPECT_TRUE(reads("Wei Yan"));
    offer.close();
    EXPECT_FALSE(reads("Wei Yan"));
    // Closing the offer must take away only its own content: the window around it still hangs on
    // the stage.
    EXPECT_TRUE(tavern->parent());

    offer.show(); // by itself
    EXPECT_TRUE(StageLayers::panel().isPanelOpen(PanelIds::TAVERN));
    offer.close();
    EXPECT_FALSE(StageLayers::panel().isPanelOpen(PanelIds::TAVERN));
}
