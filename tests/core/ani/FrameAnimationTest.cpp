/*
 * Plays short films on a test stage and checks which picture is up at which time, when the
 * callbacks come, and what happens if a film is late, damaged or lacks an action. A test publishes
 * a film under a path, start() loads it and waits until it is decoded, then frames() and pass()
 * move the stage on and shown() tells the picture by its width. The loader, the effect pool and
 * the resource root outlive a single test, which is why paths are fresh and the root is cleared
 * again.
 */
#include "core/ani/Effect.h"
#include "core/ani/SceneAnimations.h"
#include "core/config/ResourcePaths.h"
#include "core/load/ResourceLoader.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowPanel.h"
#include "runtime/net/Network.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Tween.h"
#include "tests/support/HttpServer.h"
#include "tests/support/PackageFiles.h"
#include "tests/support/StageFixture.h"
#include "tests/support/WaitFor.h"

// Animations of one action with eight frames of 100 ms. Their pictures are as wide as their number.
class FrameAnimationTest : public StageFixture {
protected:
    FrameAnimationTest() {
        std::vector<AnimationFrame> frames;
        for (int i = 1; i <= 8; ++i)
            frames.push_back({-40, -5, make<Picture>(i, 2)});
        // RUN consists of the eighth picture alone, so after a switch from another picture a width
        // of 8 proves that the action has changed.
        film_ = AnimationFile::write({{FrameAnimation::STAND, 100, frames}, {FrameAnimation::RUN, 50, {frames[7]}}});
        stage->add(animation);
    }

    // A name that no other test has.
    std::string publish(ByteView film) {
        // The loader keeps its items by path from one test to the next, so a path used twice could
        // bring up the film of an earlier test.
        static int number = 0;
        const std::string path = "assets/resource/char/film" + std::to_string(++number) + ".img";
        package.add(path, film);
        return path;
    }
    std::string publish() { return publish(film_); }
    void start(const std::string& path) {
        animation->load(path);
        ASSERT_TRUE(
            waitFor([this] { return ResourceLoader::Instance().getCachedItem(animation->resPath())->decoded; }));
        // Taken only after decoding, so that times measured from it do not include the loading. No
        // frame has run yet at this point.
        begin = Clock::milliseconds();
    }
    // 0 means that the bitmap has no picture yet.
    int shown() const { return int(animation->frameBitmap->width()); }

    const PackageFiles package;
    const Ref<FrameAnimation> animation = make<FrameAnimation>();
    double begin = 0;
    Bytes film_;
};

TEST_F(FrameAnimationTest, PlaysByTheClock) {
    std::vector<int> progress;
    int ready = 0;
    animation->progressCallBack = {this, [&](int percent) { progress.push_back(percent); }};
    animation->firstFrameCallBack = {this, [&] { ready = shown(); }};
    start(publish());
    EXPECT_EQ(shown(), 0); // nothing before the next frame
    frames();
    EXPECT_EQ(shown(), 1);
    EXPECT_EQ(animation->frameBitmap->position(), (Point{-40, -5}));
    pass(250);
    EXPECT_EQ(shown(), 3);
    // The callback comes when the second picture is up, not the first.
    EXPECT_EQ(ready, 2);
    // Percent of the eight pictures, cut to whole numbers: 1/8 is 12, 2/8 is 25, 3/8 is 37.
    EXPECT_EQ(progress, (std::vector<int>{12, 25, 37}));
    // 250 and 600 ms make 850, which is 50 ms into the second round of 800, so the first picture
    // is up again.
    pass(600);
    EXPECT_EQ(shown(), 1);

    animation->stop();
    pass(300);
    EXPECT_EQ(shown(), 1);
    animation->play();
    frames();
    // Picture 5 belongs to 400 to 500 ms into a round. A film that went on from where it was
    // stopped would still be near picture 1.
    EXPECT_EQ(shown(), 5); // the clock went on

    animation->setActionType(FrameAnimation::RUN);
    frames();
    EXPECT_EQ(shown(), 8);
}

