/*
 * Feeds hand-built server messages to the handlers of activities, eudemons and landlords and looks
 * at what the controllers have kept afterwards. A body is written field by field in the order in
 * which its handler reads it, so a field of another width or in another place shifts whatever
 * follows. Where two lists stand back to back, the second is found only if the first was read
 * whole. Many messages have no expectation behind them, since being read is what matters. Small
 * writers build the counted lists and runs of text that the bodies have in common.
 */
#include "game/config/OpcodeTable.h"
#include "game/features/activity/ActivityController.h"
#include "game/features/activity/ActivityMessageHandlers.h"
#include "game/features/eudemon/EudemonConstants.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/features/eudemon/EudemonMessageHandlers.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordMessageHandlers.h"
#include "game/features/landlords/LandownerController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/LayersFixture.h"

#include <gmock/gmock.h>

// Messages that several windows of a feature share: each is read to its end, whichever window will show it.

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct SharedMessages : LayersFixture {
    SharedMessages() { views().stageLayers = layers; } // some of them open a scene
};
using Pairs = std::vector<PropertyPair>;

const Long64 ANN{0, 5};

// Writes the number of values as a short and then each value as an int, so ints({9}) is a count of
// 1 and a 9, and ints({}) is just a count of 0. The writer is returned, which lets a caller append
// the fields that follow the list.
ByteWriter ints(const std::vector<int>& values) {
    ByteWriter list;
    list.writeShort(int(values.size()));
    for (const int value : values)
        list.writeInt(value);
    return list;
}

// The count goes out once, then the callback appends the fields of entry i to the same writer, for
// i from 0 to count - 1. Nothing compares the count with what the callback writes, so both have to
// agree with the reader.
ByteWriter listOf(int count, const std::function<void(ByteWriter& list, int i)>& write) {
    ByteWriter list;
    list.writeShort(count);
    for (int i = 0; i < count; ++i)
        write(list, i);
    return list;
}

// Appends to the body it is given and puts no count in front: these are separate text fields, not
// a list.
void texts(ByteWriter& body, int count) {
    for (int i = 0; i < count; ++i)
        body.writeUTF("t");
}

} // namespace

TEST_F(SharedMessages, OfActivities) {
    const auto say = [](int opcode, const ByteWriter& body) { GameServer::say<ActivityMessageHandlers>(opcode, body); };
    say(OpcodeTable::GC_ACTIVITY_LIST, listOf(4, [](ByteWriter& list, int i) {
            // The index picks the id, in the order 1, 4, 6, 2. The unknown 4 stands in the middle,
            // so its fields have to be read although it is dropped, or 6 and 2 would come out
            // wrong.
            list.writeInt(std::array{1, 4, 6, 2}[size_t(i)]).writeInt(9).writeInt(3);
            // Hour and minute of the beginning, then of the end: 20:00 to 21:30.
            list.writeShort(20).writeShort(0).writeShort(21).writeShort(30);
            texts(list, 3);
            list.writeByte(1).writeByte(0).writeList(Pairs{{1, "1"}});
        }));
    std::vector<int> ids;
    for (const Ref<ActivityRecord>& activity : controllers().activity().activityList)
        ids.push_back(activity->id);
    EXPECT_THAT(ids, ElementsAre(1, 6, 2)); // the client does not know the 4th

    say(OpcodeTable::GC_ACTIVITY_DOLL_LIST, ints({9}));
    say(OpcodeTable::GC_ACTIVITY_IGNORED, {});
    say(OpcodeTable::GC_NOTICE_BOARD_EVENT_LIST, listOf(1, [](ByteWriter& list, int) {
            list.writeInt(7);
            texts(list, 2);
            list.writeByte(2);
            texts(list, 3);
            list.writeInt(0).writeList(Pairs{{1, "1"}});
        }));
    say(OpcodeTable::GC_NOTICE_BOARD_EVENT_STATUS, ByteWriter().writeInt(7).writeByte(1));
    say(OpcodeTable::GC_DEBATE_WAIT_TIME, ByteWriter().writeShort(60));
    // texts() returns nothing and cannot stand in a chain, so this body needs a name.
    ByteWriter question;
    question.writeInt(1);
    texts(question, 3);
    say(OpcodeTable::GC_DEBATE_QUESTION, question.writeInt(9).writeByte(-10));
    const ByteWriter chosen = listOf(2, [](ByteWriter& list, int) {
        list.write(ANN).writeUTF("Ann").writeShort(1).writeInt(5001).writeUTF("30"); // long keys
    });
    say(OpcodeTable::GC_DEBATE_PLAYERS, ByteWriter().writeBytes(chosen).writeBytes(chosen));
    say(OpcodeTable::GC_DEBATE_ANSWER, ByteWriter().writeByte(1));
    say(OpcodeTable::GC_DEBATE_CORRECT_ANSWER, ByteWriter().writeByte(2));
    say(OpcodeTable::GC_DEBATE_SCORE, ByteWriter().writeInt(3).writeInt(1));
    say(OpcodeTable::GC_DEBATE_END, {});
    say(OpcodeTable::GC_GIFT_RANK,
        listOf(1, [](ByteWriter& list, int) { list.write(ANN).writeUTF("Ann").writeInt(30).writeInt(500); }));
}

