/*
 * Plays the training page of the role window against the test server. A tap asks for a training,
 * the server's answer replaces the start button by "Keep" and "No", and a new panel message brings
 * the start button back. The tests follow this round with good and bad results, late answers,
 * hasty taps and answers for another general. The last one runs the result effect alone on the
 * stage.
 */
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/generals/PetTrainMessageHandlers.h"
#include "game/features/generals/TrainResultEffect.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Opcodes = OpcodeTable;
using Values = std::array<int, 3>;

const Long64 ZHAO{7, 1}, GUAN{7, 2};
// Keeping a result sends only the general's id and none of the rolled values.
const GameServer::Request SAVE{Opcodes::CG_TRAIN_SAVE, {0, 0, 0, 7, 0, 0, 0, 1}};

class RoleTrainPageTest : public PackFixture {
protected:
    RoleTrainPageTest() {
        const auto zhao = make<PetInfoRecord>();
        zhao->petId = ZHAO;
        zhao->leaderFlag = 1;
        zhao->name = "Zhao Yun";
        zhao->level = 40;
        const auto guan = make<PetInfoRecord>();
        guan->petId = GUAN;
        guan->name = "Guan Yu";
        controllers().pet().setPetList({zhao, guan});
        views().role().showPage(PanelIds::ROLE_TRAIN_BOX);
        sayInfo({20, 20, 20});
        // Opening the page sends requests of its own. They are dropped here, so that each test
        // starts with an empty list.
        server.requests();
    }
    // The trained values are the fourth to sixth of the seven numbers. Such a message also ends a
    // round and lets the next one begin.
    void sayInfo(const Values& trained) {
        ByteWriter body;
        ZHAO.write(body);
        for (const int value : {80, 81, 82, trained[0], trained[1], trained[2], 500})
            body.writeInt(value);
        GameServer::say<PetTrainMessageHandlers>(Opcodes::GC_TRAIN_PANEL, body);
        pass(500); // buttons that have only just come take no tap
    }
    void sayResult(const Values& rolled, const Long64& petId = ZHAO) {
        ByteWriter body;
        petId.write(body);
        body.writeUTF("Omens");
        for (const int value : rolled)
            body.writeInt(value);
        GameServer::say<PetTrainMessageHandlers>(Opcodes::GC_TRAIN_RESULT, body);
        pass(500);
    }

    GameServer server;
};

} // namespace

TEST_F(RoleTrainPageTest, ABadResultIsKeptOnlyAfterAQuestion) {
    const GameServer::Requests nothing, saved = {SAVE};
    // In these cases the sum decides, measured against 20 + 20 + 20 = 60. 57 and 58 bring the
    // question, while 20, 21 and 19 make 60 and are kept at once, although one value has fallen.
    for (const auto& [rolled, asks] : std::vector<std::pair<Values, bool>>{
             {{19, 19, 19}, true}, {{20, 19, 19}, true}, {{20, 21, 19}, false}, {{20, 20, 20}, false}}) {
        tapOn("Ask the shell");
        EXPECT_EQ(server.requests(), (GameServer::Requests{{Opcodes::CG_TRAIN, {0, 0, 0, 7, 0, 0, 0, 1, 1}}}));
        sayResult(rolled);
        tapOn("Keep");
        if (asks) {
            EXPECT_EQ(server.requests(), nothing);
            // The button "Yes" has only just appeared and would not take the tap yet.
            pass(500);
            tapOn("Yes");
        }
        EXPECT_EQ(server.requests(), saved);
        sayInfo({20, 20, 20});
    }
}

// He may leave the team, or the player may, while the question stands.
TEST_F(RoleTrainPageTest, AYesKeepsNothingForAnotherGeneral) {
    sayResult({1, 1, 1});
    tapOn("Keep");
    views().role().selectPet(controllers().pet().getPetById(GUAN));
    // Guan gets a bad result of his own, so there is something that a "Yes" meant for Zhao could
    // keep by mistake.
    sayResult({1, 1, 1}, GUAN);
    server.requests();
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.requests(), GameServer::Requests());
}

TEST_F(RoleTrainPageTest, ARefusedResultIsForgotten) {
    tapOn("Ask the shell");
    sayResult({25, 25, 25});
    server.requests();
    tapOn("No");
    EXPECT_EQ(server.requests(), GameServer::Requests());
    EXPECT_TRUE(reads("Ask the shell"));
    EXPECT_FALSE(reads("Keep"));
}