TEST_F(FrameAnimationTest, RestsUnderAWindow) {
    const Ref<StageLayers> layers = make<StageLayers>(stage.get());
    const Ref<WindowPanel> window = make<WindowPanel>();
    // Without this rectangle the window would have nothing drawn that could cover the figure
    // behind it.
    window->drawing().clear().fill(0x000000).rect(StageLayers::window());
    layers->ui().add(animation);
    animation->setPosition(100, 100);
    start(publish());
    frames();
    EXPECT_EQ(shown(), 1);
    StageLayers::panel().openPanel(1, window);
    pass(300);
    EXPECT_EQ(shown(), 1);
    animation->setX(20); // a part of it can be seen beside the window
    pass(300);
    EXPECT_GT(shown(), 1);
    animation->setX(100);
    StageLayers::panel().closePanel(1);
    const int before = shown();
    // 200 ms are two pictures of eight, too few to come round to the same one again.
    pass(200);
    EXPECT_NE(shown(), before);
    // The layers are reached through static functions, so they must be cleared before another test
    // builds its own.
    StageLayers::clear();
}

TEST_F(FrameAnimationTest, CompletesItsCycles) {
    struct Case {
        int loops;
        double from, to;
    };
    // The bounds leave room for about one frame. With one loop the end is told while the last
    // picture stands, from 700 to 800 ms, before the first could flash up again. With three loops
    // the first call comes within two rounds, not after three. With 0 it comes halfway, at 400 of
    // 800 ms.
    for (const Case& expected : {Case{1, 731, 765}, Case{3, 731, 1600}, Case{0, 400, 434}}) {
        std::vector<double> completed;
        animation->loopCount = expected.loops;
        animation->completeCallBack = {this, [&](FrameAnimation& ended) {
                                           completed.push_back(Clock::milliseconds() - begin);
                                           // The first call leaves the film running, so a second
                                           // one can come. Destroying it then ends the calls,
                                           // which write to a vector that lives for this case
                                           // only, and empties the path for the next load.
                                           if (completed.size() == 2)
                                               ended.destroy();
                                       }};
        start(publish());
        pass(2000);
        ASSERT_EQ(completed.size(), 2u) << "it goes on until somebody stops it";
        EXPECT_GE(completed[0], expected.from) << expected.loops;
        EXPECT_LT(completed[0], expected.to) << expected.loops;
        EXPECT_TRUE(animation->resPath().empty());
    }
}

TEST_F(FrameAnimationTest, IsOverWhenItsTimeHasPassedInWhicheverFrameThatIsNoticed) {
    int completed = 0;
    animation->loopCount = FrameAnimation::LOOP_ONE;
    animation->completeCallBack = {this, [&](FrameAnimation& ended) {
                                       ++completed;
                                       ended.destroy();
                                   }};
    start(publish());
    pass(700);
    animation->stop(); // nobody calls it at the end of its cycle
    pass(150);
    // 850 ms have passed and the cycle of 800 is over, but a stopped film is not looked at, so
    // nobody has been told.
    EXPECT_EQ(completed, 0);
    animation->play();
    // By the clock the first picture of the next round is due now. The film has to notice that its
    // end lies behind it instead of showing that picture.
    frames();
    EXPECT_EQ(completed, 1) << "it would be seen once more";
}

TEST_F(FrameAnimationTest, WhatItsFileDoesNotHaveIsOverAtOnce) {
    const std::string runsOnly =
        publish(AnimationFile::write({{FrameAnimation::RUN, 50, {{0, 0, make<Picture>(5, 5)}}}}));
    int completed = 0;
    animation->completeCallBack = {this, [&](FrameAnimation& ended) {
                                       ++completed;
                                       // Changes action and loop count from inside the call. The
                                       // film must take up both: RUN then shows its picture of
                                       // width 5, and the endless loop lets no second completion
                                       // follow.
                                       ended.setActionType(FrameAnimation::RUN);
                                       ended.loopCount = FrameAnimation::LOOP_INFINITER;
                                   }};
    start(runsOnly);
    frames(3);
    // The film plays STAND unless told otherwise, and this file has no pictures for it.
    EXPECT_EQ(shown(), 0);
    animation->loopCount = FrameAnimation::LOOP_ONE;
    frames(3);
    EXPECT_EQ(completed, 1);
    EXPECT_EQ(shown(), 5);
}

