/*
 * Builds a small film from a text description, reads it back and steps it by whole frames. The
 * fixture writes the picture first, since the description refers to it, then keeps the made bytes
 * for each test to read or damage. Clips move on while they are on the stage, and clips within
 * clips count their own frames. The later tests feed in cut, altered and overgrown films, which
 * must end in a DataError or a usable clip.
 */
#include "runtime/display/Clip.h"

#include "demo/tools/ClipMaker.h"
#include "runtime/app/Loop.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"
#include "runtime/files/Files.h"
#include "runtime/files/Packing.h"
#include "runtime/time/Clock.h"

#include <gtest/gtest.h>

namespace {

// The last clip has three children: flame, lamp and flame again. The lamp has its first key at
// frame 2, so it is hidden in frame 1, and the flame slides to its values in frame 5 instead of
// jumping.
constexpr const char* LANTERN = R"(
picture lamp lamp.png

clip flame 3
show lamp
at 2 x=5          # from here on

clip lantern 5
show flame
to 5 y=8 alpha=0.5
show lamp
at 2 scale=2 rotation=90
at 4 hidden
show flame
)";

class ClipTest : public testing::Test {
protected:
    // The process number keeps test processes that run at the same time out of each other's
    // folders.
    ClipTest() : folder(testing::TempDir() + "clip" + std::to_string(::getpid())) {
        Clock::hold();
        const Ref<Picture> lamp = make<Picture>(2, 3);
        lamp->setPixel(1, 2, 0x80FF4020);
        Files::write(folder + "/lamp.png", lamp->png());
        file = makeClip(LANTERN, folder);
    }
    ~ClipTest() override {
        Files::remove(folder);
        Clock::release();
    }

    Ref<Clip> shown() {
        const Ref<Clip> clip = Clip::read(file);
        stage.add(clip);
        return clip;
    }
    // The frames of a clip and of the two clips in it.
    static std::vector<int> frames(const Clip& clip) {
        // Child 1 is the lamp, a bitmap and no clip. The casts are not checked, so this works for
        // clips built like the lantern.
        return {clip.frame(), inner(clip, 0)->frame(), inner(clip, 2)->frame()};
    }
    static Clip* inner(const Clip& clip, int index) { return dynamic_cast<Clip*>(clip.childAt(index)); }
    static void tick(int frames = 1) { Loop::advance(frames * Loop::FRAME); }

    const std::string folder;
    Bytes file;
    Stage stage{100, 100};
};

} // namespace

TEST_F(ClipTest, ShowsItsObjectsWhereTheyAreInEachFrame) {
    const Ref<Clip> clip = Clip::read(file);
    ASSERT_EQ(clip->childCount(), 3);
    EXPECT_EQ(clip->frameCount(), 5);
    // The references are kept across all jumps below, so a clip has to change its children in
    // place and not replace them.
    const DisplayObject& flame = *clip->childAt(0);
    const DisplayObject& lamp = *clip->childAt(1);
    const auto* picture = dynamic_cast<const Bitmap*>(&lamp);
    ASSERT_TRUE(picture);
    EXPECT_EQ(picture->picture()->pixel(1, 2), 0x80FF4020);
    EXPECT_FALSE(lamp.visible());

    // Frame 3 is halfway from 1 to 5: y goes from 0 to 8 and stands at 4, alpha goes from 1 to 0.5
    // and stands at 0.75.
    clip->goToAndStop(3);
    EXPECT_EQ(flame.y(), 4);
    EXPECT_EQ(flame.alpha(), 0.75);
    EXPECT_TRUE(lamp.visible());
    EXPECT_EQ(lamp.scaleX(), 2);
    EXPECT_EQ(lamp.rotation(), 90);
    // Frames out of range are drawn to the nearest end, so 99 gives 5 and -1 gives 1.
    clip->goToAndStop(99);
    EXPECT_EQ(clip->frame(), 5);
    EXPECT_FALSE(lamp.visible());
    clip->goToAndStop(-1);
    EXPECT_EQ(flame.position(), Point());
}

