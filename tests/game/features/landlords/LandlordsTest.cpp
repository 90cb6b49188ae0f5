/*
 * Plays the window of landlords and labourers through taps, while messages for
 * LandlordMessageHandlers change the player's identity, the lists and the landlord under his
 * hands. The identity has to be told before the window opens, and the requests caused by opening
 * are dropped. Most of the care goes to timing: a list or an identity may change between a press
 * and its release, or between a question and its yes, and the request must still concern the
 * person who was meant.
 */
#include "core/net/ServerClock.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordMessageHandlers.h"
#include "game/features/landlords/LandlordsPanel.h"
#include "game/features/landlords/LandownerController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Constants = LandlordConstants;
using Keys = GamePropertyKeys;
using Op = OpcodeTable;

const Long64 ANN{0, 5}, BOB{0, 6};
constexpr int HOUR = 3600;

struct Person {
    Long64 id;
    std::string name;
    std::vector<PropertyPair> properties{};
};

// The player has his window open.
class LandlordsTest : public PackFixture {
protected:
    LandlordsTest() { views().stageLayers = layers; }

    void openAs(int identity) {
        become(identity);
        views().landlords().show();
        server.requests();
    }

    static void say(int opcode, const ByteWriter& body = {}) { GameServer::say<LandlordMessageHandlers>(opcode, body); }
    static void become(int identity) { say(Op::GC_LANDOWNER_IDENTITY, ByteWriter().writeByte(identity)); }
    static void tell(int list, const std::vector<Person>& people) {
        // Sends a whole list, which takes the place of the one before. Id, name and properties
        // vary; the other values are the same for everybody.
        ByteWriter body;
        body.writeByte(list).writeShort(int(people.size()));
        for (const Person& person : people)
            body.write(person.id).writeUTF(person.name).writeInt(30).writeUTF("12001").writeList(person.properties);
        say(Op::GC_LANDOWNER_PLAYER_LIST, body);
    }
    static void tellOwner(const Long64& id) {
        // The name is the same for all owners, so the tests tell them apart by the id in the
        // request.
        say(Op::GC_LANDOWNER_OWNER_INFO,
            ByteWriter().write(id).writeUTF("Owner").writeUTF("12001").writeUTF("").writeInt(9).writeShort(0));
    }
    // The end of work is text in milliseconds: the server second with three zeros behind it. A
    // negative argument gives a time already past.
    static PropertyPair endsIn(int seconds) {
        return {Keys::TIME, std::to_string(ServerClock::getServerNowSec() + seconds) + "000"};
    }
    void answer(const std::string& word) {
        tapOn(word);
        pass(500); // the question goes
    }
    // One of the buttons in the middle, from the top.
    void choose(int place) { tap({355, 115.0 + 88 * place}); }
    static GameServer::Requests ask(int list) { return {{Op::CG_LANDOWNER_PLAYER_LIST, {uint8_t(list)}}}; }
    static GameServer::Requests act(int action, const Long64& target) {
        return {{Op::CG_LANDOWNER_ACT_INTERACTION, ByteWriter().writeByte(action).write(target).bytes()}};
    }

    GameServer server;
};

} // namespace

// What a yes does was settled by the tap: by then the row may show somebody else.
TEST_F(LandlordsTest, ActsOnWhoWasTapped) {
    const struct {
        const char* button;
        int place, list, action;
    } cases[] = {{"Set free", 2, Constants::INTERACTBTN, Constants::RELEASE},
                 {"Squeeze", 3, Constants::BLEEDBTN, Constants::SQUEEZE},
                 {"Feast", 3, Constants::BLEEDBTN, Constants::PUMP}};
    openAs(Constants::LANDLORD);
    for (const auto& test : cases) {
        SCOPED_TRACE(test.button);
        choose(test.place);
        EXPECT_EQ(server.requests(), ask(test.list));
        // Three hours of work are left, because no feast is offered for work that is done.
        tell(test.list, {{ANN, "Ann", {endsIn(3 * HOUR)}}});
        tapOn(test.button);
        // Bob takes Ann's row while the question is open. Nothing is sent before the yes, and that
        // still goes to Ann.
        tell(test.list, {{BOB, "Bob", {endsIn(HOUR)}}});
        EXPECT_EQ(server.requests(), GameServer::Requests());
        answer("Yes");
        EXPECT_EQ(server.requests(), act(test.action, ANN));
    }
}

TEST_F(LandlordsTest, AFingerCatchesNobodyWhoHasComeUnderIt) {
    openAs(Constants::FREEDOM);
    const Point button{860, 180};
    tell(Constants::CATCHBTN, {{ANN, "Ann"}});
    server.requests();
    press(button);
    // Bob pushes Ann down, so the finger is lifted from somebody else than it was put on, and the
    // tap counts for neither. With the same person under it at both ends, a new list does no harm.
    tell(Constants::CATCHBTN, {{BOB, "Bob"}, {ANN, "Ann"}});
    release(button);
    EXPECT_EQ(server.requests(), GameServer::Requests());

    press(button);
    tell(Constants::CATCHBTN, {{BOB, "Bob"}}); // anew, but he is still there
    release(button);
    EXPECT_EQ(server.requests(), act(Constants::CATCH, BOB));
}