TEST_F(FrameAnimationTest, AFigureOfOnePictureIsReadyToo) {
    bool isReady = false;
    animation->firstFrameCallBack = {this, [&] { isReady = true; }};
    // With a single picture there is no second one to set off the callback, as it does in a longer
    // film.
    animation->setActionType(FrameAnimation::RUN);
    start(publish());
    frames(2);
    EXPECT_TRUE(isReady) << "else it would have no name above it";
}

TEST_F(FrameAnimationTest, PlaysAnActionOnce) {
    int ended = 0;
    // Starts the count anew, so each call is judged by itself.
    const auto playOnce = [&](int action) {
        ended = 0;
        animation->playOnce(action, {this, [&] { ++ended; }});
    };
    start(publish());
    pass(2000); // a clock that has run for long does not shorten it
    playOnce(FrameAnimation::STAND);
    pass(700);
    EXPECT_EQ(ended, 0);
    // 2200 ms in all would be enough for two full rounds, yet the callback must come once.
    pass(1500);
    EXPECT_EQ(ended, 1);
    // An action without pictures is over at once instead of never.
    playOnce(FrameAnimation::ATTACT); // which the file does not have
    frames(3);
    EXPECT_EQ(ended, 1);

    animation->load("assets/resource/char/nobody.img");
    ASSERT_TRUE(waitFor([&] {
        frames();
        // Waits until the request for the missing film has come to nothing. The count must stay at
        // 1 meanwhile: the earlier callback is used up, and a failed load may not call it again.
        return ended == 1 && !Network::busy();
    }));
    playOnce(FrameAnimation::ATTACT);
    frames(3);
    EXPECT_EQ(ended, 1) << "nobody may wait for a fighter without a body";
}

TEST_F(FrameAnimationTest, AfterABadLineTheFigureTakesThePlaceOfItsShadow) {
    HttpServer server;
    LoadPaths::RES_ROOT_PATH = server.url("/");
    server.answer("/assets/resource/char/late.img", {.status = 503});
    bool hasFailed = false;
    animation->errorHandler = {this, [&] { hasFailed = true; }};
    animation->load("assets/resource/char/late.img");
    // Unlike the wait in start() this one runs frames as well, since a picture appears only with a
    // frame.
    const auto comesTrue = [this](const auto& condition) {
        return waitFor([&] {
            frames();
            return condition();
        });
    };
    ASSERT_TRUE(comesTrue([&] { return hasFailed; }));
    EXPECT_EQ(shown(), 0);
    // Nobody calls load() again: the animation itself has to fetch the film once the server
    // answers properly.
    server.answer("/assets/resource/char/late.img", {.body = textOf(film_)});
    EXPECT_TRUE(comesTrue([&] { return shown() > 0; }));
    // The root is static; left as it is, later tests would ask a server that is gone.
    LoadPaths::RES_ROOT_PATH.clear();
}

