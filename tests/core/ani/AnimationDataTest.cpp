/*
 * Covers the animation file from both ends: one test writes a film with AnimationFile and reads it
 * back through AnimationData, another feeds the reader files put together by hand to show which
 * oddities it bears and which it answers with a DataError. The hand-made files join a header, an
 * optional picture record and raw pixels and deflate the whole.
 */
#include "core/ani/AnimationData.h"

#include "runtime/files/Packing.h"

#include <gtest/gtest.h>

namespace {

Ref<Picture> plain(int width, int height, uint32_t colour) {
    const Ref<Picture> picture = make<Picture>(width, height);
    picture->fill(picture->area(), colour);
    return picture;
}

// A file as other tools may write it.
Bytes fileOf(const std::string& header, const std::string& record = "", ByteView pixels = {}) {
    ByteWriter file;
    file.writeUTF(header);
    if (!record.empty())
        file.writeUTF(record).writeBytes(pixels);
    return Packing::deflate(file);
}

} // namespace

TEST(AnimationData, ReadsWhatWasWritten) {
    std::vector<AnimationFrame> run(12, {-3, -40, plain(2, 3, 0xFF102030)});
    // Frame 10 differs from its neighbours in offset, size and alpha, so a wrong index would be
    // noticed.
    run[10] = {5, 6, plain(4, 1, 0x80FF0000)};
    AnimationData data("path", AnimationFile::write({{0, 100, {{1, 2, plain(1, 1, 0xFFFFFFFF)}}}, {1, 80, run}}));
    EXPECT_EQ(data.resPath, "path");
    EXPECT_EQ(data.frameCount(0), 1);
    EXPECT_EQ(data.frameCount(1), 12);
    EXPECT_EQ(data.frameCount(2), 0);
    EXPECT_EQ(data.frameTime(1), 80);

    const AnimationFrame* frame = data.getFrame(1, 10);
    ASSERT_TRUE(frame);
    EXPECT_EQ(frame->x, 5);
    EXPECT_EQ(frame->y, 6);
    EXPECT_EQ(frame->data->argb(), run[10].data->argb());
    EXPECT_EQ(data.getFrame(1, 10), frame);
    EXPECT_EQ(data.getFrame(1, 12), nullptr);
    EXPECT_EQ(data.getFrame(2, 0), nullptr);
}

TEST(AnimationData, NamesItsPictures) {
    EXPECT_EQ(AnimationData::getImageName(1, 3), "1003");
    EXPECT_EQ(AnimationData::getImageName(2, 12), "2012");
    EXPECT_EQ(AnimationData::getImageName(0, 9), "0009");
    // The frame number gets one zero in front even when it has three digits, hence five characters
    // here: 2, 0, 105.
    EXPECT_EQ(AnimationData::getImageName(2, 105), "20105");
}

TEST(AnimationData, BearsOddFiles) {
    const std::string header = "<a num='1'><b time='0' action='0'>0,0,2,2:0,0,60000,60000:1,2,0,5:7</b></a>";
    // Frame 0 has 2 x 2 pixels of four bytes, the 16 bytes of the record. The other three still
    // count as frames but have no picture.
    AnimationData odd("", fileOf(header, "0000,16", Bytes(16, 0xFF)));
    EXPECT_EQ(odd.frameTime(0), 1);
    EXPECT_EQ(odd.frameCount(0), 4);
    EXPECT_TRUE(odd.getFrame(0, 0)->data);
    for (const int empty : {1, 2, 3})
        EXPECT_FALSE(odd.getFrame(0, empty)->data) << empty;

    // In turn: pictures announced but no record, a record that claims far more bytes than follow,
    // a text that is no header, and bytes that were never deflated.
    for (const Bytes& damaged : {fileOf(header), fileOf(header, "0000,2000000000", Bytes(16)), fileOf("no header"),
                                 Bytes(bytesOf("no file").begin(), bytesOf("no file").end())})
        EXPECT_THROW(AnimationData("", damaged), DataError);
}