TEST_F(SharedMessages, OfEudemons) {
    const GameServer server; // which is asked for the books that they read
    const auto say = [](int opcode, const ByteWriter& body) { GameServer::say<EudemonMessageHandlers>(opcode, body); };
    // Writes one eudemon whose key has i in its low half. It serves both as an entry of the list,
    // where the keys are 0 and 1, and as the whole body of the update, with key 1. The last of its
    // lists is empty, so a reader has to cope with that too.
    const auto eudemon = [](ByteWriter& body, int i) {
        body.write(Long64(0, uint32_t(i))).writeInt(1).writeInt(2).writeInt(3).writeInt(4);
        texts(body, 3);
        body.writeByte(1).writeBytes(ints({1, 2, 3})).writeBytes(ints({1, 2, 3})).writeList(Pairs{{1, "1"}});
        body.writeShort(1).writeInt(10).writeInt(0).writeInt(3000).writeUTF("+5").writeInt(1);
        body.writeList(Pairs{{1, "1"}}).writeList(Pairs{});
    };
    const auto kind = [](ByteWriter& body, int i) {
        body.writeInt(i);
        texts(body, 5);
        body.writeInt(0).writeInt(1).writeUTF("d");
    };
    ByteWriter one, oneKind;
    eudemon(one, 1);
    kind(oneKind, 1);
    say(OpcodeTable::GC_EUDEMON_LIST, ByteWriter().write(ANN).writeBytes(listOf(2, eudemon)));
    say(OpcodeTable::GC_EUDEMON_BATTLE, ByteWriter().write(ANN));
    say(OpcodeTable::GC_EUDEMON_REMOVED, ByteWriter().write(ANN));
    say(OpcodeTable::GC_EUDEMON_UPDATE, one);
    say(OpcodeTable::GC_EUDEMON_HUNT_INFO,
        ints({1, 2}).writeBytes(ints({3})).writeInt(4).writeInt(0xFFFF).writeByte(0));
    say(OpcodeTable::GC_EUDEMON_HUNT_LOCK, ints({3}));
    say(OpcodeTable::GC_EUDEMON_TEMPLATE, oneKind);
    say(OpcodeTable::GC_EUDEMON_TEMPLATES, listOf(3, kind));
    // Three is the number of kinds in the last message, although kind 1 had already been told on
    // its own before.
    EXPECT_EQ(controllers().eudemon().eudemonList.size(), 3u);
    say(OpcodeTable::GC_EUDEMON_QUICK_HUNT_PANEL, ints({10, 50}).writeInt(20));
    // Only the counted list ends up here; the 20 behind it is a field of its own.
    EXPECT_THAT(controllers().eudemon().quickHuntTimes, ElementsAre(10, 50));
    say(OpcodeTable::GC_EUDEMON_QUICK_HUNT_RESULT, ByteWriter().writeByte(1).writeInt(6000).writeInt(1));
    ByteWriter talent;
    // These six ints have no count in front, so the two bytes of the short that ints() writes are
    // cut off. The view points into a temporary writer and has to be used up within this
    // statement.
    talent.write(ANN).writeBytes(ByteView(ints({1, 2, 3, 4, 5, 6}).bytes()).subspan(2)).writeUTF("t");
    talent.writeInt(1).writeInt(2);
    texts(talent, 2);
    say(OpcodeTable::GC_EUDEMON_TALENT_INFO, talent.writeList(Pairs{{1, "1"}}));
    say(OpcodeTable::GC_MERGE_TALENT_INFO, ByteWriter().writeShort(3).writeInt(70).writeUTF("Pearl"));

    // The tables are static and outlive a test, so this holds only as long as nobody has left
    // values in them.
    EXPECT_EQ(EudemonConstants::getLockPayYuanBao(1), 0); // the server has not said it yet
    EXPECT_THAT(EudemonConstants::getHunInfoByRomoveEudemonColor(1), IsEmpty());
    say(OpcodeTable::GC_EUDEMON_COST_TABLES, ints({100, 200})
                                                 .writeBytes(ints({5, 6}))
                                                 .writeBytes(ints({1, 2, 3, 4}))
                                                 .writeBytes(ints({}))
                                                 .writeList(Pairs{{1, "2=40"}}));
    // The argument is an index into {5, 6}: 1 gives the second price, while 2 lies past the end
    // and costs 0 instead of failing.
    EXPECT_EQ(EudemonConstants::getLockPayYuanBao(1), 6);
    EXPECT_EQ(EudemonConstants::getLockPayYuanBao(2), 0);
    EXPECT_EQ(EudemonConstants::getHunCountsByType(EudemonConstants::SHENHUN, 5), 15);
    // The text "2=40" of key 1 is split at the equals sign into two parts, the second being "40".
    // The size is asserted first because the next line indexes into the result.
    ASSERT_EQ(EudemonConstants::getHunInfoByRomoveEudemonColor(1).size(), 2u);
    EXPECT_EQ(EudemonConstants::getHunInfoByRomoveEudemonColor(1)[1], "40");
    // Without this, the expectations of empty tables above would fail if the test ran again in the
    // same process.
    EudemonConstants::lockCost.clear();
    EudemonConstants::removeExchangeHunInfo.clear();
}