TEST_F(FrameAnimationTest, NobodyWaitsForAnEffectThatIsStillOnItsWay) {
    HttpServer server;
    LoadPaths::RES_ROOT_PATH = server.url("/");
    // The answer begins but does not finish, so the load neither succeeds nor fails by itself.
    server.answer("/" + ResourcePaths::getEffectPath("stuck"), {.body = "x", .stopAfter = 10, .hangs = true});
    int ended = 0;
    Effect::play(*stage, "stuck", {}, {this, [&] { ++ended; }});
    // This one gets no end callback from play(). Its completeCallBack is set afterwards, and
    // therefore it must destroy the effect itself.
    Effect::play(*stage, "stuck", {})->completeCallBack = {this, [&](FrameAnimation& played) { // in a way of its own
                                                               ++ended;
                                                               played.destroy();
                                                           }};
    pass(1'100);
    EXPECT_EQ(ended, 2);
    LoadPaths::RES_ROOT_PATH.clear();
}

TEST_F(FrameAnimationTest, AnEffectTellsOfItsEndOnce) {
    package.add(ResourcePaths::getEffectPath("blow"), film_);
    const auto heldBefore = stage->childCount();
    // Only the first id has a film. The others must come to an end all the same, for whoever plays
    // an effect waits for it.
    for (const char* id : {"blow", "missing", "", "../secret"}) {
        SCOPED_TRACE(id);
        int ended = 0;
        bool isGone = false;
        const Ref<Effect> effect = Effect::play(*stage, id, {30, 40}, {this, [&] {
                                                                           ++ended;
                                                                           // Looks at the stage from inside the callback: the
                                                                           // effect must have left it before its end is told.
                                                                           isGone = stage->childCount() == heldBefore;
                                                                       }});
        // Even an id that cannot be loaded does not call back from within play(), so the caller
        // has the effect in hand first.
        EXPECT_EQ(ended, 0);
        EXPECT_EQ(effect->position(), (Point{30, 40}));
        ASSERT_TRUE(waitFor([&] {
            frames();
            EXPECT_TRUE(*id == 'b' || !effect->frameBitmap->picture()) << "no stand-in flashes up";
            return ended > 0;
        }));
        // Longer than the film of 800 ms, so a second call would show up.
        pass(1000);
        EXPECT_EQ(ended, 1);
        EXPECT_TRUE(isGone);
        EXPECT_EQ(Effect::fetch(), effect) << "it is in the pool";
        // fetch() has just taken it out of the pool; this puts it back for the next id.
        effect->destroy();
    }
}

TEST_F(FrameAnimationTest, AScenesAnimationsAreReadBeforeItIsSeen) {
    const std::string paths[] = {publish(), ResourcePaths::getEffectPath(ResourcePaths::BATTLE_GO_EFFECT)};
    package.add(paths[1], film_); // one with words
    SceneAnimations scene;
    int ready = 0;
    // A missing file, an empty path and a path given twice must neither hold up the callback nor
    // make it come twice.
    scene.load({paths[0], "assets/resource/char/nobody.img", "", paths[1], paths[0]}, {this, [&] { ++ready; }});
    ASSERT_TRUE(waitFor([&] { return ready > 0; }));
    ResourceLoader::Instance().forgetFailures();
    for (const std::string& path : paths) {
        package.add(path, bytesOf("nobody reads it again"));
        bool isThere = false;
        AnimationData::load(path, {this, [&] { isThere = true; }}, {});
        EXPECT_TRUE(isThere);
    }
    // With nothing to load the callback comes before load() returns.
    scene.load({}, {this, [&] { ++ready; }});
    EXPECT_EQ(ready, 2);
    scene.load({publish()}, {this, [&] { ++ready; }});
    // Clearing before the film is there drops the callback, so the count stays at 2.
    scene.clear();
    pass(200);
    EXPECT_EQ(ready, 2);
}

TEST_F(FrameAnimationTest, IsMirroredAboutItsAnchor) {
    start(publish());
    pass(150);
    animation->setDir(-1);
    // Mirrored, the left offset of -40 becomes a right edge at 40. The left edge is 40 less the
    // width: 38 for the second picture, 37 for the third.
    EXPECT_EQ(animation->frameBitmap->bounds(animation), (Rect{38, -5, 2, 2}))
        << "at once: a still one has no next frame";
    pass(100);
    EXPECT_EQ(animation->frameBitmap->bounds(animation), (Rect{37, -5, 3, 2}));
}

TEST_F(FrameAnimationTest, SharesOneFileWithAllThatPlayIt) {
    const std::string path = publish();
    const Ref<FrameAnimation> second = make<FrameAnimation>();
    stage->add(second);
    EXPECT_TRUE(animation->load(path));
    // False means that this path is already set, so nothing new was begun.
    EXPECT_FALSE(animation->load(path));
    EXPECT_TRUE(second->load(path));
    const Ref<FrameAnimation> gone = make<FrameAnimation>();
    gone->load(path);
    // Destroyed while the film is still on its way; its arrival must not give this one a picture.
    gone->destroy();
    start(path);
    frames();
    EXPECT_TRUE(animation->frameBitmap->picture());
    // The very same picture object, not a second copy of equal pixels.
    EXPECT_EQ(second->frameBitmap->picture(), animation->frameBitmap->picture());
    EXPECT_FALSE(gone->frameBitmap->picture());
}

TEST_F(FrameAnimationTest, ADamagedFileIsReplacedForEverybody) {
    const std::string replacement = ResourcePaths::getEffectPath(ResourcePaths::DEFAULT_ANI);
    package.add(replacement, AnimationFile::write({{0, 100, {{0, 0, make<Picture>(33, 1)}}}}));
    if (const Ref<LoadItem> held = ResourceLoader::Instance().getCachedItem(replacement))
        held->status = LoadConstants::CANCEL; // an earlier test had a tap, and no such file
    package.add(ResourcePaths::getEffectPath("broken"), bytesOf("no animation"));
    // Both are fetched before either loads, so they are two different effects that wait for one
    // damaged file.
    const Ref<Effect> effects[] = {Effect::fetch(), Effect::fetch()};
    int completed = 0;
    int failed = 0;
    for (const Ref<Effect>& effect : effects) {
        effect->loopCount = FrameAnimation::LOOP_ONE;
        effect->errorHandler = {this, [&] { ++failed; }};
        effect->completeCallBack = {this, [&](FrameAnimation& ended) {
                                        ++completed;
                                        ended.destroy();
                                    }};
        effect->load("broken");
    }
    ASSERT_TRUE(waitFor([&] {
        frames();
        return completed == 2;
    }));
    // Each effect was told of the failure, although they share the file, and each still reached
    // its end.
    EXPECT_EQ(failed, 2);
}

TEST_F(FrameAnimationTest, EffectsComeBackFresh) {
    const int before = Effect::getLength();
    const Ref<Effect> effect = Effect::fetch();
    stage->add(effect);
    effect->setScale(2);
    effect->setRotation(90);
    effect->setVisible(false);
    effect->setColorTransform({.redOffset = 100});
    effect->setBlend(Blend::SCREEN);
    effect->setClip(Rect{0, 0, 5, 5});
    effect->setMask(animation);
    // Half done when the effect is destroyed. If it lived on, the effect would be faded and moved
    // after its return to the pool.
    Tween::to(effect, 1).alpha(0).x(500);
    pass(500);
    effect->load("any");
    EXPECT_FALSE(effect->load("any"));
    effect->destroy();
    effect->destroy();
    // Fetching takes one out if there is one, and destroying puts one in: 3 becomes 2 and then 3,
    // while 0 stays 0 and becomes 1. The second destroy() must not add it again, or two callers
    // would get the same effect.
    EXPECT_EQ(Effect::getLength(), std::max(before, 1));
    EXPECT_EQ(Effect::fetch(), effect);
    EXPECT_FALSE(effect->parent());
    EXPECT_EQ(effect->scaleX(), 1);
    EXPECT_EQ(effect->rotation(), 0);
    EXPECT_TRUE(effect->visible());
    EXPECT_EQ(effect->colorTransform(), ColorTransform());
    EXPECT_EQ(effect->blend(), Blend::NORMAL);
    EXPECT_FALSE(effect->clip());
    EXPECT_FALSE(effect->mask());
    // Time enough for the tween to reach its end, had destroy() not stopped it.
    pass(500);
    EXPECT_EQ(effect->alpha(), 1);
    EXPECT_EQ(effect->x(), 0);
    // True again, unlike before: destroy() has also forgotten the path.
    EXPECT_TRUE(effect->load("any"));
    effect->destroy();
}
