/*
 * Turns a prize wheel by the server's messages and the player's taps, and checks where a prize
 * ends up and which requests go out. The constructor sends the prizes before it opens the view,
 * then measures the middle of the wheel, from which taps are aimed and directions are read. A
 * round runs as start, tap and hit, where the hit names the prize. Asking the server for its
 * requests also empties its list, so an expectation covers only what was sent since the last one.
 */
#include "game/config/OpcodeTable.h"
#include "game/features/goddart/GodDartMapView.h"
#include "game/features/goddart/GodDartMessageHandlers.h"
#include "game/frame/PendingRequest.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/DigitNumber.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

#include <cmath>
#include <numbers>

namespace {

const std::vector<int> PRIZES = {1, 2, 3, 4, 5, 6};

// The player stands before a wheel with the prizes from 1 to 6.
class GodDartTest : public PackFixture {
protected:
    GodDartTest() {
        views().stageLayers = layers;
        tellInfo(); // the button of the HUD comes first
        views().godDartMap().show();
        middle = findPicture("goddart_1")->parent()->parent()->toStage({});
    }

    static void say(int opcode, const ByteWriter& body = {}) { GameServer::say<GodDartMessageHandlers>(opcode, body); }
    static void tellInfo() {
        ByteWriter body;
        body.writeInt(0).writeInt(5).writeInt(1).writeInt(10).writeShort(int(PRIZES.size()));
        for (const int prize : PRIZES)
            body.writeInt(prize);
        say(OpcodeTable::GC_GOD_DART_INFO, body.writeInt(0).writeInt(0));
    }
    static void start(int result = 1) { say(OpcodeTable::GC_THROW_DART_START, ByteWriter().writeInt(result)); }
    static void hit(int prize) { say(OpcodeTable::GC_THROW_DART_RESULT, ByteWriter().writeInt(prize).writeInt(0)); }

    // Goes depth first and returns the first number that consists of just this one picture, or
    // null when there is none. Callers that go on to its parent therefore need the picture on the
    // stage.
    Ref<DigitNumber> findPicture(const std::string& name, Sprite* in = nullptr) const {
        for (const Ref<DisplayObject>& child : (in ? in : stage.get())->children()) {
            if (const auto number = child.as<DigitNumber>(); number && number->pictures() == std::vector{name})
                return number;
            if (const auto sprite = child.as<Sprite>())
                if (const Ref<DigitNumber> found = findPicture(name, sprite.get()))
                    return found;
        }
        return nullptr;
    }
    // Degrees, seen from the middle of the wheel.
    double directionOf(int prize) const {
        const Point place = findPicture("goddart_" + std::to_string(prize))->parent()->toStage({});
        return direction(place - middle);
    }
    static double direction(Point from) { return std::atan2(from.y, from.x) * 180 / std::numbers::pi; }
    Point at(double degrees) const {
        const double angle = degrees * std::numbers::pi / 180;
        return middle + Point{130 * std::cos(angle), 130 * std::sin(angle)};
    }

    Point middle;
    GameServer server;
};

} // namespace

TEST_F(GodDartTest, ThePrizeLiesBelowTheDart) {
    for (const int prize : PRIZES)
        for (int degrees = -175; degrees < 180; degrees += 10) {
            tellInfo();
            start();
            tap(at(degrees));
            hit(prize);
            // The remainder folds the difference into the range from -180 to 180: 178 and -178 are
            // 4 degrees apart here, not 356.
            EXPECT_NEAR(std::remainder(directionOf(prize) - degrees, 360), 0, 4) << prize << " at " << degrees;
        }
}

TEST_F(GodDartTest, EachStartIsOneThrow) {
    tap(at(0));
    start(0);
    tap(at(0));
    EXPECT_EQ(server.asked(), "");
    tapOn("Spin");
    pass(1000);
    tapOn("Spin"); // the server has not answered yet
    EXPECT_EQ(server.asked(), "1376()");
    // A start with 0 allows no throw, but it ends the wait for an answer, so the next Spin is sent
    // again.
    start(0);
    tapOn("Spin");
    start();
    tap(at(0));
    tap(at(100));
    EXPECT_EQ(server.asked(), "1376() 1368()");
    hit(2);
    tap(at(0));
    EXPECT_NEAR(directionOf(2), 100, 4); // where he has tapped last
    tapOn("Once more");
    EXPECT_EQ(server.asked(), "1369()");
}

TEST_F(GodDartTest, NobodyLeavesATurningWheel) {
    start();
    tapOn("Festivals");
    EXPECT_TRUE(reads("Throws"));
    EXPECT_EQ(server.asked(), "");
    hit(3); // by itself
    // Without a tap the prize comes to rest at 0 degrees, to the right of the middle.
    EXPECT_NEAR(directionOf(3), 0, 1);
    tapOn("Festivals");
    EXPECT_FALSE(reads("Throws"));
    EXPECT_EQ(server.asked(), "1370()");

    views().godDartMap().show();
    start();
    // The end of the festival closes the view even while the wheel turns, which the player's own
    // tap above could not do.
    say(OpcodeTable::GC_GOD_DART_END);
    EXPECT_FALSE(reads("Throws"));
}

TEST_F(GodDartTest, AThrowWithoutAnAnswerHoldsNobody) {
    start();
    tap(at(0));
    // The refusal frees the throw that was waiting, so the same tap is sent a second time without
    // a new start.
    PendingRequest::onRefusal();
    tap(at(0));
    EXPECT_EQ(server.asked(), "1368() 1368()");
    tapOn("Festivals");
    EXPECT_TRUE(reads("Throws"));
    pass(6000);
    tapOn("Festivals");
    EXPECT_FALSE(reads("Throws"));
}
