/*
 * Drives cooldown queues from the server's messages to what the player sees, taps and sends back.
 * A Queue becomes the bytes of a record, which go through the message handlers into the shared
 * controller, or straight into a single CdQueueItem where the bar on screen does not matter. End
 * times are reckoned from the server's clock, so a test moves time with pass() and then looks at
 * texts, prices or requests. The controller is borrowed from the registry and emptied when a test
 * ends.
 */
#include "core/Host.h"
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/cooldowns/CdQueueItem.h"
#include "game/features/cooldowns/CdQueueMessageHandlers.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/settings/GameSettingsData.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "tests/game/features/hud/HudFixture.h"
#include "tests/runtime/files/FreshFolders.h"

namespace {

using Types = CdQueueTypes;
using Requests = GameServer::Requests;

// The defaults make an open queue with no time left, so a test names only what matters to it:
// {Types::ARENA, 2, 0, false} is a second queue that is still closed.
struct Queue {
    int type = Types::TYPE_EQUIP;
    int index = 1;
    int seconds = 0; // that are left
    bool isOpen = true;
    bool isInBar = true;
};

void write(ByteWriter& body, const Queue& queue) {
    body.writeByte(queue.type).writeByte(queue.index).writeUTF("queue").writeByte(queue.isInBar);
    body.writeByte(queue.isOpen).writeByte(0);
    // The record carries the moment of the end, not the length of the wait. 0 stands for no wait
    // at all, while negative seconds give an end that has already passed.
    body.writeInt(queue.seconds ? ServerClock::getServerNowSec() + queue.seconds : 0).writeShort(0);
}

class CooldownTest : public HudFixture {
protected:
    ~CooldownTest() override { queues.clear(); }

    static void say(const Queue& queue) {
        ByteWriter body;
        write(body, queue);
        GameServer::say<CdQueueMessageHandlers>(OpcodeTable::GC_CD_UPDATE, body);
    }
    static void sayPrice(int type, int price) {
        GameServer::say<CdQueueMessageHandlers>(OpcodeTable::GC_CD_CLEAR_COST,
                                                ByteWriter().writeByte(type).writeShort(price));
    }
    // Reads the same bytes as a message brings but leaves the controller out. The countdown is
    // updated once by hand, before a test looks at the item.
    static Ref<CdQueueItem> item(const Queue& queue) {
        ByteWriter body;
        write(body, queue);
        ByteReader reader(body);
        const auto made = make<CdQueueItem>();
        made->setData(CdRecord::read(reader));
        made->updateCountdown();
        return made;
    }
    // The place of an icon in the column at the left, and of a queue beside the first one.
    static Point link(int row) { return {39, 140.0 + row * 75 + 36}; }
    static Point queue(int place) { return {75 + place * 75 + 36.0, 176}; }

    const FreshFolders device;
    CooldownQueueController& queues = controllers().cd();
};

} // namespace

TEST_F(CooldownTest, AQueueWithoutAPictureShowsItsTimeInItsPlace) {
    const Ref<CdQueueItem> arena = item({Types::ARENA, 1, 30});
    EXPECT_GE(arena->childAt(2)->x(), 0);
}

