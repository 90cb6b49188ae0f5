/*
 * Checks how the ArrayTalentController turns drags and choices into requests and how it takes in
 * the answers. The fixture writes formation messages byte by byte and feeds them to the
 * FormationArrayMessageHandlers, which fill the controller. A request of one kind is held back
 * while an earlier one is unanswered, so several tests are about what ends that wait. The order
 * matters: there is nothing to deploy before a list has arrived.
 */
#include "game/features/formation/ArrayTalentController.h"

#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/formation/FormationArrayMessageHandlers.h"
#include "game/features/generals/PetRosterController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/PendingRequest.h"
#include "tests/support/GameServer.h"
#include "tests/support/LayersFixture.h"

namespace {

using Opcodes = OpcodeTable;

// A default id stands for an empty position, in the lists from the server as well as in requests.
const Long64 NOBODY, ZHAO{7, 1}, GUAN{7, 2}, ZHANG{7, 3}, HUANG{7, 4}, ZHUGE{7, 5};

class ArrayTalentControllerTest : public LayersFixture {
protected:
    // Guan and Zhang stand in it, one position is free, and Huang waits behind.
    static void writeArray(ByteWriter& body, int id, int inUse, const Long64& first = GUAN) {
        // The message is read in this very order. After the members at positions 1, 4 and 7 comes
        // a list of one property, which holds the substitute's id as hexadecimal text.
        body.writeInt(id).writeInt(3).writeUTF("Array").writeUTF("").writeByte(inUse);
        body.writeList(std::vector<ArrayMemberRecord>{{first, 1}, {ZHANG, 4}, {NOBODY, 7}});
        body.writeShort(1).writeShort(GamePropertyKeys::ARRAY_SUPPLEMENT_PET).writeUTF(HUANG.toHexString());
    }
    // Three formations with the ids 11, 12 and 13. The first is in use, and in the second Zhuge
    // stands where the others have Guan.
    static void sayArrays() {
        ByteWriter body;
        body.writeShort(3);
        for (int i = 0; i < 3; ++i)
            writeArray(body, 11 + i, i == 0, i == 1 ? ZHUGE : GUAN);
        GameServer::say<FormationArrayMessageHandlers>(Opcodes::GC_ARRAY_LIST, body);
    }
    static void sayUseResult(int result) {
        GameServer::say<FormationArrayMessageHandlers>(Opcodes::GC_USE_ARRAY_RESULT, ByteWriter().writeByte(result));
    }

    ArrayTalentController& arrays = controllers().arrayTalent();
    GameServer server;
};

} // namespace

TEST_F(ArrayTalentControllerTest, ADragAsksForAllThatChanges) {
    struct Case {
        const char* what;
        Long64 who;
        int to;
        std::vector<ArrayMemberRecord> changes;
    };
    // A change says who stands at a position afterwards, and NOBODY empties it. Position 100 is
    // the substitute's, and -1 means dropped outside. A general from outside simply replaces
    // another, while one from inside changes places with him: Guan from 1 to 4 sends Zhang to 1.
    const std::vector<Case> cases = {{"from outside to a free position", ZHUGE, 7, {{ZHUGE, 7}}},
                                     {"from outside to a taken one", ZHUGE, 1, {{ZHUGE, 1}}},
                                     {"from outside to the others", ZHUGE, -1, {}},
                                     {"to a free position", GUAN, 7, {{GUAN, 7}, {NOBODY, 1}}},
                                     {"onto another general", GUAN, 4, {{GUAN, 4}, {ZHANG, 1}}},
                                     {"out", GUAN, -1, {{NOBODY, 1}}},
                                     {"the substitute to a free position", HUANG, 7, {{HUANG, 7}, {NOBODY, 100}}},
                                     {"the substitute onto another general", HUANG, 1, {{HUANG, 1}, {GUAN, 100}}},
                                     {"the substitute out", HUANG, -1, {{NOBODY, 100}}}};
    // The cases share one arrangement. That works because a drag merely asks and leaves the list
    // alone until the server answers.
    const auto drag = [&](const Case& tried) {
        arrays.deployDragHandler({0, Value::of(tried.who), tried.to, {}});
        return server.requests();
    };
    EXPECT_EQ(drag(cases[0]), GameServer::Requests()) << "there is no formation yet";
    sayArrays();
    for (const Case& tried : cases) {
        GameServer::Requests asked;
        // Moving someone outside to the outside changes nothing, and then no request may go out at
        // all.
        if (!tried.changes.empty())
            asked.push_back({Opcodes::CG_CHANGE_PET_ARRAY, ByteWriter().writeInt(0).writeList(tried.changes).bytes()});
        EXPECT_EQ(drag(tried), asked) << tried.what;
    }
}

