#include "game/features/tax/TaxPanel.h"

#include "core/net/ServerClock.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/role/RolePanel.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/tax/TaxLevyController.h"
#include "game/features/tax/TaxMessageHandlers.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Counters = DailyCounterTypes;

// The player has two generals with him, of levels 33 and 10.
class TaxPanelTest : public PackFixture {
protected:
    // ELDER has the higher level of the two, 33 against 10, and is the one the window proposes
    // before anybody has tapped a general.
    static constexpr uint32_t LEADER = 1, ELDER = 2, YOUNGER = 3;

    TaxPanelTest() {
        views().stageLayers = layers;
        std::vector<Ref<PetInfoRecord>> pets;
        // YOUNGER stands before ELDER in the list, so a window that simply proposed the first
        // general after the leader would fail the tests that expect Ma Chao.
        for (const auto& [id, name, level] :
             {std::tuple{LEADER, "Zhao Yun", 50}, {YOUNGER, "Wei Yan", 10}, {ELDER, "Ma Chao", 33}}) {
            const auto pet = make<PetInfoRecord>();
            pet->petId = {0, id};
            pet->name = name;
            pet->level = level;
            pet->leaderFlag = id == LEADER ? GamePropertyKeys::LEADER : 0;
            pets.push_back(pet);
        }
        controllers().pet().setPetList(pets);
        // Relies on the ids of the tax grades being consecutive; both ends are included.
        for (int right = FunctionRightIds::TAX_GENERAL; right <= FunctionRightIds::TAX_DIAMOND; ++right)
            controllers().right().rightFlags.set(right);
    }

    // Both counters go in with one list, so a test names the two numbers together even when it
    // changes just one.
    void count(int left, int toBuy) {
        std::vector<Ref<DailyCounterRecord>> counters;
        for (const auto& [type, times] :
             {std::pair{Counters::TAX_CAN_DO_NUMBER, left}, {Counters::TAX_INCREASE_NUM, toBuy}}) {
            counters.push_back(make<DailyCounterRecord>());
            counters.back()->dataType = type;
            counters.back()->times = times;
            counters.back()->maxTimes = 9;
        }
        controllers().dailyCounter().setCounters(counters);
    }
    // With 0 seconds the queue ends at the present moment and the general counts as back. The
    // general is named by the hex form of the id under property 1, and index 4 returns in the
    // request that ends the wait.
    void send(uint32_t general, int seconds) { // away for so long
        const auto queue = make<CdRecord>();
        queue->id = CdQueueTypes::TAX;
        queue->index = 4;
        queue->opened = true;
        queue->endTime = ServerClock::getServerNowSec() + seconds;
        queue->propList = {{1, Long64(0, general).toHexString()}};
        controllers().cd().setCdList({queue});
    }
    // The dearer one comes first.
    void open(float crops = 1.5f) {
        controllers().tax().openLevy();
        // Drops what opening the window has sent, so that later comparisons see the levy requests
        // alone.
        server.requests();
        // A grade is a byte, two floats and the price in gold. The first float is multiplied by
        // the general's level: 33 × 1.5 = 49.5 is shown as 50, and Diamond brings Wei Yan 10 × 9 =
        // 90.
        GameServer::say<TaxMessageHandlers>(OpcodeTable::GC_TAX_PANEL_INFO,
                                            ByteWriter()
                                                .writeInt(1)
                                                .writeInt(10)
                                                .writeShort(2)
                                                .writeByte(FunctionRightIds::TAX_DIAMOND)
                                                .writeFloat(9)
                                                .writeFloat(9)
                                                .writeInt(50)
                                                .writeByte(FunctionRightIds::TAX_GENERAL)
                                                .writeFloat(crops)
                                                .writeFloat(0)
                                                .writeInt(0));
    }
    // The expected request: the general's id as a Long64, then the grade as one byte.
    static GameServer::Request levy(uint32_t general, int grade) {
        const ByteWriter body = ByteWriter().write(Long64(0, general)).writeByte(grade);
        return {OpcodeTable::CG_TAX_BEGIN, body.bytes()};
    }

    GameServer server;
};

} // namespace

