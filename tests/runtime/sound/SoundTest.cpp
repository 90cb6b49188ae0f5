/*
 * Checks sound at three levels. Channels play files on the held clock, and their callbacks note
 * how long after begin each sound ended; nothing is listened to. Voices are mixed into buffers by
 * hand and judged by their loudest sample. The speaker runs with a dummy device in real time.
 * Beeps with frames of 24 ms and 24 bytes make lengths easy to foretell: one byte is one
 * millisecond.
 */
#include "runtime/sound/Sound.h"

#include "runtime/app/Loop.h"
#include "runtime/files/Files.h"
#include "runtime/sound/Speaker.h"
#include "runtime/time/Clock.h"
#include "tests/runtime/sound/Beep.h"
#include "tests/support/HttpServer.h"
#include "tests/support/WaitFor.h"

#include <chrono>
#include <cmath>
#include <gtest/gtest.h>

namespace {

class SoundTest : public testing::Test {
protected:
    SoundTest() {
        Clock::hold();
        for (SoundChannel* each : {&music, &effect, &voice})
            each->ended = {owner.get(), [this, each] {
                               ends.push_back(std::round(Clock::milliseconds() - begin));
                               // A channel has to be free by the time it reports, so that the
                               // receiver finds it idle.
                               EXPECT_FALSE(each->playing());
                           }};
    }
    ~SoundTest() override {
        for (const std::string& path : files)
            Files::remove(path);
        Clock::release();
    }

    Ref<Sound> sound(const Bytes& file) {
        // The process number keeps parallel runs apart, the count the files of one test. The
        // newest path stays at the back of the list, where a test finds it to overwrite the file.
        files.push_back(testing::TempDir() + "sound" + std::to_string(::getpid()) + "-" + std::to_string(files.size()));
        Files::write(files.back(), file);
        return make<Sound>(Files::urlOf(files.back()));
    }
    Ref<Sound> fetched(int frames) {
        const Ref<Sound> made = sound(beep(frames));
        EXPECT_TRUE(Loop::advanceUntil([&] { return made->ready(); }, 1000));
        // Counting starts only after loading, so the noted times are those of playing alone.
        begin = Clock::milliseconds();
        return made;
    }

    const Ref<Object> owner = make<Object>();
    SoundChannel music, effect, voice;
    std::vector<std::string> files;
    std::vector<double> ends;
    double begin = 0;
};

float loudest(const std::vector<float>& samples) {
    float most = 0;
    for (const float sample : samples)
        most = std::max(most, std::abs(sample));
    return most;
}

} // namespace

