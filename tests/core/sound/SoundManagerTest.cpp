/*
 * Plays music, sounds and a film against a test server and judges the outcome mostly by the
 * requests that arrive there. The fixture points LoadPaths::RES_ROOT_PATH at its server, and
 * fetched() returns the paths asked for since the test began, so the counts add up within a test.
 * SoundManager keeps its state between tests, which is why the destructor stops it and resets the
 * paths and the cover switch.
 */
#include "core/sound/SoundManager.h"

#include "core/load/LoadPaths.h"
#include "core/res/ResourceStore.h"
#include "core/sound/VideoPlayer.h"
#include "runtime/app/Loop.h"
#include "tests/runtime/sound/Beep.h"
#include "tests/support/HttpServer.h"
#include "tests/support/StageFixture.h"
#include "tests/support/WaitFor.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

// What is played shows in what is fetched: every sound once, when it is first wanted.
class SoundManagerTest : public StageFixture {
protected:
    SoundManagerTest() { LoadPaths::RES_ROOT_PATH = server.url("/"); }
    // The server is a member and is destroyed after this body, so music is stopped and the path
    // cleared while it still runs.
    ~SoundManagerTest() override {
        SoundManager::initSound();
        SoundManager::stopMusic();
        SoundManager::playMusic(0);
        LoadPaths::RES_ROOT_PATH.clear();
        ResourceStore::COVER_OBRX = false;
    }

    // After so many requests in all, and a moment in which no other may come.
    std::vector<std::string> fetched(size_t count) {
        // The count is a minimum: a request too many shows up in the returned list. With 0 the
        // wait ends at once, and the 300 ms that follow have to prove that nothing comes.
        EXPECT_TRUE(waitFor([&] { return server.requests().size() >= count; }));
        pass(300);
        std::vector<std::string> paths;
        for (const HttpServer::Request& request : server.requests())
            paths.push_back(request.path);
        return paths;
    }

    HttpServer server;
};

} // namespace

TEST_F(SoundManagerTest, MusicWaitsForTheSoundToComeBack) {
    SoundManager::setMusicVolume(0.5);
    SoundManager::setSoundOff(true);
    SoundManager::playMusic(31);
    // A sound played while all is off is dropped, not put off: later 31 is fetched and 32 is not.
    SoundManager::playAudio(32);
    EXPECT_THAT(fetched(0), ElementsAre());
    EXPECT_EQ(SoundManager::musicVolume(), 0);

    SoundManager::setSoundOff(false);
    EXPECT_THAT(fetched(1), ElementsAre("/sound/31.mp3"));
    // The volume read 0 while the sound was off, yet the 0.5 set before was kept.
    EXPECT_EQ(SoundManager::musicVolume(), 0.5);
    SoundManager::setMusicVolume(-1);
    EXPECT_EQ(SoundManager::musicVolume(), 0);
}

TEST_F(SoundManagerTest, MusicGoesOnWhenNothingIsToFollowIt) {
    server.answer("/sound/36.mp3", {.body = textOf(beep(25))}); // 600 ms
    SoundManager::playMusic(36);
    EXPECT_THAT(fetched(1), ElementsAre("/sound/36.mp3"));
    SoundManager::playMusic(0);
    // This is more than sixteen times the length of the piece, and still neither a second request
    // for it nor one for number 0 may come.
    pass(10'000);
    EXPECT_THAT(fetched(1), ElementsAre("/sound/36.mp3"));
}

TEST_F(SoundManagerTest, AMissingSoundIsLookedForWhereThePlayerIsNow) {
    SoundManager::playAudio(37);
    EXPECT_THAT(fetched(1), ElementsAre("/sound/37.mp3"));
    LoadPaths::RES_ROOT_PATH = server.url("/north/");
    // The number is the same but the address is new. A failure remembered by number alone would
    // hold this request back.
    SoundManager::playAudio(37);
    EXPECT_THAT(fetched(2), ElementsAre("/sound/37.mp3", "/north/sound/37.mp3"));
}

TEST_F(SoundManagerTest, MusicThatABadLineHasKeptAwayComesLater) {
    server.answer("/sound/38.mp3", {.status = 503});
    SoundManager::playMusic(38);
    EXPECT_EQ(fetched(1).size(), 1);
    server.answer("/sound/38.mp3", {.body = textOf(beep(25))});
    // Nobody calls playMusic again: the manager has to ask a second time by itself once the
    // failure is forgotten.
    pass(LoadConstants::FORGET_FAILURE);
    EXPECT_EQ(fetched(2).size(), 2);
    SoundManager::stopMusic();
    // After a stop, a further period must bring no third request.
    pass(LoadConstants::FORGET_FAILURE);
    EXPECT_EQ(fetched(2).size(), 2);
}

TEST_F(SoundManagerTest, DamagedMusicIsFetchedLessAndLessOften) {
    // The transfer succeeds here, but the content is no music, so the failure shows up only after
    // loading.
    server.answer("/sound/40.mp3", {.body = std::string(1000, 'x')});
    SoundManager::playMusic(40);
    EXPECT_EQ(fetched(1).size(), 1);
    pass(LoadConstants::FORGET_FAILURE);
    EXPECT_EQ(fetched(2).size(), 2);
    // The pause grows from one period to two: the second request comes after the first period,
    // none after the second, and the third request after the third.
    pass(LoadConstants::FORGET_FAILURE);
    EXPECT_EQ(fetched(2).size(), 2);
    pass(LoadConstants::FORGET_FAILURE);
    EXPECT_EQ(fetched(3).size(), 3);
}

TEST_F(SoundManagerTest, MusicThatHasBeenStoppedIsNotAskedForAgain) {
    server.answer("/sound/39.mp3", {.status = 503});
    SoundManager::playMusic(39);
    // The stop comes before the refusal has been waited for, so a failure that arrives late must
    // not start another try.
    SoundManager::stopMusic();
    EXPECT_EQ(fetched(1).size(), 1);
    pass(2 * LoadConstants::FORGET_FAILURE);
    EXPECT_EQ(fetched(1).size(), 1);
}

TEST_F(SoundManagerTest, TheCoverEditionIsSilent) {
    ResourceStore::COVER_OBRX = true;
    SoundManager::playMusic(33);
    SoundManager::playAudio(34);
    SoundManager::playEsAudio(35);
    EXPECT_THAT(fetched(0), ElementsAre());
}

TEST_F(SoundManagerTest, AFilmThatCannotBePlayedLeavesTheStage) {
    const auto player = make<VideoPlayer>(960, 640);
    int failures = 0;
    player->errorHandler = {this, [&] { ++failures; }};
    player->setPosition(5, 5);
    stage->add(player);
    player->play(server.url("/none.flv"));
    // The failure is reported while the loop runs, so the test drives it for at most 10 seconds.
    EXPECT_TRUE(Loop::advanceUntil({this, [&] { return failures > 0; }}, 10'000));
    EXPECT_EQ(failures, 1);
    // The local reference keeps the player alive after it has left the stage. Its position is back
    // at the origin too, no longer at 5, 5.
    EXPECT_EQ(player->parent(), nullptr);
    EXPECT_EQ(player->position(), Point());
}
