/*
 * Checks when an answer from the server may still open its window. Awaited::onRequest notes what
 * the player has asked for, and takeFor, takeWanted and takeLate judge the answer by what has
 * happened since: windows opened or closed, a battle, typing, a newer request, time passed. The
 * judgement rests on shared state, namely the open windows, the scene type, the stage focus and
 * the clock, so the order of request, deed and pass() is what each test is about.
 */
#include "game/frame/AwaitedWindow.h"

#include "core/config/SceneTypeIds.h"
#include "core/ui/core/WindowView.h"
#include "game/config/OpcodeTable.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"
#include "tests/support/LayersFixture.h"

namespace {

constexpr int LETTERS = 1, PARCELS = 2, BAG = 3; // requests
using Answer = AwaitedWindow<LETTERS>;

// The request number makes each window a type of its own with its own panel id, 901 to 903 here.
template <int ID> struct Mail : WindowView {
    Mail() { window->panelId = 900 + ID; }
    const Ref<BasePanel> window = own<BasePanel>();
};

class AwaitedWindowTest : public LayersFixture {
protected:
    const Single<Mail<LETTERS>> letters{};
    const Single<Mail<PARCELS>> parcels{};
    const Single<Mail<BAG>> bag{};

    // The player asks for his letters somewhere, does something, and the answer comes after five seconds.
    bool opensAfter(const Callback<void()>& deed) {
        Awaited::onRequest(LETTERS);
        // The deed may be empty, as for the player who only waits.
        deed();
        pass(5'000);
        return Answer::takeFor(letters);
    }
};

} // namespace

TEST_F(AwaitedWindowTest, WhoeverHasGoneOnWaitsNoMore) {
    const Ref<TextField> field = make<TextField>();
    field->setEditable(true);
    stage->add(field);
    const auto type = [&] { stage->setFocus(field); };
    // Puts half a second between the request and the deed. That delay marks a deed as the player's
    // own; what happens in the same moment as the request counts as part of it.
    const auto later = [this](const Callback<void()>& deed) {
        // The deed is copied into the new callback, which runs after this call has returned.
        return Callback<void()>([this, deed] {
            pass(500);
            deed();
        });
    };
    struct Case {
        const char* name;
        Callback<void()> deed;
        bool opens;
    };
    const Case cases[] = {
        {"only waits", nullptr, true},
        {"asks once more", later([] { Awaited::onRequest(LETTERS); }), true},
        {"has a look into his bag", later([this] { bag().show(), bag.close(); }), true},
        {"has a look at his old letters", later([this] { letters().show(), letters.close(); }), true},
        {"is in his bag", later([this] { bag().show(); }), false},
        {"is in a battle", later([] { views().curSceneType = SceneTypeIds::BATTLE; }), false},
        {"types", later(type), false},
    };
    for (const Case& the : cases) {
        EXPECT_EQ(opensAfter(the.deed), the.opens) << "who " << the.name;
        // Puts back what the deed has changed. The long pause lets an answer refused in this case
        // be forgotten before the next one.
        bag.close();
        views().curSceneType = 0;
        stage->setFocus(nullptr);
        pass(60'000);
    }

    bag().show();
    EXPECT_TRUE(opensAfter(nullptr)) << "one window may lead to the next";
    // The bag closes together with the request here, but half a second later in the check below;
    // the delay alone turns the result round.
    EXPECT_TRUE(opensAfter([this] { bag.close(); })) << "many a window closes itself with its request";
    bag().show();
    EXPECT_FALSE(opensAfter(later([this] { bag.close(); }))) << "the player has closed it himself";
}

TEST_F(AwaitedWindowTest, OfTwoWindowsTheLastOneOpens) {
    Awaited::onRequest(PARCELS);
    pass(1'000);
    Awaited::onRequest(LETTERS);
    pass(4'000);
    // Both answers take five seconds. The parcels are refused because the letters were asked for
    // after them, and the letters still open a second later.
    EXPECT_FALSE(AwaitedWindow<PARCELS>::takeFor(parcels));
    pass(1'000);
    EXPECT_TRUE(Answer::takeFor(letters));

    Awaited::onRequest(LETTERS);
    pass(1'000);
    Awaited::onRequest(BAG); // which the server may also open by itself
    pass(4'000);
    EXPECT_FALSE(Answer::takeFor(letters));
    pass(1'000);
    // False means that the answer is not late, so the bag may open.
    EXPECT_FALSE(AwaitedWindow<BAG>::takeLate(bag));
}

// Two messages fill the window, and the player has tapped twice.
TEST_F(AwaitedWindowTest, AWindowThatHasBeenClosedStaysClosedWhenTheSecondTapIsAnswered) {
    using Rest = AwaitedWindow<PARCELS>;
    // One tap sends two requests, one for each message that fills the window.
    const auto ask = [this] {
        Awaited::onRequest(LETTERS);
        Awaited::onRequest(PARCELS);
        pass(1'000);
    };
    ask();
    ask();
    EXPECT_TRUE(Answer::takeFor(letters));
    letters().show();
    // The window is open by now, so the second message may fill it although it belongs to another
    // request.
    EXPECT_TRUE(Rest::takeFor(letters));
    pass(500);
    letters.close();
    pass(500);
    // These answer the second tap, which came before the window was closed, so they must not bring
    // it back.
    EXPECT_FALSE(Answer::takeFor(letters));
    EXPECT_FALSE(Rest::takeFor(letters));
    ask();
    EXPECT_TRUE(Answer::takeFor(letters)) << "the player asks anew";
}

TEST_F(AwaitedWindowTest, AnAnswerThatComesTooLateOpensNothingWithItsOtherPartsEither) {
    EXPECT_FALSE(opensAfter([this] {
        pass(500);
        bag().show();
    }));
    bag.close();
    // Closing the bag does not revive the missed request: further parts are refused too, and
    // takeLate reports them as late until the player asks again.
    EXPECT_FALSE(Answer::takeFor(letters));
    EXPECT_FALSE(Answer::takeWanted());
    EXPECT_TRUE(Answer::takeLate(letters));
    Awaited::onRequest(LETTERS);
    EXPECT_TRUE(Answer::takeFor(letters)) << "the player asks anew";
}

TEST_F(AwaitedWindowTest, WhatNobodyHasAskedForOpensWhereThereIsNoWindow) {
    EXPECT_TRUE(Answer::takeFor(letters));
    // takeFor lets an unasked message open a window when none is open, whereas takeWanted insists
    // on a request.
    EXPECT_FALSE(Answer::takeWanted());
    letters().show();
    EXPECT_TRUE(Answer::takeFor(letters)) << "an open window is told of everything";
    letters.close();
    EXPECT_FALSE(Answer::takeFor(letters)) << "what was on its way does not open it again";
    // After ten seconds the closing no longer counts, and an unasked message may open the window
    // again.
    pass(10'000);
    EXPECT_TRUE(Answer::takeFor(letters));
    bag().show();
    EXPECT_FALSE(Answer::takeFor(letters));
    EXPECT_FALSE(Answer::takeLate(letters)) << "some things show at once, whatever is open";
}

TEST_F(AwaitedWindowTest, ABuildingOpensItsWindowAgain) {
    using Building = AwaitedWindow<OpcodeTable::CG_CLICK_BUILDING>;
    for (int i = 0; i < 2; ++i) {
        // The first answer uses up the request, so the second round needs a new one; it also
        // overrides that the window was closed a moment ago.
        Awaited::onRequest(OpcodeTable::CG_CLICK_BUILDING);
        pass(1'000);
        EXPECT_TRUE(Building::takeFor(letters));
        letters().show();
        letters.close();
        EXPECT_FALSE(Building::takeFor(letters)) << "nobody has gone there again";
    }
}

TEST_F(AwaitedWindowTest, OfTwoBuildingsTheSecondOneOpensOverTheFirst) {
    using Place = AwaitedWindow<OpcodeTable::CG_CLICK_BUILDING>;
    Awaited::onRequest(OpcodeTable::CG_CLICK_NPC_FUNC); // a talk counts as one
    pass(1'000);
    Awaited::onRequest(OpcodeTable::CG_CLICK_BUILDING);
    pass(4'000);
    EXPECT_TRUE(Place::takeFor(letters));
    letters().show();
    pass(1'000);
    // Ordinary requests give way to the newest. Here the talk and the building both stay valid, so
    // the second answer opens even over the first window.
    EXPECT_TRUE(Place::takeFor(parcels));
}

TEST_F(AwaitedWindowTest, APageThatComesLateDoesNotOpenItsWindowOverABuilding) {
    letters().show();
    Awaited::onRequest(LETTERS); // the next page
    pass(500);
    letters.close();
    pass(500);
    Awaited::onRequest(OpcodeTable::CG_CLICK_BUILDING);
    pass(500);
    // Closing the letters and asking for a building each speak against the late page.
    EXPECT_FALSE(Answer::takeFor(letters));
}

// Most things that are used open no window, so their requests stay without the answer that somebody waits for here.
TEST_F(AwaitedWindowTest, WhatATalkOrABuildingLeadsToIsNoLateAnswer) {
    for (const int way : {OpcodeTable::CG_CLICK_NPC_FUNC, OpcodeTable::CG_CLICK_BUILDING}) {
        bag().show();
        Awaited::onRequest(LETTERS);
        pass(1'000);
        // Closing the bag a second after the request would make the answer a late one. The talk or
        // building asked for since then takes its place, so the window opens as if freshly
        // requested.
        bag.close();
        pass(10'000);
        Awaited::onRequest(way);
        EXPECT_FALSE(Answer::takeLate(letters));
        EXPECT_TRUE(Answer::takeFor(letters));
    }
}