TEST_F(TaxPanelTest, TheChosenGeneralLeviesInTheChosenGradeForWhatThatCosts) {
    count(3, 1);
    open();
    EXPECT_TRUE(reads("Ma Chao, level 33"));
    EXPECT_TRUE(reads("50")); // of 49.5
    tapOn("Levy taxes");
    EXPECT_EQ(server.requests(), GameServer::Requests{levy(ELDER, FunctionRightIds::TAX_GENERAL)});
    pass(500);
    tapOn("Wei Yan");
    pass(500);
    tapOn("Diamond");
    EXPECT_TRUE(reads("90"));
    pass(500);
    tapOn("Levy taxes");
    // A grade that costs gold sends nothing until the question has been answered with Yes, while
    // the free one above was sent at once.
    EXPECT_TRUE(server.requests().empty());
    EXPECT_TRUE(reads("Pay 50 gold for this levy?"));
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.requests(), GameServer::Requests{levy(YOUNGER, FunctionRightIds::TAX_DIAMOND)});

    views().tax().close();
    pass(6000); // nothing has come of the first levy
    // Diamond and Wei Yan were chosen last. Without the rights neither choice may carry over: the
    // levy has to go out with ELDER and the general grade.
    controllers().right().rightFlags = BitSet(FunctionRightIds::_SIZE);
    open();
    pass(500);
    tapOn("Levy taxes");
    EXPECT_EQ(server.requests(), GameServer::Requests{levy(ELDER, FunctionRightIds::TAX_GENERAL)})
        << "the next player has no such grade yet";
}

TEST_F(TaxPanelTest, WhoeverRisesByALevyBringsMoreTheNextTime) {
    count(3, 1);
    open();
    // The new level is written to petProps alone, not to the list of generals, and the window
    // stays open. It has to follow by itself: 36 × 1.5 = 54.
    controllers().playerProps().petProps[{0, ELDER}][GamePropertyKeys::LEVEL] = 36;
    count(2, 1);
    EXPECT_TRUE(reads("Ma Chao, level 36"));
    EXPECT_TRUE(reads("54"));
}

// The levy may open above the role window, whose heads it borrows.
TEST_F(TaxPanelTest, AGeneralChosenForTheLevyIsNotChosenInTheWindowBelow) {
    count(1, 0);
    views().role().showPage(PanelIds::ROLE_INFO_BOX);
    // Remembered before the levy opens, because the tap on a head in the shared strip must leave
    // the role window's own choice as it was.
    const Ref<PetInfoRecord> shown = views().role().pet();
    open();
    pass(500);
    tapOn("Wei Yan");
    EXPECT_TRUE(reads("Wei Yan, level 10"));
    EXPECT_TRUE(views().petHeadStrip().isShown()) << "for the next choice";
    EXPECT_EQ(views().role().pet(), shown);
}

TEST_F(TaxPanelTest, APriceIsPaidForTheLevyThatWasAskedFor) {
    count(3, 1);
    open();
    tapOn("Diamond");
    pass(500);
    tapOn("Levy taxes");
    // The question for ELDER is already open when ELDER leaves. Yes must then send nothing, since
    // a levy by anybody else is not what the price was named for.
    send(ELDER, 90); // from another device
    views().tax().onCdChange({});
    pass(500);
    tapOn("Yes");
    EXPECT_TRUE(server.requests().empty());
}

TEST_F(TaxPanelTest, TheButtonDoesWhatIsPossible) {
    // Without levies left or to buy, the day is over even while a general is away; otherwise the
    // wait comes before buying. Hours appear when they are needed: 3700 seconds are 01:01:40, 90
    // are 01:30.
    const struct {
        int left, toBuy, seconds;
        const char* button;
    } cases[] = {
        {1, 0, 0, "Levy taxes"},     {0, 2, 0, "Buy a levy"},          {0, 0, 0, "Enough for today"},
        {1, 0, 90, "Back in 01:30"}, {0, 2, 3700, "Back in 01:01:40"}, {0, 0, 90, "Enough for today"},
    };
    for (const auto& [left, toBuy, seconds, button] : cases) {
        count(left, toBuy);
        send(ELDER, seconds);
        open();
        EXPECT_TRUE(reads(button)) << button;
    }
}

TEST_F(TaxPanelTest, AWaitEndsForAPriceThatIsKnownOrByItself) {
    count(1, 0);
    send(ELDER, 90);
    open();
    tapOn("Back in 01:30");
    // As long as no price has been set, a tap on the waiting button asks nothing.
    EXPECT_FALSE(reads("Yes"));
    // The price set is 2, but the question names 4 with about 90 seconds to go, so the sum depends
    // on the time left.
    controllers().cd().setClearPrice(CdQueueTypes::TAX, 2);
    pass(500);
    tapOn("Back in 01:30");
    EXPECT_TRUE(reads("Pay 4 gold for a fresh horse?"));
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_QUICK_CD, {CdQueueTypes::TAX, 4}}}));
    // Longer than the whole wait of 90 seconds; the button has to change back with no further
    // message from the server.
    pass(91'000);
    EXPECT_TRUE(reads("Levy taxes"));
}
