/*
 * Follows a sound from its text to the finished recording: soundsOf() splits the text into sounds,
 * Score turns the layers of one into timed notes for each player, and recordingOf() makes the
 * bytes that Mp3 decodes. The first tests look at notes and complaints, the last one at the demo's
 * own sound files, which it finds by a path relative to the working directory.
 */
#include "demo/artist/sound/Orchestra.h"

#include "core/config/SoundEffectIds.h"
#include "runtime/base/Bytes.h"
#include "runtime/sound/Mp3.h"

#include <filesystem>
#include <fstream>
#include <gmock/gmock.h>

using testing::HasSubstr;

namespace {

// With 1=A4 the note 1 has pitch 69, and at tempo 60 a beat lasts one second, so beats can be read
// as seconds in the tests.
Score scoreOf(const std::string& text) {
    return Score(soundsOf("sound 1 1=A4 tempo=60\n" + text, "bag/sounds.txt").at(0).layers);
}

std::vector<Note> notesOf(const std::string& notes) {
    return scoreOf("flute | " + notes).players.at("flute");
}

std::string errorOf(const std::string& text) {
    try {
        // Goes on to the recording, so that complaints raised there are caught as well as those
        // about the notes.
        recordingOf(scoreOf(text));
    } catch (const DataError& error) {
        return error.what();
    }
    return "";
}

float loudest(std::span<const float> samples) {
    float most = 0;
    for (const float sample : samples)
        most = std::max(most, std::abs(sample));
    return most;
}

} // namespace

TEST(Score, NotesHaveTheirPitchAndLength) {
    struct Case {
        std::string note;
        double pitch, seconds;
    };
    // Pitches count semitones from 69. 5, is 7 up and an octave down: 69 + 7 - 12 = 64. 6'' is 69
    // + 9 + 24 = 102. An underscore halves the length, a dot adds half of it, so 2_. lasts 0.5 *
    // 1.5 = 0.75, and each dash adds a beat.
    for (const Case& one : {Case{"1", 69, 1}, Case{"5,", 64, 1}, Case{"6''_", 102, 0.5}, Case{"3__", 73, 0.25},
                            Case{"2_.", 71, 0.75}, Case{"1 - -", 69, 3}}) {
        const std::vector<Note> notes = notesOf(one.note);
        ASSERT_EQ(notes.size(), 1u) << one.note;
        EXPECT_EQ(notes[0].pitch, one.pitch) << one.note;
        EXPECT_EQ(notes[0].seconds, one.seconds) << one.note;
    }
    // The note slides up from three semitones below.
    EXPECT_EQ(notesOf("^1")[0].from, 66);
    EXPECT_EQ(notesOf("1+3+5").size(), 3u);
    // A run with both ends counted. The full scale 5 6 7 1 2 would give five notes.
    EXPECT_EQ(notesOf("5,..2").size(), 4u);
    EXPECT_GT(notesOf("1~").size(), 8u);
    EXPECT_EQ(notesOf("0").size(), 0u);
}

TEST(Score, PartsFollowEachOtherAndTheirPlayersPlayTogether) {
    const Score score = scoreOf("call low lute side=0.5\ncall bar 1 - - -\n"
                                "part one\n@low | @bar |\nflute | @bar |\n      | @bar |\n"
                                "part two tempo=120\n@low | 5 |");
    const std::vector<Note>& notes = score.players.at("lute side=0.5");
    ASSERT_EQ(notes.size(), 2u);
    // The flute's second line continues its first, so part one lasts two bars of four seconds,
    // although the lute plays only one. Part two starts at 8, and its single beat at tempo 120
    // takes 0.5, which makes 8.5 in all.
    EXPECT_NEAR(notes[1].at - notes[0].at, 8, 0.1);
    EXPECT_EQ(notes[1].seconds, 0.5);
    EXPECT_EQ(score.seconds, 8.5);
}

TEST(Score, ComplaintsNameWhatIsWrong) {
    // A bar followed by another must have all its beats. The last one may be short.
    EXPECT_THAT(errorOf("flute | 1 2 3 | 1"), HasSubstr("\"1 2 3\" is no full bar"));
    EXPECT_THAT(errorOf("flute | 1 9"), HasSubstr("\"9\""));
    EXPECT_THAT(errorOf("flute | 1 3x"), HasSubstr("\"x\""));
    EXPECT_THAT(errorOf("trumpet | 1"), HasSubstr("trumpet"));
    EXPECT_THAT(errorOf("flute volum=2 | 1"), HasSubstr("volum=2"));
}

TEST(Sounds, AreWrittenForAllThatTheClientPlays) {
    std::map<std::string, Recipe> sounds;
    for (const auto& entry : std::filesystem::recursive_directory_iterator("demo/resources"))
        if (const std::string path = entry.path().string(); path.ends_with("sounds.txt")) {
            std::stringstream text;
            text << std::ifstream(path).rdbuf();
            // A name that occurs twice, even in different files, fails here and its place is told.
            for (const Recipe& sound : soundsOf(text.str(), path))
                EXPECT_TRUE(sounds.emplace(sound.name, sound).second) << sound.place;
        }

    for (const int id : {SoundEffectIds::CITY, SoundEffectIds::BATTLE}) {
        ASSERT_TRUE(sounds.contains(std::to_string(id))) << id;
        EXPECT_GT(Score(sounds[std::to_string(id)].layers).seconds, 50) << id;
    }
    for (const int id : {SoundEffectIds::OPEN_PANEL, SoundEffectIds::CLOSE_PANEL, SoundEffectIds::PLAYER_LEVELUP,
                         SoundEffectIds::GET_MESSAGE, SoundEffectIds::FINISH_MISSION, SoundEffectIds::ITEM_LEVELUP}) {
        ASSERT_TRUE(sounds.contains(std::to_string(id))) << id;
        Mp3 mp3(std::make_shared<const SoundFile>(recordingOf(Score(sounds[std::to_string(id)].layers))));
        EXPECT_LT(mp3.milliseconds(), id == SoundEffectIds::PLAYER_LEVELUP ? 2000 : 1000) << id;
        // Room for two seconds of two channels, the longest that is allowed above.
        std::vector<float> samples(Mp3::RATE * 2 * 2);
        const std::span<const float> all = std::span(samples).first(mp3.read(samples));
        EXPECT_GT(loudest(all), 0.2) << id;
        // Staying below 1 keeps the loudest sample inside the range, so no peak is cut off.
        EXPECT_LT(loudest(all), 1) << id;
        EXPECT_LT(loudest(all.first(20)), 0.01) << id; // no click
        EXPECT_LT(loudest(all.last(20)), 0.01) << id;
    }
}