TEST_F(ClipTest, ShowsTextsWrappedWhereTheyHaveAWidth) {
    // The number after the word text is the width, and 0 means one line without wrapping. A number
    // sign within the text is no comment, and indents and both kinds of line end are accepted.
    const char* const TEXTS =
        "clip a 1\n  text 0 #2 <b>Lamp</b> of the old house\r\ntext 60 <b>Lamp</b> #2 of the old house";
    const Ref<Clip> clip = Clip::read(makeClip(TEXTS, folder));
    const auto* line = dynamic_cast<const TextField*>(clip->childAt(0));
    const auto* wrapped = dynamic_cast<const TextField*>(clip->childAt(1));
    ASSERT_TRUE(line && wrapped);
    EXPECT_EQ(line->text(), "#2 Lamp of the old house");
    EXPECT_EQ(line->lineCount(), 1);
    EXPECT_GT(line->width(), 60);
    EXPECT_EQ(wrapped->width(), 60);
    EXPECT_GT(wrapped->lineCount(), 1);
    EXPECT_GT(wrapped->height(), line->height());
}

TEST_F(ClipTest, PlaysFromFrameOneWhileItIsOnTheStage) {
    const Ref<Clip> clip = Clip::read(file);
    // Off the stage, time passes without effect.
    tick(3);
    EXPECT_EQ(frames(*clip), std::vector({1, 1, 1}));
    stage.add(clip);
    std::vector<int> seen;
    for (int i = 0; i < 7; ++i) {
        tick();
        seen.push_back(clip->frame());
    }
    // The first tick on the stage still shows frame 1, so seven ticks end on 2. The inner clips
    // run 1, 2, 3, 1, 2, 3, 1 meanwhile.
    EXPECT_EQ(seen, std::vector({1, 2, 3, 4, 5, 1, 2}));
    EXPECT_EQ(frames(*clip), std::vector({2, 1, 1})); // those in it have 3 frames
    clip->removeFromParent();
    tick();
    EXPECT_EQ(clip->frame(), 2);
}

TEST_F(ClipTest, StopsAndPlaysAloneOrWithAllClipsInIt) {
    const Ref<Clip> clip = shown();
    tick(2);
    clip->stop();
    tick();
    // Stopping the outer clip holds its own frame, while the inner ones go on to 3.
    EXPECT_EQ(frames(*clip), std::vector({2, 3, 3}));
    inner(*clip, 2)->goToAndStop(2);
    tick(2);
    // The first flame went from 3 over 1 to 2, and the other has stood at 2 since the jump.
    EXPECT_EQ(frames(*clip), std::vector({2, 2, 2}));

    clip->stopAll();
    tick(2);
    // Stopping all also takes them back to frame 1.
    EXPECT_EQ(frames(*clip), std::vector({1, 1, 1}));
    clip->playAll();
    tick();
    EXPECT_EQ(frames(*clip), std::vector({1, 1, 1}));
    tick();
    EXPECT_EQ(frames(*clip), std::vector({2, 2, 2}));
}

TEST_F(ClipTest, ReportsEachTimeThatItReachesItsLastFrame) {
    Ref<Clip> clip = shown();
    int reports = 0;
    clip->lastFrame = {clip.get(), [&] { ++reports; }};
    clip->goToAndPlay(5);
    EXPECT_EQ(reports, 0);
    tick(11);
    // Frame 5 after 11 ticks means that the clip stood there after ticks 1 and 6 as well. With two
    // reports in all, neither the jump nor the tick that still shows its target counts as reaching
    // the frame.
    EXPECT_EQ(reports, 2);
    EXPECT_EQ(clip->frame(), 5);

    // What the report does to the clip holds at once.
    clip->lastFrame = {clip.get(), [&] { clip->playAll(); }};
    clip->playAll();
    tick(5);
    // The fifth tick reaches frame 5, and the report rewinds everything within that same tick. The
    // start is thereby already shown, and the next tick goes on to 2.
    EXPECT_EQ(frames(*clip), std::vector({1, 1, 1}));
    tick();
    EXPECT_EQ(frames(*clip), std::vector({2, 2, 2}));
    clip->lastFrame = {clip.get(), &Clip::stop};
    tick(9);
    EXPECT_EQ(clip->frame(), 5);

    const Weak<Clip> seen = clip;
    // The report drops the last owners of the clip whose callback is running. The clip has to last
    // until the report returns and be gone afterwards.
    clip->lastFrame = {clip.get(), [&] {
                           stage.removeAll();
                           clip = nullptr;
                       }};
    clip->playAll();
    tick(9);
    EXPECT_FALSE(seen);
}

