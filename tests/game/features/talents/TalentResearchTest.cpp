/*
 * Checks that a talent is studied by two separate taps on its name, and that two quick ones, which
 * open its description, send nothing.
 */
#include "game/config/OpcodeTable.h"
#include "game/features/formation/ArrayTalentController.h"
#include "game/features/talents/TalentResearchPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

class TalentResearchTest : public PackFixture {
protected:
    TalentResearchTest() {
        const auto talent = make<ArrayTalentRecord>();
        talent->id = 7;
        talent->name = "Iron Wall";
        controllers().arrayTalent().onTalentList({talent});
        open();
    }
    void open() {
        views().talentResearch().show();
        pass(500);
        // Requests made by the opening are dropped, so that the tests count those of the taps
        // alone.
        server.requests();
    }

    GameServer server;
};

} // namespace

// Whoever taps twice wants to read, also about the talent that was read last.
TEST_F(TalentResearchTest, ADoubleTapStudiesNothing) {
    for (int times = 0; times < 2; ++times) {
        tapOn("Iron Wall");
        tapOn("Iron Wall");
        EXPECT_EQ(server.requests(), GameServer::Requests());
        views().talentResearch().close();
        open();
    }
    // The first tap chooses; after 500 ms the second no longer makes a double tap and sends the
    // talent's id, 7, in four bytes and a 1.
    tapOn("Iron Wall");
    pass(500);
    tapOn("Iron Wall");
    EXPECT_EQ(server.requests(),
              (GameServer::Requests{{OpcodeTable::CG_UPDATE_TALENT, ByteWriter().writeInt(7).writeByte(1).bytes()}}));
}