// "Ask the shell", "Keep" and "No" take turns. Whoever taps on means the one that was there before.
TEST_F(RoleTrainPageTest, AFingerThatTapsOnNeitherKeepsNorBuysAnything) {
    // The text found is only the label, and its parent is the button. Its bounds are taken now
    // because the button goes away with the answer.
    const Rect begin = find("Ask the shell")->parent()->bounds();
    tapOn("Ask the shell");
    server.requests();
    // The message is put together here because sayResult() also waits, and this test needs the
    // moment when the buttons are new.
    ByteWriter body;
    ZHAO.write(body);
    body.writeUTF("Omens").writeInt(30).writeInt(30).writeInt(30);
    GameServer::say<PetTrainMessageHandlers>(Opcodes::GC_TRAIN_RESULT, body);
    const Rect keep = find("Keep")->parent()->bounds(), no = find("No")->parent()->bounds();
    EXPECT_FALSE(begin.intersects(keep));
    EXPECT_FALSE(begin.intersects(no));
    // The same point is tapped twice. Just after the answer it does nothing, and half a second
    // later it saves, so only the time makes the difference.
    tap({keep.x + 5, keep.y + 5});
    EXPECT_EQ(server.requests(), GameServer::Requests());
    pass(500);
    tap({keep.x + 5, keep.y + 5});
    EXPECT_EQ(server.requests(), GameServer::Requests{SAVE});
}

// The player may have turned to another general before the answer.
TEST_F(RoleTrainPageTest, WhatWasRolledForAnotherGeneralIsNotShown) {
    sayResult({33, 34, 35}, GUAN);
    EXPECT_FALSE(reads("34"));
    EXPECT_TRUE(reads("Ask the shell"));
    // The same numbers for the general on show do appear, which proves that the check above looked
    // for the right text.
    sayResult({33, 34, 35});
    EXPECT_TRUE(reads("34"));
}

// The server only says so, when the player lacks the gold.
TEST_F(RoleTrainPageTest, WhoWasNotTrainedCanAskAgain) {
    const GameServer::Requests nothing, trained = {{Opcodes::CG_TRAIN, {0, 0, 0, 7, 0, 0, 0, 1, 1}}};
    tapOn("Ask the shell");
    EXPECT_EQ(server.requests(), trained);
    // The first request is still open, so this tap is swallowed. After six seconds without an
    // answer the page gives up waiting and lets the same request go out again.
    tapOn("Ask the shell");
    EXPECT_EQ(server.requests(), nothing);
    pass(6'000);
    tapOn("Ask the shell");
    EXPECT_EQ(server.requests(), trained);
}

// The better ways cost gold.
TEST_F(RoleTrainPageTest, HeIsTrainedInTheWayThatIsChosen) {
    // The last byte of the request is the chosen way: 2 here, and 1 after the tap on the first
    // shell.
    tap({600, 170}); // the second shell
    tapOn("Ask the shell");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Opcodes::CG_TRAIN, {0, 0, 0, 7, 0, 0, 0, 1, 2}}}));
    // Ends the waiting for the first training, which would otherwise hold back the next request.
    sayInfo({20, 20, 20});
    tap({520, 170});
    tapOn("Ask the shell");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Opcodes::CG_TRAIN, {0, 0, 0, 7, 0, 0, 0, 1, 1}}}));
}

TEST_F(RoleTrainPageTest, WhoHasLearntAllIsNotTrained) {
    // At level 40 the limit is 100 for each value. A single 99 is enough to go on training, and
    // the button goes only when all three have reached the limit, even if one lies above it.
    sayInfo({100, 100, 99}); // 2 * 40 + 20 is the most
    EXPECT_TRUE(reads("Ask the shell"));
    sayInfo({100, 101, 100});
    EXPECT_FALSE(reads("Ask the shell"));
}

// Each takes 1.6 seconds. The end of the first one must not cut off the second.
TEST_F(RoleTrainPageTest, TwoResultsInARowAreShownInFull) {
    const auto effect = make<TrainResultEffect>();
    stage->add(effect);
    effect->play(3, "Heaven smiles");
    pass(1'300);
    effect->play(0, "A dark cloud");
    // 2.6 seconds have passed since the first result began, so its end at 1.6 is over, while the
    // second has run for 1.3 and must still be there. After another half second it has run for 1.8
    // and is gone.
    pass(1'300);
    EXPECT_TRUE(reads("A dark cloud"));
    pass(500);
    EXPECT_FALSE(reads("A dark cloud"));
}
