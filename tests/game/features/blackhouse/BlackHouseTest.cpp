/*
 * Plays runs through the haunted house: messages are written byte by byte and go through the real
 * handlers, taps fall on pictures found on the stage, and the requests are compared as text. A
 * turn goes from the white die over the walk and the card to the values the card brings, and
 * perhaps to a ghost. Many tests let a message arrive in the middle of this and check that the
 * turn still ends once, with the right values and a white die to throw. Pictures and texts are
 * searched for because the animations take their own time.
 */
#include "core/data/BitSet.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseDiceRoll.h"
#include "game/features/blackhouse/BlackHouseMapView.h"
#include "game/features/blackhouse/BlackHouseMessageHandlers.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/PendingRequest.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

#include <climits>
#include <numeric>

namespace {

using Constants = BlackHouseConstants;
using Values = std::map<int, int>;

// The player stands in the house, with 5 spirits and 2 black dice.
class BlackHouseTest : public PackFixture {
protected:
    // The test at the door passes false, as it has to choose the order of the first messages
    // itself.
    explicit BlackHouseTest(bool isInside = true) {
        views().stageLayers = layers;
        if (isInside)
            enter();
    }

    // The body is read as it comes from the line, so each helper below must write its fields in
    // the order in which the handler reads them.
    static void say(int opcode, const ByteWriter& body = {}) {
        GameServer::say<BlackHouseMessageHandlers>(opcode, body);
    }
    static void tellRole() {
        say(OpcodeTable::GC_BLACK_HOUSE_ROLE_INFO,
            ByteWriter().writeInt(5).writeInt(2).writeInt(0).writeByte(0).writeShort(0));
    }
    static void enter(int state = 0) {
        tellRole();
        showRoad(state);
    }
    // The road has 20 fields, numbered 0 to 19, all empty. A state of 0 stands for a run that is
    // still going on.
    static void showRoad(int state = 0) {
        say(OpcodeTable::GC_BLACK_HOUSE_ROAD,
            ByteWriter().writeShort(20).writeBytes(Bytes(20)).writeInt(state).writeInt(0));
    }
    // With needsDice the card waits for the black dice to be thrown; without it, it can be closed
    // directly.
    static void writeCard(ByteWriter& body, const std::string& name, int kind = Constants::CARD_EVENT,
                          bool needsDice = false) {
        body.writeInt(kind).writeUTF(name).writeUTF("").writeUTF("").writeByte(needsDice).writeShort(0);
    }
    // The count comes first, then each key as a short and its value as text.
    static void writeValues(ByteWriter& body, const Values& values) {
        body.writeShort(int(values.size()));
        for (const auto& [key, value] : values)
            body.writeShort(key).writeUTF(std::to_string(value));
    }
    // The defaults make a valid turn, so a test names just the part that matters to it.
    struct Turn {
        int steps = 1, target = 1, total = 3;
        Values values{};
        std::string ghost{};
    };
    // The player throws, and finds a card called "Room".
    static void throwDie(const Turn& turn) {
        ByteWriter body;
        body.writeInt(turn.steps).writeInt(turn.target).writeInt(0);
        writeCard(body, "Room", Constants::CARD_ITEM, true);
        body.writeShort(1).writeInt(turn.total).writeInt(7).writeUTF("").writeUTF("").writeUTF("").writeBoolean(false);
        writeValues(body, turn.values);
        // The number of ghosts, 0 or 1; the fields of a ghost may follow only after a 1, or the
        // message would no longer fit its count.
        body.writeShort(!turn.ghost.empty());
        if (!turn.ghost.empty())
            body.writeUTF(turn.ghost).writeUTF("").writeUTF("").writeUTF("").writeByte(1);
        say(OpcodeTable::GC_BLACK_HOUSE_ROOM_INFO, body);
    }
    static void setRuns(int times) { // that he may begin today
        const auto runs = make<DailyCounterRecord>();
        runs->dataType = DailyCounterTypes::BLACKHOUSE;
        runs->times = times;
        controllers().dailyCounter().updateCounter(runs);
    }
    static void startFight(const std::string& boss) {
        say(OpcodeTable::GC_BLACK_HOUSE_BOSS_INFO,
            ByteWriter().writeInt(6).writeInt(2).writeUTF("oldlantern").writeUTF(boss));
    }
    // The values are those the round leaves behind; the window shows them when the dice have come
    // to rest.
    static void playRound(int result, const Values& values = {}) {
        ByteWriter body;
        body.writeInt(result).writeUTF("").writeInt(3).writeInt(1);
        writeValues(body, values);
        say(OpcodeTable::GC_BLACK_HOUSE_BATTLE_DICE, body);
    }
    static void tellStory(const std::string& name) {
        ByteWriter card;
        writeCard(card, name, Constants::CARD_START);
        say(OpcodeTable::GC_BLACK_HOUSE_EVENT_CARD, card);
    }
    static void endRun() {
        ByteWriter body;
        body.writeByte(0).writeUTF("A chest");
        writeCard(body, "Dawn", Constants::CARD_OVER);
        say(OpcodeTable::GC_BLACK_HOUSE_FINISH_NOBONUS, body);
    }

