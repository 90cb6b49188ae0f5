/*
 * Plays the assistance page of the role window: who may fight, which general assists and where he
 * stands. Ranks arrive by message and generals through the roster, while the tests set the hero's
 * rank, level and merits in his property map before they open the page. Taps then lead to a battle
 * request, whose bytes show the hero, the assistant and his place. The last test opens the
 * separate chooser window.
 */
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/generals/AssistRoleLevelMessageHandlers.h"
#include "game/features/generals/AssistRoleSelectPanel.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Keys = GamePropertyKeys;

const Long64 ZHAO{7, 1}, GUAN{7, 2}, ZHANG{7, 3};

class RoleAssistPageTest : public PackFixture {
protected:
    RoleAssistPageTest() {
        const auto general = [](const Long64& id, const char* name) {
            const auto pet = make<PetInfoRecord>();
            pet->petId = id;
            pet->leaderFlag = id == ZHAO;
            pet->name = name;
            pet->level = 40;
            return pet;
        };
        // Rank 1 needs level 40 and 100 merits, rank 2 needs level 80 and 200 merits.
        ByteWriter ranks;
        ranks.writeShort(2);
        for (const int rank : {1, 2})
            ranks.writeShort(rank)
                .writeUTF("Rank")
                .writeShort(rank * 40)
                .writeInt(rank * 100)
                .writeInt(0)
                .writeShort(0);
        GameServer::say<AssistRoleLevelMessageHandlers>(OpcodeTable::GC_ASSIST_ROLE_LEVELS, ranks);
        controllers().pet().setPetList(
            {general(ZHAO, "Zhao Yun"), general(GUAN, "Guan Yu"), general(ZHANG, "Zhang Fei")});
    }

    PropertyMap& zhao = controllers().playerProps().playerPropMap;
    GameServer server;
};

} // namespace

TEST_F(RoleAssistPageTest, ABattleNeedsLevelAndMerits) {
    struct Case {
        const char* what;
        int rank, level, merits;
        bool fights;
    };
    // The rank given is the one the hero already has, and the battle is for the next one. With
    // rank 1, level 79 and 500 merits he has more than the 200 he needs, but lacks one level of
    // 80.
    for (const Case& tried : std::vector<Case>{{"just enough for the first rank", 0, 40, 100, true},
                                               {"too few merits", 0, 40, 99, false},
                                               {"too young", 0, 39, 500, false},
                                               {"just enough for the second rank", 1, 80, 200, true},
                                               {"too young, though he is grown up", 1, 79, 500, false},
                                               {"there is no third rank", 2, 99, 9'999, false}}) {
        // The values are set before the page opens, and the page is closed after each case, so
        // every case is judged by a freshly opened page.
        zhao[Keys::ROLEBASE_CULTILEVEL] = tried.rank;
        zhao[Keys::LEVEL] = tried.level;
        zhao[Keys::ROLEBASE_XIUWEI] = tried.merits;
        views().role().showPage(PanelIds::ROLE_ASSIST_BOX);
        // Drops whatever opening the page has asked for, so that only the tap on "Fight" counts.
        server.requests();
        pass(500);
        tapOn("Fight");
        // The body holds the hero's id, then the assistant's, then his place. Nobody was chosen,
        // so Guan, the first of the others, assists in place 1.
        const GameServer::Requests battle = {
            {OpcodeTable::CG_CULTIVATE_BATTLE, {0, 0, 0, 7, 0, 0, 0, 1, 0, 0, 0, 7, 0, 0, 0, 2, 1}}};
        EXPECT_EQ(server.requests(), tried.fights ? battle : GameServer::Requests()) << tried.what;
        views().role().close();
    }
}

// Each battle takes merits, and the second one would take more.
TEST_F(RoleAssistPageTest, OneBattleIsAskedForHoweverLongTheServerThinks) {
    zhao[Keys::LEVEL] = 80;
    // 500 merits would pay for more than one battle, so lack of merits cannot be what stops the
    // second tap.
    zhao[Keys::ROLEBASE_XIUWEI] = 500;
    views().role().showPage(PanelIds::ROLE_ASSIST_BOX);
    server.requests();
    tapOn("Fight");
    // A second is longer than a new button needs before it takes taps. What holds the second
    // request back is that the first has no answer yet.
    pass(1'000);
    tapOn("Fight");
    EXPECT_EQ(server.requests().size(), 1u);
}

// Who is tapped in a row of heads that was opened here would assist, whatever page the player has turned to.
TEST_F(RoleAssistPageTest, TheHeadsGoWithASecondTapAndWithThePage) {
    zhao[Keys::LEVEL] = 40;
    zhao[Keys::ROLEBASE_XIUWEI] = 100;
    RolePanel& role = views().role();
    role.showPage(PanelIds::ROLE_ASSIST_BOX);
    // Taps the assistant's head on the page and tells whether the row of heads is open afterwards.
    const auto tapHead = [&] {
        pass(500);
        tap({550, 285});
        return views().petHeadStrip().isShown();
    };
    EXPECT_TRUE(tapHead());
    EXPECT_FALSE(tapHead());
    EXPECT_TRUE(tapHead());
    role.turnTo(PanelIds::ROLE_BAG_BOX);
    EXPECT_FALSE(views().petHeadStrip().isShown());
}

TEST_F(RoleAssistPageTest, WhoWasChosenStandsWhereHeIsTold) {
    zhao[Keys::LEVEL] = 40;
    zhao[Keys::ROLEBASE_XIUWEI] = 100;
    views().role().showPage(PanelIds::ROLE_ASSIST_BOX);
    tap({550, 285});
    tapOn("Zhang Fei");
    // "Behind" changes the last byte from 1 to 2, and the choice of Zhang Fei changes the low half
    // of the second id from 2 to 3.
    tapOn("Behind");
    server.requests();
    tapOn("Fight");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_CULTIVATE_BATTLE,
                                                        {0, 0, 0, 7, 0, 0, 0, 1, 0, 0, 0, 7, 0, 0, 0, 3, 2}}}));
}

