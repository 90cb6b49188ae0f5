/*
 * Has ffmpeg make a short film, plays it from disk and over HTTP, and looks at a single pixel to
 * tell which picture is shown. Both callbacks append a word to one string, so a comparison also
 * catches a report that is doubled or of the wrong kind. The clock is held, and the loop is
 * advanced until a colour or a report appears.
 */
#include "runtime/sound/Video.h"

#include "runtime/app/Loop.h"
#include "runtime/files/Files.h"
#include "runtime/time/Clock.h"
#include "tests/support/HttpServer.h"

#include <gtest/gtest.h>

namespace {

class VideoTest : public testing::Test {
protected:
    VideoTest() : folder(testing::TempDir() + "video" + std::to_string(::getpid())) {
        Clock::hold();
        video->ended = {owner.get(), [this] { report += "ended "; }};
        video->failed = {owner.get(), [this] { report += "failed "; }};
    }
    ~VideoTest() override {
        Files::remove(folder);
        Clock::release();
    }

    // Half a second that turns from blue to red; empty without the program that makes it.
    std::string film() const {
        const std::string path = folder + "/film.flv";
        Files::write(path, {});
        // The joined film is blue for 0.2 seconds and red for 0.3. The option -y allows ffmpeg to
        // replace the empty file written above, and the input from /dev/null keeps it from reading
        // the test's own.
        const std::string command = "ffmpeg -y -v error -f lavfi -i color=blue:64x48:d=0.2 -f lavfi "
                                    "-i color=red:64x48:d=0.3 -filter_complex [0][1]concat -r 30 -c:v flv ";
        return std::system((command + path + " </dev/null").c_str()) == 0 ? path : "";
    }
    // The centre of the 128 by 96 picture. A film of 64 by 48 drawn unscaled in the corner would
    // end at 63 and 47, so this pixel also proves the scaling.
    uint32_t middle() const { return video->picture()->pixel(64, 48); }
    bool reported() {
        return Loop::advanceUntil([this] { return !report.empty(); }, 30'000);
    }

    const std::string folder;
    const Ref<Object> owner = make<Object>();
    Ref<Video> video = make<Video>(128, 96);
    std::string report;
};

bool isRed(uint32_t colour) {
    // The upper half holds opacity and red, so one comparison demands FF and at least E0:
    // 0xFFFE0000 passes. Compression shifts colours a little, hence the room on both sides.
    return colour >> 16 >= 0xFFE0 && (colour & 0xFFFF) < 0x2020;
}
bool isBlue(uint32_t colour) {
    return colour >> 24 == 0xFF && (colour & 0xFF) > 0xE0 && (colour >> 16 & 0xFF) < 0x20;
}

} // namespace

TEST_F(VideoTest, PlaysToItsLastPictureWhichStays) {
    const std::string path = film();
    if (path.empty())
        GTEST_SKIP() << "no ffmpeg to make a video";
    HttpServer server;
    server.answer("/film.flv", {.body = textOf(*Files::read(path))});
    EXPECT_EQ(middle(), 0u);
    for (const std::string& url : {Files::urlOf(path), server.url("/film.flv")}) {
        report.clear();
        video->play(url);
        EXPECT_TRUE(Loop::advanceUntil([this] { return isBlue(middle()); }, 30'000));
        EXPECT_TRUE(reported());
        EXPECT_EQ(report, "ended ");
        EXPECT_TRUE(isRed(middle()));
    }
    // Another second in which a repeated report would show.
    Loop::advance(1000);
    EXPECT_EQ(report, "ended ");

    video->play(Files::urlOf(path));
    EXPECT_TRUE(Loop::advanceUntil([this] { return isBlue(middle()); }, 30'000));
    // Stopping clears the picture, unlike reaching the end. Neither this nor destroying the video
    // below counts as an end, so the report stays as it was.
    video->stop();
    EXPECT_EQ(middle(), 0u);
    video->play(Files::urlOf(path));
    EXPECT_TRUE(Loop::advanceUntil([this] { return isBlue(middle()); }, 30'000));
    video = nullptr;
    Loop::advance(1000);
    EXPECT_EQ(report, "ended ");
}

TEST_F(VideoTest, ReportsOnceWhatCannotBeShown) {
    HttpServer server;
    Files::write(folder + "/noise.flv", Bytes(5000, 'x'));
    // A playlist under a film's name. The player must not follow it to the address inside.
    Files::write(folder + "/list.flv", bytesOf("#EXTM3U\n" + server.url("/other.flv") + "\n"));
    const std::string urls[] = {
        Files::urlOf(folder + "/none.flv"),
        Files::urlOf(folder + "/noise.flv"),
        Files::urlOf(folder + "/list.flv"),
        server.url("/none.flv"),
        "http://127.0.0.1:1/film.flv",
        "lavfi://testsrc", // known to the player, but no address of a file
        "",
    };
    for (const std::string& url : urls) {
        report.clear();
        video->play(url);
        EXPECT_TRUE(reported()) << url;
        // Time for a second report, which would lengthen the string.
        Loop::advance(500);
        EXPECT_EQ(report, "failed ") << url;
    }
    // Only the missing film was asked for, so the entry of the playlist never reached the server.
    ASSERT_EQ(server.requests().size(), 1u);
    EXPECT_EQ(server.requests()[0].path, "/none.flv");
}

TEST_F(VideoTest, MayGoWhenItReports) {
    video->failed = {owner.get(), [this] {
                         report += "gone ";
                         // Destroys the video inside its own report; the string belongs to the
                         // fixture and outlives it.
                         video = nullptr;
                     }};
    video->play("none.flv");
    EXPECT_TRUE(reported());
    EXPECT_EQ(report, "gone ");
}