    // Searches depth first and gives back the first match, or null. A hidden sprite is passed over
    // with all that is in it, so a picture counts only if its parents below the starting point are
    // visible too.
    Ref<DisplayObject> findPicture(const std::string& name, Sprite* in = nullptr) const {
        for (const Ref<DisplayObject>& child : (in ? in : stage.get())->children()) {
            const auto bitmap = child.as<Bitmap>();
            if (!child->visible())
                continue;
            // The picture is tested for null first: a name that is not loaded could otherwise
            // match an empty bitmap.
            if (bitmap && bitmap->picture() && bitmap->picture() == ResourceStore::getImgData(name))
                return child;
            if (const auto sprite = child.as<Sprite>())
                if (const Ref<DisplayObject> found = findPicture(name, sprite.get()))
                    return found;
        }
        return nullptr;
    }
    void tapPicture(const std::string& name) {
        const Ref<DisplayObject> picture = findPicture(name);
        // Ends this helper but not the test, which goes on after the failure.
        ASSERT_TRUE(picture) << name;
        const Rect place = picture->bounds();
        tap({place.x + place.width / 2, place.y + place.height / 2});
    }
    // Moves the time on in steps of a second, 30 at most, and stops as soon as the picture is
    // there. So the tests need not know how long a walk or a throw takes.
    void waitFor(const std::string& picture) {
        for (int second = 0; second < 30 && !findPicture(picture); ++second)
            pass(1000);
        ASSERT_TRUE(findPicture(picture)) << picture;
    }
    // Throws the dice for the card that shows, and closes it.
    void playCard() {
        waitFor(BLACK_DIE);
        pass(1000);
        tapPicture(BLACK_DIE);
        closeCard();
    }
    void closeCard() {
        waitFor(CLOSE);
        pass(1000);
        tapPicture(CLOSE);
        // Lets the card finish closing, since the turn goes on only after that.
        pass(1100);
    }
    // The white die can be seen only when no turn, card or fight is in the way, so it stands for a
    // game that goes on.
    void expectPlayable() { EXPECT_TRUE(findPicture(WHITE_DIE)); }

    static constexpr const char *WHITE_DIE = "blackhouse_btn1", *BLACK_DIE = "blackhouse_btn2",
                                *CLOSE = "blackhouse_close";
    GameServer server;
};

// He has not been there yet.
struct BlackHouseDoorTest : BlackHouseTest {
    BlackHouseDoorTest() : BlackHouseTest(false) {}
};

} // namespace