// The battle ends in the role window, which opens its pages anew.
TEST_F(RoleAssistPageTest, TheAssistantStaysForTheNextBattle) {
    zhao[Keys::LEVEL] = 40;
    zhao[Keys::ROLEBASE_XIUWEI] = 100;
    RolePanel& role = views().role();
    // Learns the assistant from the request itself. Byte 15 is the last one of the second id,
    // after eight bytes for the hero and seven of the assistant's own; 0 means that no battle was
    // asked for.
    const auto assistant = [&] {
        server.requests();
        pass(500);
        tapOn("Fight");
        const GameServer::Requests battle = server.requests();
        return battle.empty() ? 0 : int(battle.front().body[15]);
    };
    role.showPage(PanelIds::ROLE_ASSIST_BOX);
    EXPECT_EQ(assistant(), 2);
    tap({550, 285});
    tapOn("Zhang Fei");
    // Closing and showing the window keeps the choice, while turning to another page and back
    // drops it, and Guan assists again.
    role.close();
    role.show();
    EXPECT_EQ(assistant(), 3);
    role.turnTo(PanelIds::ROLE_BAG_BOX);
    role.turnTo(PanelIds::ROLE_ASSIST_BOX);
    EXPECT_EQ(assistant(), 2) << "the player begins anew";
}

// The small window that no button opens yet.
TEST_F(RoleAssistPageTest, TheChooserShowsTheFirstOfTheOthers) {
    // The hero is the selected one, yet he cannot assist himself, so the chooser must pass over
    // him. The odd strength tells that the next in the list is shown.
    controllers().pet().petList[1]->strength = 4711;
    controllers().pet().selectedPetId = ZHAO;
    views().assistRole().show();
    EXPECT_TRUE(reads("4711"));
    server.requests();
    tapOn("Fight");
    EXPECT_EQ(server.requests(), GameServer::Requests());
    tap({20, 20});
    EXPECT_FALSE(views().assistRole().isOpen());
}