TEST_F(LandlordsTest, AFeastCostsAsMuchAsTheHoursThatItSaves) {
    openAs(Constants::LANDLORD);
    choose(3);
    // An hour begun costs 25: one second counts as one hour, 7200 seconds as two for 50, and 7201
    // as three for 75.
    for (const auto& [seconds, price] : std::map<int, int>{{1, 25}, {2 * HOUR, 50}, {2 * HOUR + 1, 75}}) {
        tell(Constants::BLEEDBTN, {{ANN, "Ann", {endsIn(seconds)}}});
        tapOn("Feast");
        EXPECT_TRUE(reads("Give a feast for " + std::to_string(price) +
                          " gold? Ann then does all the rest of the work at once."));
        answer("No");
    }
    tell(Constants::BLEEDBTN, {{ANN, "Ann", {endsIn(-HOUR)}}}); // nothing is left to do
    tapOn("Feast");
    EXPECT_FALSE(reads("No"));
}

TEST_F(LandlordsTest, AMatchIsAskedForOnceHoweverLongTheServerThinks) {
    openAs(Constants::FREEDOM);
    tell(Constants::CATCHBTN, {{ANN, "Ann"}});
    for (int i = 0; i < 3; ++i) {
        tapOn("Catch");
        pass(1000);
    }
    // The first request is still unanswered, so the two later taps, a second apart, add nothing.
    EXPECT_EQ(server.requests(), act(Constants::CATCH, ANN));
}

TEST_F(LandlordsTest, HelpIsAskedOfSomebodyWhoIsThere) {
    constexpr int HELP = 2;
    openAs(Constants::MOIL);
    choose(HELP);
    tell(Constants::HELPBTN, {{ANN, "Ann"}, {BOB, "Bob"}});
    server.requests();
    tapOn("Ask");
    EXPECT_EQ(server.requests(), GameServer::Requests()) << "nobody is chosen";
    tapOn("Ann");
    // Bob moves up into Ann's row, but the choice belongs to the person and not to the row, so it
    // lapses with her. Later he slips to the second row and stays chosen.
    tell(Constants::HELPBTN, {{BOB, "Bob"}});
    tapOn("Ask");
    EXPECT_EQ(server.requests(), GameServer::Requests()) << "she has gone";
    tapOn("Bob");
    tell(Constants::HELPBTN, {{ANN, "Ann"}, {BOB, "Bob"}});
    tapOn("Ask");
    EXPECT_EQ(server.requests(), act(Constants::HELP, BOB));
}

TEST_F(LandlordsTest, WhoeverHasBecomeFreeMeetsNoLandlord) {
    openAs(Constants::MOIL);
    become(Constants::FREEDOM);
    // This answer comes after the player has become free, so it must be ignored.
    tellOwner(ANN);
    EXPECT_FALSE(reads("Praise"));
}

// Whoever is caught by somebody else does not fight the old landlord, nor buy himself free from him.
TEST_F(LandlordsTest, RevoltsAgainstTheLandlordOfToday) {
    constexpr int BUY_OUT = 1, REVOLT = 3;
    const GameServer::Requests whoIsIt = {{Op::CG_LANDOWNER_OWNER_INFO, {}}};
    openAs(Constants::MOIL);
    // As long as the landlord is unknown, both buttons ask who he is and do nothing else.
    for (const int place : {BUY_OUT, REVOLT}) {
        choose(place);
        EXPECT_EQ(server.requests(), whoIsIt);
    }
    tellOwner(ANN);
    choose(REVOLT);
    EXPECT_EQ(server.requests(), act(Constants::FIGHTBTN, ANN));
    choose(BUY_OUT);
    // Being told the same identity again makes the known landlord void. The steps from the last
    // check to the next send one request, the question who he is, so the yes has not bought the
    // player free from Ann.
    become(Constants::MOIL);
    answer("Yes");
    choose(REVOLT);
    EXPECT_EQ(server.requests(), whoIsIt);
    tellOwner(BOB);
    choose(BUY_OUT);
    answer("Yes");
    EXPECT_EQ(server.requests(), act(Constants::SHUSHENBTN, BOB));
}

TEST_F(LandlordsTest, ShowsTheListThatWasAskedForLast) {
    openAs(Constants::FREEDOM);
    // The window starts with the list of people to catch, so this one, which was not asked for,
    // stays hidden.
    tell(Constants::RESCUEBTN, {{ANN, "Ann"}});
    EXPECT_FALSE(reads("Ann"));
    choose(1);
    tell(Constants::CATCHBTN, {{BOB, "Bob"}});
    EXPECT_FALSE(reads("Bob"));
    tell(Constants::RESCUEBTN, {{ANN, "Ann"}});
    EXPECT_TRUE(reads("Ann"));

    // Opening anew goes back to the first list, though the other was shown last.
    views().landlords().close();
    views().landlords().show();
    tell(Constants::CATCHBTN, {{BOB, "Bob"}});
    EXPECT_TRUE(reads("Bob"));
}