TEST_F(ArrayTalentControllerTest, WhatWasAskedForIsInUseThen) {
    PetRosterController& roster = controllers().pet();
    for (const Long64& id : {ZHAO, GUAN, ZHUGE}) {
        const auto pet = make<PetInfoRecord>();
        pet->petId = id;
        pet->leaderFlag = id == ZHAO;
        roster.petList.push_back(pet);
    }
    sayArrays();
    EXPECT_EQ(arrays.selectDeploy, 0);
    arrays.requestUseArray(0); // it is in use
    arrays.requestUseArray(1);
    arrays.requestUseArray(2); // while the first one is on its way
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Opcodes::CG_USE_ARRAY, {0, 0, 0, 1}}}));

    // The answer holds a result but no index. The controller has to remember that it asked for 1
    // and must not take the one being looked at.
    arrays.selectDeploy = 2; // the player looks on
    sayUseResult(1);
    EXPECT_EQ(arrays.arrayInUse(), 1);
    // Zhuge stands in the second formation and Guan does not, so the marks in the roster have to
    // change along with it.
    EXPECT_TRUE(roster.getPetById(ZHUGE)->inFormation);
    EXPECT_FALSE(roster.getPetById(GUAN)->inFormation);

    arrays.requestUseArray(2);
    sayUseResult(0);
    EXPECT_EQ(arrays.arrayInUse(), 1) << "the server did not want it";
}

TEST_F(ArrayTalentControllerTest, WhatTheServerRefusesOrPassesOverIsAskedForAgain) {
    sayArrays();
    const auto ask = [this] {
        arrays.requestArrayList();
        arrays.requestTalentList();
        arrays.requestUseArray(1);
        return server.requests().size();
    };
    EXPECT_EQ(ask(), 3u);
    EXPECT_EQ(ask(), 0u);
    // A refusal does not say which request it means, so it ends the wait of all three.
    PendingRequest::onRefusal();
    EXPECT_EQ(ask(), 3u);
    // Four seconds are too short and five are enough. The vain attempt in between does not start
    // the wait anew.
    pass(4'000);
    EXPECT_EQ(ask(), 0u);
    pass(1'000);
    EXPECT_EQ(ask(), 3u);
}

TEST_F(ArrayTalentControllerTest, ALostLinkLeavesNothingBehind) {
    sayArrays();
    arrays.selectDeploy = 2;
    arrays.requestUseArray(2);
    arrays.requestArrayList();
    server.requests();
    // Clearing must drop both the selection and the two requests under way, else the same requests
    // would be held back below.
    arrays.clear();
    sayArrays();
    EXPECT_EQ(arrays.selectDeploy, 0);
    arrays.requestArrayList();
    arrays.requestUseArray(1);
    EXPECT_EQ(server.requests().size(), 2u);
}

TEST_F(ArrayTalentControllerTest, OneFormationChanges) {
    sayArrays();
    ByteWriter body;
    writeArray(body, 12, 0, ZHAO);
    // The id 12 finds the second entry, which is replaced in its place; the list does not grow.
    GameServer::say<FormationArrayMessageHandlers>(Opcodes::GC_ARRAY_UPDATE, body);
    ASSERT_EQ(arrays.arrayList.size(), 3u);
    EXPECT_EQ(arrays.arrayList[1]->members[0].petUid, ZHAO);

    Bytes broken = body.bytes();
    // The cut takes the end off the substitute's id, the last thing in the message.
    broken.resize(broken.size() - 3);
    EXPECT_THROW(GameServer::say<FormationArrayMessageHandlers>(Opcodes::GC_ARRAY_UPDATE, broken), DataError);
    EXPECT_EQ(arrays.arrayList.size(), 3u);
}