// Tries each total that can be thrown with 1 to 12 dice of both kinds. Two dice with faces from 0
// to 2, for example, give 0 to 4; the faces must be as many as the dice, add up to the total and
// stay in their range.
TEST(BlackHouseDice, FacesAddUpToWhatTheServerHasThrown) {
    struct {
        int least, most;
    } const kinds[] = {{0, 2}, {1, 6}};
    for (const auto [least, most] : kinds)
        for (int dice = 1; dice <= 12; ++dice)
            for (int total = dice * least; total <= dice * most; ++total) {
                const std::vector<int> faces = BlackHouseDiceRoll::splitTotal(total, dice, least, most);
                EXPECT_EQ(int(faces.size()), dice);
                EXPECT_EQ(std::accumulate(faces.begin(), faces.end(), 0), total);
                for (const int face : faces)
                    EXPECT_TRUE(face >= least && face <= most) << face;
            }
}

TEST_F(BlackHouseDoorTest, WhatIsToldBeforeTheFirstVisitCounts) {
    // Road and fight come before the role here, the reverse of enter(). Both have to be kept until
    // the role opens the house.
    showRoad();
    startFight("Wisp");
    EXPECT_FALSE(reads("Wisp"));
    tellRole();
    EXPECT_TRUE(reads("Wisp"));
    playRound(Constants::RESULT_SELF_WIN);
    waitFor(WHITE_DIE);
    // The road told at the very beginning is there once the fight is over.
    EXPECT_TRUE(findPicture("blackhouse_roadDefault"));
}

TEST_F(BlackHouseTest, ATurnBringsWhatTheCardSays) {
    tapPicture(WHITE_DIE);
    // The second tap comes before any answer and must not send another throw.
    tapPicture(WHITE_DIE);
    EXPECT_EQ(server.asked(), "1210()");
    throwDie({.values = {{Constants::ROLE_HP, 4}, {Constants::ROLE_DICE, 3}}});
    EXPECT_FALSE(findPicture(WHITE_DIE));
    playCard();
    EXPECT_TRUE(reads("× 4"));
    EXPECT_TRUE(reads("× 3"));
    // The field reached shows the kind of card that was found there.
    EXPECT_TRUE(findPicture("blackhouse_roadItem"));
    expectPlayable();
}

TEST_F(BlackHouseTest, NoThrowEndsTheRunForGood) {
    // Each turn breaks one limit: fields end at 19, so 20 is just past the last, and INT_MAX would
    // overflow if anything were added to it. A die shows 1 to 6 steps, and two dice with faces up
    // to 2 cannot make 5.
    const Turn turns[] = {{.target = -1}, {.target = 20}, {.target = INT_MAX}, {.steps = 7},
                          {.steps = 0},   {.total = 5},   {.total = -1}};
    for (const Turn& turn : turns) {
        // All are played in one run, so a bad throw must also leave the next one possible.
        throwDie(turn);
        playCard();
        expectPlayable();
    }
}

TEST_F(BlackHouseTest, WhatIsBoughtAfterACardStays) {
    throwDie({.values = {{Constants::ROLE_HP, 4}}, .ghost = "Wisp"});
    playCard();
    // Bought while the turn is still going on. The card's 4 has been counted already and must not
    // come back over the 6 when the ghost is sent away.
    say(OpcodeTable::GC_BLACK_HOUSE_HP, ByteWriter().writeInt(6));
    pass(2500);
    tapOn("Later");
    EXPECT_EQ(server.asked(), "1211(0)");
    pass(1500);
    EXPECT_TRUE(reads("× 6"));
    expectPlayable();

    ByteWriter card; // a card between two turns brings back neither the values nor the ghost
    writeCard(card, "News");
    say(OpcodeTable::GC_BLACK_HOUSE_EVENT_CARD, card);
    closeCard();
    pass(3000);
    EXPECT_TRUE(reads("× 6"));
    EXPECT_FALSE(reads("Wisp"));
}