// A labourer earns on while nobody looks, until his time is over. An open question who learns from it follows.
TEST_F(LandlordsTest, CountsAlsoWhileTheApplicationSleeps) {
    const auto general = make<PetInfoRecord>();
    general->petId = BOB;
    general->name = "Guan Yu";
    controllers().pet().petList = {general};
    openAs(Constants::LANDLORD);
    choose(3);
    // 86400 a day is 1 each second. After 600 seconds the 100 have become 700; after 1200 it would
    // be 1300, but the work lasted 900, so it stops at 1000.
    tell(Constants::BLEEDBTN, {{ANN, "Ann", {endsIn(900), {Keys::EXP, "100"}, {Keys::LANDOWNER_DAILY_EXP, "86400"}}}});
    EXPECT_TRUE(reads("100"));
    ServerClock::TIME_DELTA += 600;
    frames(2);
    EXPECT_TRUE(reads("04:59"));
    EXPECT_TRUE(reads("700"));
    server.requests();
    // The first tap opens the choice of who learns, and the second one below sends the request.
    // The amount goes on counting in between.
    tapOn("Harvest");
    EXPECT_TRUE(reads("LV:0 Guan Yu"));
    ServerClock::TIME_DELTA += 600;
    frames(2);
    EXPECT_TRUE(reads("1000"));
    tapOn("Harvest");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Op::CG_LANDOWNER_EXTRACT_EXP,
                                                        ByteWriter().write(BOB).write(ANN).writeByte(0).bytes()}}));
    say(Op::GC_LANDOWNER_EXTRACT_EXP_DONE);
    EXPECT_FALSE(reads("LV:0 Guan Yu"));
    EXPECT_EQ(server.requests(), ask(Constants::BLEEDBTN));

    // Ann now comes without a name or an end of work, and the last byte of the request turns from
    // 0 to 1.
    tell(Constants::BLEEDBTN, {{ANN, "", {{Keys::EXP, "50"}}}}); // he has escaped
    tapOn("Harvest");
    tapOn("Harvest");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Op::CG_LANDOWNER_EXTRACT_EXP,
                                                        ByteWriter().write(BOB).write(ANN).writeByte(1).bytes()}}));
}

TEST_F(LandlordsTest, TheChosenGeneralLearns) {
    std::vector<Ref<PetInfoRecord>>& roster = controllers().pet().petList;
    for (const auto& [name, id] : {std::pair("Hero", 1u), {"Guan Yu", 2u}, {"Zhang Fei", 3u}}) {
        roster.push_back(make<PetInfoRecord>());
        roster.back()->name = name;
        roster.back()->petId = {0, id};
    }
    roster.front()->leaderFlag = Keys::LEADER;
    openAs(Constants::LANDLORD);
    choose(3);
    tell(Constants::BLEEDBTN, {{ANN, "Ann", {endsIn(900)}}});
    tapOn("Harvest");
    // A tap on a name just marks it. The last one marked learns, here Zhang Fei with id 3.
    tapOn("LV:0 Guan Yu");
    tapOn("LV:0 Zhang Fei");
    server.requests();
    pass(500);
    tapOn("Harvest");
    EXPECT_EQ(server.requests(),
              (GameServer::Requests{
                  {Op::CG_LANDOWNER_EXTRACT_EXP, ByteWriter().write(Long64{0, 3}).write(ANN).writeByte(0).bytes()}}));
}

TEST_F(LandlordsTest, NamesAreNoMarkup) {
    // The tag, the placeholder and the ampersand could each change if the name were read as markup
    // or as a pattern to fill in. It has to stay as written in the row, the guild line and the
    // log.
    const std::string name = "<b>{0}</b> & co";
    openAs(Constants::FREEDOM);
    tell(Constants::CATCHBTN, {{ANN, name, {{Keys::LANDOWNER_GUILD_NAME, name}}}});
    EXPECT_TRUE(reads(name));
    EXPECT_TRUE(reads("Guild: " + name));
    say(Op::GC_LANDOWNER_LOG, ByteWriter().writeByte(6).writeShort(1).write(ANN).writeUTF(name));
    EXPECT_TRUE(reads(name + " has gone home, with a melon under each arm.\n"));
}

TEST_F(LandlordsTest, AnotherPlayerSeesNothingOfIt) {
    openAs(Constants::LANDLORD);
    // This is the list that a free player sees first, so a leftover would show up below.
    tell(Constants::CATCHBTN, {{ANN, "Ann"}});
    say(Op::GC_LANDOWNER_LOG, ByteWriter().writeByte(6).writeShort(1).write(BOB).writeUTF("Bob"));
    views().landlords().close();
    NotificationBus::clear();
    NotificationBus::endViews();
    openAs(Constants::FREEDOM);
    EXPECT_TRUE(reads("You are: Free"));
    EXPECT_FALSE(reads("Ann"));
    EXPECT_FALSE(reads("Bob has gone home, with a melon under each arm.\n"));
}
