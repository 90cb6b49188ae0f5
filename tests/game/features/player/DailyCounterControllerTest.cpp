/*
 * Feeds daily counter messages to the handlers and checks what the shared controller keeps and
 * what it announces. A list is merged into the known counters in silence, while an update of one
 * counter raises a notification that carries its record.
 */
#include "game/features/player/DailyCounterController.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/OpcodeTable.h"
#include "game/features/player/DailyCounterMessageHandlers.h"
#include "game/frame/ControllerRegistry.h"
#include "tests/support/GameServer.h"
#include "tests/support/LayersFixture.h"

namespace {

using Types = DailyCounterTypes;

class DailyCounterControllerTest : public LayersFixture {
protected:
    // The controller outlives the single test, so it is emptied before and after each one.
    DailyCounterControllerTest() { counters.clear(); }
    ~DailyCounterControllerTest() override { counters.clear(); }

    DailyCounterController& counters = controllers().dailyCounter();
};

} // namespace

TEST_F(DailyCounterControllerTest, AListKeepsTheOthersAndOnlyASingleOneIsAnnounced) {
    std::string announced;
    NotificationBus::subscribeNotification(NotificationIds::DAILY_UPDATE,
                                           {this, [&](const Notification& note) {
                                                const auto record = note.body.object<DailyCounterRecord>();
                                                announced += std::to_string(record->dataType) + " ";
                                            }});
    const auto sayList = [](int type, int times) {
        GameServer::say<DailyCounterMessageHandlers>(
            OpcodeTable::GC_DAILY_COUNTER_LIST,
            ByteWriter().writeShort(1).writeShort(type).writeInt(times).writeInt(9));
    };
    // Two lists of one entry each: the second must not wipe out the first, which the 4 blessings
    // below prove.
    sayList(Types::BLESS, 4);
    sayList(Types::COIN_RUNE, 2);
    EXPECT_EQ(announced, "");
    GameServer::say<DailyCounterMessageHandlers>(OpcodeTable::GC_DAILY_COUNTER_UPDATE,
                                                 ByteWriter().writeShort(Types::COIN_RUNE).writeInt(1).writeInt(9));
    // The text is the type of the one updated counter and a space. Both lists have added nothing
    // to it.
    EXPECT_EQ(announced, "3 ");
    EXPECT_EQ(counters.times(Types::BLESS), 4);
    EXPECT_EQ(counters.get(Types::COIN_RUNE)->times, 1);
    EXPECT_EQ(counters.get(Types::COIN_RUNE)->maxTimes, 9);
    // A type that was never told has no record, yet asking for its times gives 0, so callers of
    // times needn't look for the record first.
    EXPECT_FALSE(counters.get(Types::ROBFOOD));
    EXPECT_EQ(counters.times(Types::ROBFOOD), 0);
}