TEST_F(BlackHouseTest, TheDieIsThrownAgainOnlyAfterTheTurn) {
    tapPicture(WHITE_DIE);
    // Waiting alone does not free the die: without an answer the throw is still on its way.
    pass(3000); // on a slow line
    tapPicture(WHITE_DIE);
    EXPECT_EQ(server.asked(), "1210()");
    // A new road is an answer too, and frees it.
    showRoad(); // the server has put him elsewhere
    pass(500);
    tapPicture(WHITE_DIE);
    EXPECT_EQ(server.asked(), "1210()");
}

TEST_F(BlackHouseTest, WhoeverThrowsTwiceLosesNothing) {
    throwDie({.target = 1, .values = {{Constants::ROLE_HP, 9}}});
    pass(500);
    // The second throw arrives during the first. The first is closed at once, which is why its 9
    // spirits show before any card is played, and only one card is left to play.
    throwDie({.target = 2});
    EXPECT_TRUE(reads("× 9"));
    playCard();
    expectPlayable();
}

TEST_F(BlackHouseTest, ACardThatIsClosingEndsNoTurn) {
    tellStory("Once upon a time");
    waitFor(CLOSE);
    pass(1000);
    tapPicture(CLOSE);
    // The old card is still closing. Its end must not be taken for the end of this turn, or the
    // new card would be gone before its dice are thrown.
    throwDie({.values = {{Constants::ROLE_HP, 4}}});
    playCard();
    EXPECT_TRUE(reads("× 4"));
    expectPlayable();
}