TEST_F(CooldownTest, ATypeIsFreeAsSoonAsOneOfItsQueuesIs) {
    EXPECT_TRUE(queues.isCdBusy(Types::ARENA)); // the server has told of none
    say({Types::ARENA, 1, 30});
    EXPECT_TRUE(queues.isCdBusy(Types::ARENA));
    // A closed queue does not make its type free, although it has no time left.
    say({Types::ARENA, 2, 0, false});
    EXPECT_TRUE(queues.isCdBusy(Types::ARENA));
    say({Types::ARENA, 3});
    EXPECT_FALSE(queues.isCdBusy(Types::ARENA));
    // The same type and index replace the earlier record, which is why three queues are counted at
    // the end.
    say({Types::ARENA, 3, 20});
    EXPECT_TRUE(queues.isCdBusy(Types::ARENA));
    // 20 seconds end the third queue while the first still has 10 to go.
    pass(20'000);
    EXPECT_FALSE(queues.isCdBusy(Types::ARENA));
    EXPECT_EQ(queues.cdList().size(), 3u);
    EXPECT_EQ(queues.getCdRecord(Types::ARENA, 2)->index, 2);
    EXPECT_FALSE(queues.getCdRecord(Types::BOSS, 1));
}

TEST_F(CooldownTest, EachMinuteThatHasBegunCosts) {
    EXPECT_EQ(item({.seconds = 59})->quickCdCost(), 0); // nobody has named a price
    sayPrice(Types::TYPE_EQUIP, 5);
    EXPECT_EQ(item({.seconds = 59})->quickCdCost(), 5);
    // 60 seconds count as two minutes begun, 60 / 60 + 1 = 2, hence 2 * 5 = 10; 59 seconds are
    // still within the first.
    EXPECT_EQ(item({.seconds = 60})->quickCdCost(), 10);
    EXPECT_EQ(item({.seconds = -30})->quickCdCost(), 0);
    sayPrice(Types::TYPE_EQUIP, 100);
    EXPECT_EQ(item({})->quickCdCost(), 0); // there is nothing to end
}

TEST_F(CooldownTest, TellsTheTimeThatIsLeft) {
    // Hours appear only once there is one, and they run on past a day: 446399 = 123 * 3600 + 59 *
    // 60 + 59. What is overdue reads as zero.
    const std::pair<int, const char*> TIMES[] = {{75, "01:15"},        {3'599, "59:59"},       {3'725, "01:02:05"},
                                                 {36'000, "10:00:00"}, {446'399, "123:59:59"}, {-5, "00:00"}};
    for (const auto& [seconds, text] : TIMES)
        EXPECT_EQ(item({.seconds = seconds})->timeLeftText(), text);
    EXPECT_FALSE(item({.type = Types::TYPE_TALENT, .seconds = 50})->isCooling());
}

TEST_F(CooldownTest, SaysOnceThatTheWaitIsOver) {
    int ended = 0;
    const Ref<CdQueueItem> arena = item({Types::ARENA, 1, 2});
    arena->onCdEnd = {this, [&] { ++ended; }};
    // The wait takes two of the four steps; later updates find it over and must not call onCdEnd
    // again.
    for (int i = 0; i < 4; ++i) {
        pass(1'000);
        arena->updateCountdown();
    }
    EXPECT_EQ(ended, 1);
}

TEST_F(CooldownTest, TheQueuesOfTheForgeSlideOutBesideItsSign) {
    sayRights({FunctionRightIds::STRENTHEN});
    sayPrice(Types::TYPE_EQUIP, 5);
    say({.index = 1, .seconds = 90});
    say({.index = 2, .isOpen = false});
    pass(100);
    server.requests();
    tap(queue(1)); // nothing is there yet
    pass(400);
    EXPECT_EQ(server.requests(), Requests());

    tap(link(0));
    pass(500);
    tap(queue(1));
    // The second byte is the index of the queue: 2 for the closed one, which is to be opened, and
    // 1 for the running one below.
    EXPECT_EQ(server.requests(), (Requests{{OpcodeTable::CG_OPEN_CD, {2, 2}}}));
    pass(400);
    tap(queue(0));
    EXPECT_TRUE(reads("End it for 10?"));
    tapOn("No");
    pass(500);
    EXPECT_EQ(server.requests(), Requests());
    tap(queue(0));
    tapOn("Yes");
    EXPECT_EQ(server.requests(), (Requests{{OpcodeTable::CG_QUICK_CD, {2, 1}}}));
}

TEST_F(CooldownTest, WhoWantsNoQuestionIsStillAskedForOtherWaits) {
    // The hook sits in the one Host instance, so it is taken out again at the end. A failed EXPECT
    // does not stop the test before that.
    Host::instance().getCheckOption = &GameSettingsData::isConfirmOn;
    GameSettingsData::setConfirm(LocalSettingKeys::UPGRADEARM, false);
    ByteWriter list;
    list.writeShort(2);
    write(list, {Types::TYPE_TALENT, 1, 90}); // has a sign of its own
    write(list, {Types::TYPE_EQUIP, 1, 90});
    GameServer::say<CdQueueMessageHandlers>(OpcodeTable::GC_CD_LIST, list);
    EXPECT_EQ(queues.cdList().size(), 2u);
    sayRights({FunctionRightIds::STRENTHEN});
    for (const int type : {Types::TYPE_EQUIP, Types::TAX})
        sayPrice(type, 5);
    pass(100);
    tap(link(0));
    pass(500);
    server.requests();
    // The request goes out at once because the setting is off. The talent queue came first in the
    // list, yet it takes no place beside this sign.
    tap(queue(0));
    EXPECT_EQ(server.requests(), (Requests{{OpcodeTable::CG_QUICK_CD, {2, 1}}}));

    const Ref<CdQueueItem> levy = item({Types::TAX, 1, 90});
    queues.updateCdRecord(levy->data());
    levy->askQuickCd();
    EXPECT_TRUE(reads("End it for 10?"));
    EXPECT_EQ(server.requests(), Requests());
    Host::instance().getCheckOption = nullptr;
}

TEST_F(CooldownTest, SignsAreThereWhileTheirFeatureIsOpen) {
    std::string tapped;
    NotificationBus::subscribeNotification(
        NotificationIds::LEFTQUEUE_LINK, {this, [&](const Notification& note) { tapped += note.body.toText() + " "; }});
    const auto tapAll = [&] {
        tapped.clear();
        // One row more than the signs that are expected, so that a sign too many would be noticed.
        for (int row = 0; row < 3; ++row) {
            tap(link(row));
            pass(400);
        }
        return tapped;
    };
    // A queue alone puts up no sign as long as the right is missing.
    say({.index = 1});
    EXPECT_EQ(tapAll(), "");
    sayRights({FunctionRightIds::STRENTHEN, FunctionRightIds::TALENT});
    EXPECT_EQ(tapAll(), "1 3 ");
    leave();
    hud.show();
    EXPECT_EQ(tapAll(), "");
    sayRights({FunctionRightIds::STRENTHEN}); // the next player has heard of no queue yet
    EXPECT_EQ(tapAll(), "");
}
