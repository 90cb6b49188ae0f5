/*
 * Sends presses, moves and releases to the stage and compares the calls that reach small test
 * areas. Each area appends its name and the call to one list shared through the fixture; heard()
 * returns that list and empties it, so the order of checks matters within a test. The areas differ
 * only in the interfaces they implement, and by these the dispatcher picks who gets a click, a
 * press, a drag or a tip. Time moves by the lengths given to tap() and pass(), which decide
 * whether two taps belong together.
 */
#include "core/interactive/MouseDispatcher.h"

#include "core/ani/AnimationFile.h"
#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/interactive/keyboard/KeyboardShortcuts.h"
#include "core/load/ResourceLoader.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/WaitFor.h"

namespace {

// An area that writes down what reaches it.
class Area : public Sprite {
public:
    Area(std::string name, std::vector<std::string>& heard, const Rect& rect = {100, 100, 200, 100})
        : name(std::move(name)), heard(heard) {
        // The rectangle is what the pointer can hit. Tests clear it when only a child is to be
        // hit.
        drawing().fill(0, 0).rect(rect);
    }

    const std::string name;

protected:
    void hear(const std::string& what) { heard.push_back(name + " " + what); }

private:
    std::vector<std::string>& heard;
};

struct Ground : Area {
    using Area::Area;
};

struct Plate : Area, IClickable {
    using Area::Area;
    void onClick() override {
        hear("click");
        // Set anew at each click: true ends the search for receivers, false lets the next
        // clickable below have the tap as well.
        MouseDispatcher::hold = !letsThrough;
    }
    bool letsThrough = false;
};

struct Blocker : Area, IMouseBlocker {
    using Area::Area;
};

struct Curtain : Blocker, IPassThroughBlocker {
    using Blocker::Blocker;
    bool passThrough() override { return open; }
    bool open = true;
};

struct DoublePlate : Area, IDoubleClickable {
    using Area::Area;
    void doubleClick() override { hear("double"); }
};

struct Pressed : Area, IPressable {
    using Area::Area;
    void onPress() override { hear("press"); }
    bool pressEnabled() override { return enabled; }
    bool enabled = true;
};

struct Hint : Area, ILongPressTip {
    using Area::Area;
    void showLongPressTip() override { hear("tip"); }
    void hideLongPressTip() override { hear("release"); }
};

// A list that is dragged, and a row of it.
struct ScrollList : Area, IPressable, IDraggable {
    using Area::Area;
    // Taking the drag focus here is what makes later moves and the release arrive as onDragMove()
    // and onDragEnd().
    void onPress() override { MouseDispatcher::setDragFocus(this); }
    bool pressEnabled() override { return true; }
    void onDragMove() override { hear("move"); }
    void onDragEnd() override { hear("end"); }
};

struct Row : Plate, IDragScrollSurface {
    using Plate::Plate;
};

class MouseDispatcherTest : public LayersFixture {
protected:
    using Heard = std::vector<std::string>;

    // An area on top of those there are, or in one of them.
    template <class T> Ref<T> put(const std::string& name, Sprite* in = nullptr) {
        // The area keeps a reference to heard_, so it must not be called once the fixture is gone.
        const Ref<T> area = make<T>(name, heard_);
        (in ? *in : StageLayers::prompt()).add(area);
        return area;
    }

    Heard heard() { return std::exchange(heard_, {}); }

    // Lies inside the default rectangle, which spans 100 to 300 across and 100 to 200 down.
    static constexpr Point SPOT{150, 150};

private:
    Heard heard_;
};

} // namespace

TEST_F(MouseDispatcherTest, TapsLastAtMost300Milliseconds) {
    put<Plate>("key");
    // The limit itself still counts: 300 ms gives one click, 301 ms gives none.
    const std::pair<double, size_t> cases[] = {{0, 1}, {120, 1}, {300, 1}, {301, 0}, {2000, 0}};
    for (const auto& [held, clicks] : cases) {
        tap(SPOT, held);
        EXPECT_EQ(heard().size(), clicks) << held << " ms";
    }
}