TEST_F(SoundTest, EndsByTheClockOnEachChannel) {
    // 125 frames of 24 ms are 3000 ms. One run ends at 3000 and two at 6000, while -1 repeats
    // without end: after 12,990 ms the music is in its fifth run.
    const Ref<Sound> three = fetched(125);
    EXPECT_EQ(three->milliseconds(), 3000);
    music.play(three, -1);
    effect.play(three);
    voice.play(three, 2);
    Loop::advance(2990);
    EXPECT_TRUE(ends.empty());
    Loop::advance(10'000);
    EXPECT_EQ(ends, std::vector<double>({3000, 6000}));
    EXPECT_TRUE(music.playing());
}

TEST_F(SoundTest, PlaysOnlyTheLastThatWasAskedFor) {
    const Ref<Sound> shortOne = fetched(25);
    const Ref<Sound> late = sound(beep(50)); // not there yet
    effect.play(shortOne);
    effect.play(late);
    EXPECT_TRUE(effect.playing());
    // The short sound would have ended after 600 ms, so silence until 1100 shows that it was
    // replaced. The late one lasts 1200 ms and ends within the next 500.
    Loop::advance(1100);
    ASSERT_EQ(ends.size(), 0u);
    Loop::advance(500);
    EXPECT_EQ(ends.size(), 1u);

    effect.play(shortOne);
    effect.stop();
    // Stopped before its file is loaded; the arrival must not start it after all.
    voice.play(sound(beep(25)));
    voice.stop();
    Loop::advance(5000);
    EXPECT_EQ(ends.size(), 1u);
}

TEST_F(SoundTest, ReportsAFileThatCannotBePlayedAndTriesItAgain) {
    Bytes noise(3000);
    for (size_t i = 0; i < noise.size(); ++i)
        noise[i] = static_cast<uint8_t>(i * i >> 3);
    for (const Bytes& file : {noise, Bytes()}) {
        const Ref<Sound> broken = sound(file);
        int failures = 0;
        broken->failed.add({owner.get(), [&] { ++failures; }});
        effect.play(broken);
        Loop::advance(1000);
        EXPECT_EQ(failures, 1);
        EXPECT_FALSE(effect.playing());

        // The same address now holds a good file. Playing the same Sound again has to load it
        // anew, and the failure count stays at 1.
        Files::write(files.back(), beep(10));
        effect.play(broken);
        Loop::advance(1000);
        EXPECT_EQ(failures, 1);
        EXPECT_TRUE(broken->ready());
    }
}

TEST_F(SoundTest, BeginsWhileTheRestIsStillArriving) {
    HttpServer server;
    // 4000 frames are 96,000 bytes, so the first piece of 80,000 arrives at once and the rest
    // after a pause. The second answer breaks off after 90,000.
    HttpServer::Answer slow = {.body = textOf(beep(4000)), .piece = 80'000, .pause = 300}; // 96 seconds
    server.answer("/whole", slow);
    slow.stopAfter = 90'000;
    server.answer("/cut", slow);
    for (const char* path : {"/whole", "/cut"}) {
        const auto song = make<Sound>(server.url(path));
        music.play(song);
        ASSERT_TRUE(waitFor([&] { return song->ready(); }));
        // The length stays 0 until the whole file is known, even though the sound can already
        // play.
        EXPECT_EQ(song->milliseconds(), 0);
        begin = Clock::milliseconds();
        // These ten seconds pass while data is still missing. They count as played, so the end
        // comes at 96,000 and not later.
        Clock::advance(10'000);
        ASSERT_TRUE(waitFor([&] { return song->milliseconds() > 0 || !music.playing(); }));
        Loop::advance(100'000);
    }
    // One entry for two songs: the one that was cut off stops without reporting an end.
    EXPECT_EQ(ends, std::vector<double>{96'000});
}

TEST_F(SoundTest, AChannelMayGoWhenItsSoundEnds) {
    auto channel = std::make_unique<SoundChannel>();
    channel->ended = {owner.get(), [&] {
                          // Noted first, because the callback may go along with the channel that
                          // holds it.
                          ends.push_back(0);
                          channel = nullptr;
                      }};
    channel->play(fetched(5));
    Loop::advance(1000);
    EXPECT_EQ(ends.size(), 1u);
}

TEST(Voice, MixesItsRunsAtItsVolume) {
    const auto file = std::make_shared<const SoundFile>(beep(10)); // 240 ms
    Voice loud(file, 1, 1), quiet(file, 2, 0.5), endless(file, -1, 1);
    // Each buffer holds 200 ms for two channels, a little less than the 240 ms of the file.
    std::vector<float> first(Mp3::RATE / 5 * 2), second(first.size());
    loud.mix(first);
    const float full = loudest(first);
    EXPECT_GT(full, 0.1);
    quiet.mix(second);
    EXPECT_NEAR(loudest(second), full / 2, 0.01);
    // Mixing adds to the buffer: half the volume from before and the full one now make 1.5 times.
    endless.mix(second); // on top of what is there
    EXPECT_NEAR(loudest(second), full * 1.5, 0.01);

    std::vector<float> rest(first.size());
    loud.mix(rest);
    EXPECT_TRUE(loud.ended());
    // Two seconds of a 240 ms sound, so it has to begin again within a buffer, too.
    for (int i = 0; i < 10; ++i) {
        std::fill(rest.begin(), rest.end(), 0.0f);
        endless.mix(rest);
        EXPECT_GT(loudest(rest), 0.1);
    }
    // Two runs are 480 ms. This mix brings the quiet voice to 400, the next one past the end.
    quiet.mix(rest);
    EXPECT_FALSE(quiet.ended());
    quiet.mix(rest);
    EXPECT_TRUE(quiet.ended());
}

TEST(Voice, PausesUntilMoreHasArrived) {
    const Bytes all = beep(4000);
    const auto file = std::make_shared<SoundFile>();
    // These bytes hold about 70 seconds, but the voice is expected to pause after 50 to 60 and not
    // to use up all that is there.
    file->extend(ByteView(all).first(70'000));
    Voice voice(file, 1, 1);
    int heard = 0;
    const auto play = [&](int seconds) {
        for (int i = 0; i < seconds; ++i) {
            std::vector<float> second(Mp3::RATE * 2);
            voice.mix(second);
            heard += loudest(second) > 0.1;
        }
    };
    play(70);
    EXPECT_GT(heard, 50);
    EXPECT_LT(heard, 60);
    EXPECT_NEAR(voice.waited(), (70 - heard) * 1000, 1000);
    file->extend(all);
    file->finish();
    // With the file complete the voice goes on where it paused, so both rounds together give the
    // full 96 seconds.
    play(70);
    EXPECT_NEAR(heard, 96, 1);
    EXPECT_TRUE(voice.ended());
}

// The device that plays to nobody takes its samples in a thread of its own, and in real time.
TEST(Speaker, LetsGoOfAVoiceThatHasEnded) {
    ::setenv("SDL_AUDIODRIVER", "dummy", 1);
    Clock::hold();
    auto voice = std::make_shared<Voice>(std::make_shared<const SoundFile>(beep(2)), 1, 1);
    Speaker::instance().play(voice);
    // From here on only the speaker's side can keep the voice alive, and the weak pointer shows
    // when it lets go.
    const std::weak_ptr<Voice> seen = std::exchange(voice, nullptr);
    for (int i = 0; i < 5000 && !seen.expired(); ++i) {
        // The device's thread needs real time to take the 48 ms of sound, and the loop needs held
        // time to notice.
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        Loop::advance(5000);
    }
    EXPECT_TRUE(seen.expired());
    Loop::advance(5000); // closes the device
    Clock::release();
}