TEST_F(SharedMessages, OfLandlords) {
    const auto say = [](int opcode, const ByteWriter& body) { GameServer::say<LandlordMessageHandlers>(opcode, body); };
    // The index is ignored but has to be there for listOf; the same function also writes the
    // single entry of the log message.
    const auto log = [](ByteWriter& body, int) { body.writeByte(3).writeShort(1).write(ANN).writeUTF("Ann"); };
    ByteWriter one;
    log(one, 0);
    say(OpcodeTable::GC_LANDOWNER_INFO, ByteWriter().writeUTF("1").writeUTF("2").writeBytes(listOf(2, log)));
    say(OpcodeTable::GC_LANDOWNER_LOG, one);
    say(OpcodeTable::GC_LANDOWNER_PLAYER_LIST,
        ByteWriter().writeByte(LandlordConstants::CATCHBTN).writeBytes(listOf(1, [](ByteWriter& list, int) {
            list.write(ANN).writeUTF("Ann").writeInt(30).writeUTF("h").writeList(Pairs{{8045, "1"}});
        })));
    say(OpcodeTable::GC_LANDOWNER_OWNER_INFO,
        ByteWriter().write(ANN).writeUTF("Ann").writeUTF("f").writeUTF("g").writeInt(30).writeList(Pairs{{8048, "1"}}));
    say(OpcodeTable::GC_LANDOWNER_EXTRACT_EXP_DONE, {});
    say(OpcodeTable::GC_LANDOWNER_IDENTITY, ByteWriter().writeByte(LandlordConstants::MOIL));
    LandownerController& landowner = controllers().landowner();
    EXPECT_EQ(landowner.identity(), LandlordConstants::MOIL);

    // Made only after the messages above, so its requests are those of the changed list alone.
    GameServer server;
    say(OpcodeTable::GC_LANDOWNER_LIST_CHANGED, ByteWriter().writeByte(LandlordConstants::CATCHBTN));
    EXPECT_EQ(server.requests(), GameServer::Requests()); // nobody looks at the list
    landowner.clear();
    EXPECT_EQ(landowner.identity(), 0);
}