TEST_F(MouseDispatcherTest, QuickTapsOnOneSpotAllClick) {
    const Ref<Plate> ground = put<Plate>("ground");
    for (const bool takesPointer : {true, false}) { // scenes do not take it, so the stage is the target
        ground->setTakesPointer(takesPointer);
        for (int i = 0; i < 4; ++i) {
            tap(SPOT, 50);
            pass(50);
        }
        EXPECT_EQ(heard(), Heard(4, "ground click")) << takesPointer;
    }
}

TEST_F(MouseDispatcherTest, TheSecondOfTwoTapsIsNotForWhatHasComeMeanwhile) {
    put<Plate>("icon");
    tap(SPOT, 50);
    const Ref<Plate> window = put<Plate>("window");
    pass(100);
    // Comes 100 ms after the first tap, so it still belongs to it. The window was not there then
    // and gets nothing, and the icon, now covered, gets nothing either.
    tap(SPOT, 50);
    EXPECT_EQ(heard(), Heard{"icon click"});
    pass(400);
    tap(SPOT, 50);
    // The same rule the other way round: the tap that follows at once does not fall through to the
    // icon that has come free.
    window->removeFromParent();
    tap(SPOT, 50);
    EXPECT_EQ(heard(), Heard{"window click"});
    tap(SPOT + Point{40, 0}, 50); // another finger, another wish
    EXPECT_EQ(heard(), Heard{"icon click"});
}

TEST_F(MouseDispatcherTest, QuickTapsOnOneSpotAreForWhatTheFirstOneFound) {
    std::string tapped;
    const Ref<Button> button = make<Button>("Buy 3");
    button->clickCallBack = [&](Button& it) { tapped += it.text() + "; "; };
    button->drawing().fill(0).rect({100, 100, 100, 100});
    StageLayers::prompt().add(button);
    const auto tapTimes = [&](int times) {
        for (int i = 0; i < times; ++i) {
            tap(SPOT, 50);
            pass(250);
        }
        return std::exchange(tapped, "");
    };
    EXPECT_EQ(tapTimes(1), "Buy 3; ");
    // Only the number in the label differs, and the button still counts as what was tapped first.
    // "Sell" below is another word and makes it a different offer.
    button->setText("Buy 2"); // still the same button
    EXPECT_EQ(tapTimes(2), "Buy 2; Buy 2; ");
    button->setText("Sell");
    // Each refused tap prolongs the series. The gaps are 250 ms, so even the fifth tap, more than
    // a second after the change, is still refused.
    EXPECT_EQ(tapTimes(5), "") << "as long as the finger goes on";
    // Together with the 250 ms that tapTimes() waits at its end this makes a gap of 450 ms, which
    // is long enough to start anew.
    pass(200);
    EXPECT_EQ(tapTimes(1), "Sell; ");

    button->setText("Buy 1");
    pass(500);
    EXPECT_EQ(tapTimes(1), "Buy 1; ");
    const Ref<Blocker> veil = put<Blocker>("veil");
    // The veil swallows this tap, but the series goes on through it, so the button that has
    // changed to "Sell" is refused 250 ms later.
    EXPECT_EQ(tapTimes(1), "");
    veil->removeFromParent();
    button->setText("Sell");
    EXPECT_EQ(tapTimes(1), "") << "a tap on a veil is no pause";
}

TEST_F(MouseDispatcherTest, QuickTapsOnACardAreNotForWhatItSaysThen) {
    const Ref<Plate> card = put<Plate>("card");
    tap(SPOT, 50);
    const auto word = make<BaseTextField>();
    word->setText("Buy");
    // The card stays the same object; the text it now contains is enough to make it something
    // other than what was tapped first.
    card->add(word);
    for (int i = 0; i < 3; ++i) {
        pass(250);
        tap(SPOT, 50);
    }
    EXPECT_EQ(heard(), Heard{"card click"});
    pass(450);
    tap(SPOT, 50);
    EXPECT_EQ(heard(), Heard{"card click"});
}