TEST_F(BlackHouseTest, ACardOnTheWayEndsTheWalk) {
    throwDie({.steps = 6, .target = 19, .values = {{Constants::ROLE_HP, 4}}});
    // He is still on his way to field 19 when the news comes.
    pass(4000);
    tellStory("News");
    closeCard();
    // The card has broken off the walk, but what the turn brings is still counted.
    EXPECT_TRUE(reads("× 4"));
    expectPlayable();
    // Longer than the rest of the walk, so that a step left over would show itself now.
    pass(10'000);
    expectPlayable();
}

TEST_F(BlackHouseTest, WhoeverHasLeftIsAskedNothing) {
    tapPicture("component_close_btn_down");
    // Both messages come when the house is closed. They must neither open a window now nor wait
    // for the next visit.
    say(OpcodeTable::GC_BLACK_HOUSE_SELECT_BONUS);
    say(OpcodeTable::GC_BLACK_HOUSE_TEXT, ByteWriter().writeInt(0).writeUTF("3 silver ore"));
    EXPECT_FALSE(reads("Open the riddle box"));
    EXPECT_FALSE(reads("One chest"));
    enter();
    EXPECT_FALSE(reads("Open the riddle box"));
    EXPECT_FALSE(reads("One chest"));
    // The same message does open the box while he is inside, so the silence before was due to his
    // absence.
    say(OpcodeTable::GC_BLACK_HOUSE_SELECT_BONUS);
    EXPECT_TRUE(reads("Open the riddle box"));
}

TEST_F(BlackHouseTest, AnotherBoardEndsTheTurn) {
    throwDie({.values = {{Constants::ROLE_HP, 9}}, .ghost = "Wisp"});
    // The card is open and its dice not yet thrown when the new road comes. The values are taken
    // over, the ghost is not.
    waitFor(BLACK_DIE);
    showRoad();
    EXPECT_TRUE(reads("× 9"));
    expectPlayable();
    pass(5000);
    EXPECT_FALSE(reads("Wisp"));

    // The same again, but later in the turn: the card is closed, and the ghost is just being
    // announced.
    throwDie({.ghost = "Wisp"});
    playCard(); // the omens flash
    showRoad();
    pass(5000);
    EXPECT_FALSE(reads("Wisp"));
}

TEST_F(BlackHouseTest, SpiritsAreBoughtUpToTheHighest) {
    tapPicture("blackhouse_plus"); // not before the day's runs are known
    setRuns(1);
    tapPicture("blackhouse_plus");
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1241()");
    // 20 is the highest, so the plus no longer asks.
    say(OpcodeTable::GC_BLACK_HOUSE_HP, ByteWriter().writeInt(20));
    pass(500);
    tapPicture("blackhouse_plus");
    EXPECT_FALSE(reads("Yes"));
    throwDie({});
    // Neither during a turn nor after it may the plus send anything.
    tapPicture("blackhouse_plus");
    playCard();
    tapPicture("blackhouse_plus");
    EXPECT_EQ(server.asked(), "");
}

TEST_F(BlackHouseTest, NoRunIsGivenUpUnasked) {
    // A run that is over and paid out has no question, and the request goes out with the first
    // tap. The other two ask first, each in its own words.
    struct {
        int state;
        const char* question;
    } const runs[] = {{0, "This run is not over yet. Leave it, and begin a new one?"},
                      {Constants::FINISH_NOBONUS, "Your chest is still unopened. Leave it, and begin a new run?"},
                      {Constants::FINISH, nullptr}};
    setRuns(1);
    for (const auto& [state, question] : runs) {
        showRoad(state);
        tapOn("Begin anew");
        if (question) {
            EXPECT_TRUE(reads(question));
            tapOn("No");
            pass(500);
            // "No" leaves the run as it is; the request may come only from "Yes" in the second
            // round of taps.
            EXPECT_EQ(server.asked(), "");
            tapOn("Begin anew");
            tapOn("Yes");
            pass(500);
        }
        EXPECT_EQ(server.asked(), "1222()");
    }
}

TEST_F(BlackHouseTest, ARunThatHasJustBegunStays) {
    setRuns(2);
    showRoad(Constants::FINISH);
    tapOn("Begin anew");
    pass(1000); // the server thinks
    // The first request is unanswered, so this tap is ignored although a second run would be left
    // for today.
    tapOn("Begin anew");
    setRuns(1);
    showRoad();
    // The new run is on the road by now. This tap can only bring up the question, and nothing more
    // is sent.
    tapOn("Begin anew");
    EXPECT_EQ(server.asked(), "1222()");
}

TEST_F(BlackHouseTest, AsMuchAsSomebodyHasWonCanBeRead) {
    std::string reward;
    // Twenty entries make a text far longer than usual, which must still fit into the width of
    // 960.
    for (int i = 1; i <= 20; ++i)
        reward += std::to_string(i) + " silver ore, ";
    say(OpcodeTable::GC_BLACK_HOUSE_TEXT, ByteWriter().writeInt(0).writeUTF(reward));
    ASSERT_TRUE(reads(reward));
    const Rect place = find(reward)->bounds();
    EXPECT_GE(place.x, 0);
    EXPECT_LE(place.x + place.width, 960);
}

TEST_F(BlackHouseTest, ASteadyHandIsPaidForUntilItIsSwitchedOff) {
    controllers().right().rightFlags.set(FunctionRightIds::BLACK_HOUSE_FULL_DICE);
    // He was let in by the constructor before he had the right, so the house is told again.
    enter();
    tapOn("Steady hand");
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1242(,1)");
    // The server's word, not the tap, switches the button over to its other label.
    say(OpcodeTable::GC_BLACK_HOUSE_FULL_DICE_STATE, ByteWriter().writeByte(1));
    pass(500);
    tapOn("Steady, 5 gold");
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1242(,0)");
}

TEST_F(BlackHouseTest, AGhostWaitsForTheEndOfTheTurn) {
    throwDie({});
    // The fight begins in the middle of a turn and must wait until its card is closed.
    startFight("Wisp");
    pass(1000);
    EXPECT_FALSE(findPicture("blackhouse_bluebg"));
    playCard();
    EXPECT_TRUE(findPicture("blackhouse_bluebg"));
    EXPECT_TRUE(reads("Wisp"));
    tapPicture(BLACK_DIE);
    tapPicture(BLACK_DIE);
    // Two taps, one request, as with the white die.
    EXPECT_EQ(server.asked(), "1212()");
    // A refusal frees the dice, so that the round can be thrown after all.
    PendingRequest::onRefusal();
    tapPicture(BLACK_DIE);
    EXPECT_EQ(server.asked(), "1212()");
}

TEST_F(BlackHouseTest, ARunEndsAfterTheLastRound) {
    startFight("Wisp");
    playRound(Constants::RESULT_SELF_WIN, {{Constants::BOSS_HP, 0}, {Constants::ROLE_HP, 3}});
    // The end of the run arrives while the dice of the last round still roll. A second later
    // neither the card nor the 3 spirits may show; both come when the round is over.
    endRun();
    pass(1000);
    EXPECT_FALSE(reads("Dawn"));
    EXPECT_TRUE(reads("× 5"));
    waitFor(CLOSE);
    EXPECT_TRUE(reads("× 3"));
    EXPECT_TRUE(reads("Dawn"));

    // Nothing of the old ending may be left: this fight is won too, and the white die returns
    // instead of the card.
    enter(); // he begins anew: this ghost does not end the run
    startFight("Wisp");
    playRound(Constants::RESULT_SELF_WIN);
    waitFor(WHITE_DIE);
    EXPECT_FALSE(reads("Dawn"));
}

TEST_F(BlackHouseTest, NothingFollowsFromAFightThatWasLeft) {
    startFight("Wisp");
    playRound(Constants::RESULT_SELF_WIN, {{Constants::ROLE_HP, 1}});
    pass(500);
    // He leaves while the dice roll, so the round he leaves must not bring its 1 spirit later.
    tapPicture("component_close_btn_down");
    EXPECT_EQ(server.asked(), "1214()");
    EXPECT_FALSE(reads("Spirits"));
    enter();
    startFight("Old Lantern");
    // Far longer than a round takes. If the old one were still running, it would end the new fight
    // or change the 5 spirits in this time.
    pass(20'000);
    EXPECT_TRUE(reads("Old Lantern"));
    EXPECT_TRUE(reads("× 5"));
}

TEST_F(BlackHouseTest, MoreChestsArePaidForByThoseWhoMay) {
    BitSet& rights = controllers().right().rightFlags;
    endRun();
    closeCard();
    EXPECT_TRUE(reads("One chest"));
    // The offer of two chests depends on a right that he does not have yet.
    EXPECT_FALSE(reads("Two, for 20 gold"));

    rights.set(FunctionRightIds::BLACK_HOUSE_DOUBLE_BONUS);
    // The road tells of an unopened chest, and the card kept from endRun comes up again, to be
    // closed before the chests are offered.
    showRoad(Constants::FINISH_NOBONUS); // the server has kept the run, and the client its card
    closeCard();
    // Three chests need more than the right to two.
    EXPECT_FALSE(reads("Three, for 50 gold"));
    tapOn("Two, for 20 gold");
    tapOn("No");
    pass(500);
    EXPECT_EQ(server.asked(), "");
    tapOn("Two, for 20 gold");
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1240(,2)");
    // Once the choice is sent, the offers are gone and no second one can be made.
    EXPECT_FALSE(reads("One chest"));
}

TEST_F(BlackHouseTest, AChestWithoutItsCardCanBeOpened) {
    // No endRun came before, so there is no card to show, and the box itself has to lead on.
    showRoad(Constants::FINISH_NOBONUS);
    EXPECT_FALSE(findPicture(WHITE_DIE));
    tapPicture("blackhouse_box");
    EXPECT_EQ(server.asked(), "1213()");
    // The text of the prize is the answer to 1213, and the choice of chests comes with it.
    say(OpcodeTable::GC_BLACK_HOUSE_TEXT, ByteWriter().writeInt(0).writeUTF("3 silver ore"));
    EXPECT_TRUE(reads("3 silver ore"));
    tapOn("One chest");
    EXPECT_EQ(server.asked(), "1240(,1)");
}