TEST_F(ClipTest, RefusesDamagedFiles) {
    const ByteView whole = file;
    for (size_t size = 0; size < file.size(); ++size)
        EXPECT_THROW(Clip::read(whole.first(size)), DataError) << size;

    // The same inside the packed part, where no checksum helps; and every byte changed in turn.
    const auto packed = [](ByteView content) {
        ByteWriter made;
        return made.writeUTFBytes("CLIP1").writeBytes(Packing::deflate(content, 0)).bytes();
    };
    // The first five bytes are the mark that packed() puts back in front.
    Bytes content = Packing::inflate(whole.subspan(5));
    for (size_t size = 0; size < content.size(); ++size)
        EXPECT_THROW(Clip::read(packed(ByteView(content).first(size))), DataError) << size;
    for (uint8_t& byte : content) {
        // The list is made while the byte is still right, so the last entry differs from it in the
        // lowest bit. The right value is put back after a DataError too, so one byte at a time is
        // wrong.
        for (const uint8_t wrong : {0xFF, 0x7F, 0x00, byte ^ 1}) {
            const uint8_t right = std::exchange(byte, wrong);
            try {
                const Ref<Clip> clip = Clip::read(packed(content)); // another film may come of it
                // A clip that was accepted must also stand being used, so it is moved and
                // measured.
                clip->goToAndStop(2);
                clip->width();
            } catch (const DataError&) {
            }
            byte = right;
        }
    }
    // Bytes left over at the end are refused like missing ones.
    content.push_back(0);
    EXPECT_THROW(Clip::read(packed(content)), DataError);
}

// One film is wide: up to a9 each clip shows the one before ten times, which makes 10^9 copies of
// a0 from a few lines. The other is deep: 24 levels with a single child each. Neither limit would
// catch both.
TEST_F(ClipTest, RefusesFilmsOfEndlessCost) {
    std::string many = "clip a0 1\n";
    std::string deep = many;
    for (int i = 1; i < 25; ++i) {
        const std::string begin = "clip a" + std::to_string(i) + " 1\n";
        const std::string inner = "show a" + std::to_string(i - 1) + "\n";
        deep += begin + inner;
        many += begin;
        for (int copies = 0; copies < 10 && i < 10; ++copies)
            many += inner;
    }
    EXPECT_THROW(Clip::read(makeClip(many, folder)), DataError);
    EXPECT_THROW(Clip::read(makeClip(deep, folder)), DataError);
}

TEST_F(ClipTest, DescriptionsSayWhereTheyAreWrong) {
    const std::pair<const char*, const char*> cases[] = {
        {"clip a 2\nshow b", "line 2: "},
        {"picture a none.png", "line 1: "},
        {"picture a lamp.png\nclip b 2\nshow a\nat 3 x=1", "line 4: "},
        {"picture a lamp.png\nclip b 2\nshow a\n\nat 2 z=1", "line 5: "},
        {"picture a lamp.png\nclip b 2\nshow a\nat 2 x=left", "line 4: "},
        {"# nothing", "line 1: there is no clip"},
    };
    for (const auto& [description, place] : cases) {
        try {
            makeClip(description, folder);
            ADD_FAILURE() << description;
        } catch (const DataError& error) {
            EXPECT_TRUE(std::string(error.what()).starts_with(place)) << error.what();
        }
    }
}