TEST_F(MouseDispatcherTest, ATouchUnderWhichTheRowClosesUpIsNoPause) {
    const Ref<Plate> sold = put<Plate>("sold");
    tap(SPOT, 50);
    pass(250);
    stage->press(SPOT);
    // The finger is down while the row goes and another takes its place. The release clicks
    // neither, and the touch still counts for the series, so the tap 250 ms later is refused too.
    sold->removeFromParent();
    put<Plate>("next");
    stage->release(SPOT);
    pass(250);
    tap(SPOT, 50);
    EXPECT_EQ(heard(), Heard{"sold click"});
    pass(450);
    tap(SPOT, 50);
    EXPECT_EQ(heard(), Heard{"next click"});
}

TEST_F(MouseDispatcherTest, AVeilStaysUntilTheFingerPauses) {
    put<Plate>("card");
    tap(SPOT, 50);
    // Covers the card right after its first tap. Taps 250 ms apart keep the veil in place, and
    // after 450 ms without a touch the card can be tapped again.
    TapVeil::cover({100, 100, 200, 100});
    for (int i = 0; i < 3; ++i) {
        pass(250);
        tap(SPOT, 50);
    }
    EXPECT_EQ(heard(), Heard{"card click"});
    pass(450);
    tap(SPOT, 50);
    EXPECT_EQ(heard(), Heard{"card click"});
}

TEST_F(MouseDispatcherTest, ALightAboveAButtonIsNotWhatTheFingerMeans) {
    put<Plate>("free");
    const auto light = make<FrameAnimation>();
    light->drawing().fill(0, 0).rect({100, 100, 200, 100});
    // The animation lies on top and is hit first, yet the card below gets the click. Showing or
    // hiding it must not make the card look like a new target either.
    StageLayers::prompt().add(light);
    tap(SPOT, 50);
    EXPECT_EQ(heard(), Heard{"free click"});
    light->setVisible(false); // a moment later it does not shine here
    tap(SPOT, 50);
    EXPECT_EQ(heard(), Heard{"free click"});
    light->setVisible(true);
    put<Plate>("dear");
    // With the light on top again, the only change is the plate beneath it. That one is new under
    // the finger, so the quick tap is refused.
    DisplayUtil::bringTop(light);
    tap(SPOT, 50);
    EXPECT_EQ(heard(), Heard{});
}

TEST_F(MouseDispatcherTest, ASmallNeighbourIsTappedAsQuicklyAsOneLikes) {
    const Ref<Plate> one = put<Plate>("one"), two = put<Plate>("two");
    one->setPosition(0, 0);
    two->setPosition(0, 100); // right below
    // The plates meet at y = 200, so these taps are only 10 apart but hit different plates. Both
    // click, because the second plate was already in its place at the first tap.
    tap({150, 195}, 50);
    tap({150, 205}, 50);
    EXPECT_EQ(heard(), (Heard{"one click", "two click"}));
    // Now y = 205 belongs to "one", which was elsewhere when the series began, so it has to wait
    // for a pause.
    one->setPosition(0, 100); // they change places
    two->setPosition(0, 0);
    tap({150, 205}, 50);
    EXPECT_EQ(heard(), Heard{}) << "it has come there by itself";
}

TEST_F(MouseDispatcherTest, ALinkKeepsItsTapToItself) {
    const Ref<Plate> ground = put<Plate>("ground");
    const auto text = make<BaseTextField>(true);
    std::string link;
    text->linkTapped.add([&](TextField&, const std::string& tapped) { link = tapped; });
    text->fitHtml("<a href='event:1'>Cao Cao</a>");
    text->setPosition(110, 110);
    ground->add(text);
    // Lands on the link text. The later tap at (230, 190) is off the words but still inside the
    // ground, which then gets its click.
    tap({140, 120}, 50);
    EXPECT_EQ(link, "1");
    EXPECT_EQ(heard(), Heard());
    tap(SPOT + Point{80, 40}, 50);
    EXPECT_EQ(heard(), Heard{"ground click"});
}

TEST_F(MouseDispatcherTest, ATapReachesTheTopMostClickableOnly) {
    put<Plate>("lower");
    const Ref<Plate> upper = put<Plate>("upper");
    tap(SPOT);
    EXPECT_EQ(heard(), Heard{"upper click"});

    // With hold left false the search goes on, and both plates hear the same tap, the upper one
    // first.
    upper->letsThrough = true;
    tap(SPOT);
    EXPECT_EQ(heard(), (Heard{"upper click", "lower click"}));
}

TEST_F(MouseDispatcherTest, ATapOnAnInnerPartIsForItsParentButNotFurtherUp) {
    const Ref<Plate> key = put<Plate>("key");
    const Ref<Ground> part = put<Ground>("part", key);
    // Without its own shape the key can be reached only through the part. The part is not
    // clickable, so its direct parent gets the click.
    key->drawing().clear();
    tap(SPOT);
    EXPECT_EQ(heard(), Heard{"key click"});

    put<Ground>("deep part", part);
    // Now only the deep part is hit. Its parent is not clickable and the key is one level too far
    // up, so nobody gets the tap.
    part->drawing().clear();
    tap(SPOT);
    EXPECT_EQ(heard(), Heard{});
}

TEST_F(MouseDispatcherTest, BlockersKeepTapsFromWhatLiesBelow) {
    put<Plate>("key");
    const Ref<Curtain> curtain = put<Curtain>("curtain");
    tap(SPOT);
    EXPECT_EQ(heard(), Heard{"key click"});
    curtain->open = false;
    tap(SPOT);
    EXPECT_EQ(heard(), Heard{});

    curtain->open = true;
    put<Ground>("its content", curtain); // only the curtain itself lets taps through
    tap(SPOT);
    EXPECT_EQ(heard(), Heard{});
    // Leaves the key with nothing above it, so that the next check depends on the plain blocker
    // alone.
    curtain->removeFromParent();

    put<Blocker>("blocker");
    tap(SPOT);
    EXPECT_EQ(heard(), Heard{});
}

TEST_F(MouseDispatcherTest, ADoubleTapFindsItsReceiverUnderABlocker) {
    const Ref<DoublePlate> key = put<DoublePlate>("key");
    // The blocker has to take double taps for the second tap to count as one. Unlike with clicks,
    // the search for the receiver then goes on below it.
    put<Blocker>("blocker")->setTakesDoubleTap(true);
    tap(SPOT);
    tap(SPOT);
    EXPECT_EQ(heard(), Heard{"key double"});
}

TEST_F(MouseDispatcherTest, TheFirstThatCanBePressedIsPressed) {
    put<Pressed>("lowest");
    const Ref<Pressed> middle = put<Pressed>("middle");
    const Ref<Pressed> top = put<Pressed>("top");
    press(SPOT);
    EXPECT_EQ(heard(), Heard{"top press"});
    // A receiver that refuses does not end the search: the press goes to the next one below. A
    // blocker ends it, as the last step shows.
    top->enabled = false;
    press(SPOT);
    EXPECT_EQ(heard(), Heard{"middle press"});

    put<Blocker>("blocker");
    press(SPOT);
    EXPECT_EQ(heard(), Heard{});
}

TEST_F(MouseDispatcherTest, AContainerIsPressedAfterAllThatWasHitInIt) {
    const Ref<Pressed> list = put<Pressed>("list");
    const Ref<Pressed> row = put<Pressed>("row", list);
    // The finger is on the word, which lies in the row, which lies in the list. With the row
    // disabled the press goes on to the list; once enabled, the row comes before its container.
    row->enabled = false;
    put<Ground>("word", row);
    press(SPOT);
    EXPECT_EQ(heard(), Heard{"list press"});
    row->enabled = true;
    press(SPOT);
    EXPECT_EQ(heard(), Heard{"row press"});
}

TEST_F(MouseDispatcherTest, HoldingShowsATipUntilTheFingerLeaves) {
    put<Hint>("hint");
    press(SPOT);
    pass(290);
    EXPECT_EQ(heard(), Heard{});
    // Completes 300 ms since the press, which is when the tip appears; 290 ms were not enough.
    pass(10);
    EXPECT_EQ(heard(), Heard{"hint tip"});
    // Leaving the hint does not end the tip. Only the release does, even though it happens far
    // from the hint.
    move({600, 400});
    pass(500);
    EXPECT_EQ(heard(), Heard{});
    release({600, 400});
    EXPECT_EQ(heard(), Heard{"hint release"});

    // Too short for a tip, but the release is told all the same, so a receiver must cope with a
    // release that had no tip before it.
    tap(SPOT, 100);
    pass(500);
    EXPECT_EQ(heard(), Heard{"hint release"});
}

TEST_F(MouseDispatcherTest, WhatIsDraggedOrScrolledShowsNoTip) {
    // The hint cannot be pressed, so the press goes on to the list, which takes the drag. The move
    // then cancels the tip, while the hint still hears the release.
    put<Hint>("row", put<ScrollList>("list"));
    press(SPOT);
    move(SPOT + Point{0, 30});
    pass(500);
    release(SPOT + Point{0, 30});
    EXPECT_EQ(heard(), (Heard{"list move", "list end", "row release"}));
}

TEST_F(MouseDispatcherTest, TheTapThatEndsAScrollIsNotForTheRow) {
    const Ref<ScrollList> list = put<ScrollList>("list");
    const Ref<Row> row = put<Row>("row", list);
    put<Ground>("icon", row); // the finger is on a part of the row
    const auto clicks = [&] {
        // The list writes its moves and ends into the same record, so only the row's clicks are
        // counted.
        const Heard all = heard();
        return std::count(all.begin(), all.end(), "row click");
    };

    drag(SPOT, SPOT + Point{0, 30}, 5);
    EXPECT_EQ(clicks(), 0) << "slow";
    drag(SPOT, SPOT + Point{0, 30}, 3);
    EXPECT_EQ(clicks(), 1) << "a flick of 100 ms";
    drag(SPOT, SPOT + Point{2, 2}, 5);
    EXPECT_EQ(clicks(), 1) << "a finger that trembles";
    // Ends outside the list. Whatever suppresses the click after a scroll must be gone by the next
    // tap, or that tap would be lost.
    drag(SPOT, {600, 400}, 10);
    tap(SPOT);
    EXPECT_EQ(clicks(), 1) << "the next tap after a drag that ended elsewhere";
}

TEST_F(MouseDispatcherTest, OneHoldsTheDragUntilTheRelease) {
    const Ref<ScrollList> list = put<ScrollList>("list");
    const Ref<ScrollList> other = put<ScrollList>("other");
    MouseDispatcher::setDragFocus(list);
    // Setting the focus again ends the hold there was, even for the same object, so "list end"
    // comes before the first move.
    MouseDispatcher::setDragFocus(list);
    move(SPOT);
    EXPECT_EQ(heard(), (Heard{"list end", "list move"}));
    // The press reaches "other", which lies on top and takes the focus; that ends the list's hold.
    // After the release the last move goes to nobody.
    press(SPOT);
    move(SPOT);
    release(SPOT);
    move(SPOT);
    EXPECT_EQ(heard(), (Heard{"list end", "other move", "other end"}));
}

TEST_F(MouseDispatcherTest, EventsOutsideTheWindowAreSearchedWhereThePointerWas) {
    put<Pressed>("area");
    // Gives the dispatcher a last known place. The press at x = 5000 is then looked up here and
    // finds the area.
    move(SPOT);
    press({5000, 150});
    EXPECT_EQ(heard(), Heard{"area press"});
}

TEST_F(MouseDispatcherTest, ReceiversMayLeaveInTheMiddleOfTheirCall) {
    struct Leaving : Plate, IPressable, ILongPressTip {
        using Plate::Plate;
        void onPress() override {
            hear("press");
            // The row is off the stage after this, but the tip and the release of the same touch
            // must still reach it. The test keeps no reference to it, so the dispatcher has to
            // hold on to its receiver.
            removeFromParent();
        }
        bool pressEnabled() override { return true; }
        void showLongPressTip() override { hear("tip"); }
        void hideLongPressTip() override { hear("release"); }
        void onClick() override {
            Plate::onClick();
            removeFromParent();
        }
    };
    put<Plate>("below");
    put<Leaving>("row");
    press(SPOT);
    pass(400);
    release(SPOT);
    EXPECT_EQ(heard(), (Heard{"row press", "row tip", "row release"})) << "and what lies below has no tap";
}

TEST_F(MouseDispatcherTest, ARingShowsWhereTheTapWasAndTakesNoTapItself) {
    put<Plate>("plate");
    // This first tap makes the dispatcher ask for the ring's file, so that the item can be found
    // in the cache below.
    tap(SPOT);
    const std::string path = ResourcePaths::getEffectPath(ResourcePaths::MOUSE_CLICK);
    const Ref<LoadItem> file = ResourceLoader::Instance().getCachedItem(path);
    const auto isSettled = [&] {
        return file->status == LoadConstants::ERROR || file->status == LoadConstants::COMPLETE;
    };
    // The request must have ended before the item is filled by hand, or its own end could change
    // the status again.
    ASSERT_TRUE(waitFor(isSettled)) << "most tests have no such file";
    // The offset of -20 centres the 40 by 40 picture on the tap: it covers 130 to 170 both ways,
    // and so the point (160, 160) that showsRing() looks at.
    const AnimationFrame frame{-20, -20, make<Picture>(40, 40)};
    file->decoded =
        make<AnimationData>(path, AnimationFile::write({{FrameAnimation::STAND, 100, {frame, frame, frame, frame}}}));
    file->status = LoadConstants::COMPLETE;

    const auto showsRing = [&] { return bool(stage->objectsAt(SPOT + Point{10, 10}).back().as<Bitmap>()); };
    for (int i = 0; i < 3; ++i) {
        tap(SPOT, 50);
        frames();
        EXPECT_TRUE(showsRing());
    }
    // Three taps from the loop and the one that started the loading: the ring on top took none of
    // them.
    EXPECT_EQ(heard(), Heard(4, "plate click"));
    pass(500);
    EXPECT_FALSE(showsRing());
}

TEST_F(MouseDispatcherTest, AnEffectOnAButtonLeavesItsTapsAlone) {
    const Ref<Plate> key = put<Plate>("key");
    const Ref<Effect> glow = Effect::fetch();
    glow->frameBitmap->setPicture(make<Picture>(400, 400));
    key->add(glow);
    tap(SPOT);
    EXPECT_EQ(heard(), Heard{"key click"});
    int taps = 0;
    // An effect with a callback takes taps for itself, and the key below hears nothing. Without
    // one, as above, it lets them through in spite of its size.
    glow->clickCallBack = {this, [&] { ++taps; }};
    pass(500);
    tap(SPOT);
    EXPECT_EQ(heard(), Heard{});
    EXPECT_EQ(taps, 1);
    glow->destroy();
}

TEST_F(MouseDispatcherTest, PressesTellTheKeysHeld) {
    stage->press(SPOT, true, false);
    EXPECT_TRUE(KeyboardShortcuts::isCtrl);
    EXPECT_FALSE(KeyboardShortcuts::isShift);
    // Each press sets both flags anew, so the ctrl of the press before must not linger.
    stage->press(SPOT, false, true);
    EXPECT_FALSE(KeyboardShortcuts::isCtrl);
    EXPECT_TRUE(KeyboardShortcuts::isShift);
}
