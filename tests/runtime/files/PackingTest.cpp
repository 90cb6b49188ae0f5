/*
 * Checks packing in memory, reading a packed stream field by field, and reading zip archives. The
 * cases first take content there and back, then cut the packed bytes at each length or flip bits
 * in them, and expect either the right content or a DataError. Limits on the unpacked size run
 * through many of them, and one test measures the memory this costs. Archives are made by zipOf,
 * so no sample files are needed.
 */
#include "runtime/files/Packing.h"

#include "demo/tools/ZipMaker.h"
#include "tests/support/MostMemory.h"

#include <gtest/gtest.h>

TEST(Packing, UnpacksWhatWasPacked) {
    Bytes bytes(300'000);
    for (size_t i = 0; i < bytes.size(); ++i)
        bytes[i] = static_cast<uint8_t>(i * i >> 7);
    // The limit is inclusive: 300,000 bytes pass with a limit of 300,000 and throw with 299,999.
    // An empty content even passes with a limit of 0.
    for (const int level : {0, 1, 9}) {
        Bytes packed = Packing::deflate(bytes, level);
        packed.push_back('x'); // what stands behind the stream does not matter
        EXPECT_EQ(Packing::inflate(packed, bytes.size()), bytes);
        EXPECT_THROW(Packing::inflate(packed, bytes.size() - 1), DataError);
    }
    EXPECT_TRUE(Packing::inflate(Packing::deflate({}), 0).empty());
}

TEST(Packing, RefusesDamagedAndCutStreams) {
    const std::string text = "a text that is worth packing, packing, packing";
    const Bytes packed = Packing::deflate(bytesOf(text));
    // Each shorter beginning has to throw, also one that lacks only the end of the checksum,
    // although all the content could be unpacked by then.
    for (size_t size = 0; size < packed.size(); ++size)
        EXPECT_THROW(Packing::inflate(ByteView(packed).first(size)), DataError) << size;
    for (size_t at = 0; at < packed.size(); ++at) {
        Bytes damaged = packed;
        damaged[at] ^= 0x10;
        try {
            EXPECT_EQ(textOf(Packing::inflate(damaged)), text) << at; // a repetition may be found at another place
        } catch (const DataError&) {
        }
    }
}

TEST(Packing, ABombCostsNoMoreThanTheLimit) {
    constexpr size_t SIZE = 64 << 20;
    const Bytes bomb = Packing::deflate(Bytes(SIZE), 1);
    const Bytes zip = zipOf({{"bomb", std::string(SIZE, '\0')}});
    // Bytes(SIZE) alone takes 64 MiB, so a lower peak here would mean that the measure does not
    // work. The peak is then forgotten, so that only the refusals below count.
    ASSERT_GT(mostMemory(), SIZE);
    forgetMostMemory();
    const int64_t before = mostMemory();
    EXPECT_THROW(Packing::inflate(bomb, 1 << 20), DataError);
    ZipArchive archive(zip);
    EXPECT_THROW(archive.read(0, 1 << 20), DataError);
    // Both refusals together may raise the peak by less than 8 MiB. With a limit of 1 MiB that
    // leaves room for buffers, but not for unpacking the 64 MiB first and comparing the size
    // afterwards.
    EXPECT_LT(mostMemory() - before, 8 << 20);
    EXPECT_LT(Packing::mostOf(Bytes(8 << 10)), 40u << 20) << "a few kilobytes never become gigabytes";
    Bytes room(SIZE);
    EXPECT_THROW(Packing::inflate(Packing::deflate(Bytes(SIZE), 9), room), DataError);
    EXPECT_EQ(Packing::inflate(bomb, SIZE).size(), SIZE);
    EXPECT_GT(mostMemory() - before, 32 << 20); // so the measure would have shown it
}

TEST(PackedReader, ReadsFieldsOfAnySize) {
    ByteWriter content;
    Bytes block;
    // The block is resized and not made anew, so only added bytes get the new value: 3000 adds
    // 2999 bytes of 184 (3000 modulo 256) behind the single 1. The last size, 5, cuts the block
    // back to 1 and four times 184.
    for (const size_t size : {0, 1, 3000, 4096, 100'000, 5}) {
        block.resize(size, uint8_t(size));
        // The remainder keeps the number within the 16 bits of a short: 100,000 becomes 0, the
        // smaller sizes stay as they are.
        content.writeShort(int(size % 50'000)).writeUTF("name").writeUnsignedInt(uint32_t(size)).writeBytes(block);
    }
    const Bytes packed = Packing::deflate(content);
    // Reads the packed stream and the plain content side by side, so that each field is compared
    // at once. When the plain content is used up, one more read from the packed stream must throw
    // and not invent a value.
    const auto read = [&](ByteView from, size_t most) {
        PackedReader reader(from, most);
        ByteReader plain(content);
        while (plain.remaining() > 0) {
            EXPECT_EQ(reader.readUnsignedShort(), plain.readUnsignedShort());
            EXPECT_EQ(reader.readUTF(), plain.readUTF());
            const size_t size = reader.readUnsignedInt();
            EXPECT_EQ(size, plain.readUnsignedInt());
            EXPECT_EQ(textOf(reader.readBytes(size)), textOf(plain.readBytes(size)));
        }
        EXPECT_THROW(reader.readUnsignedShort(), DataError);
    };
    read(packed, Packing::MOST);
    // The block of 100,000 bytes alone exceeds this limit, so the reader throws on the way
    // although the stream is whole.
    EXPECT_THROW(read(packed, 50'000), DataError);
    for (size_t size = 0; size < packed.size() - 4; ++size) // the last four are only a sum
        EXPECT_THROW(read(ByteView(packed).first(size), Packing::MOST), DataError) << size;

    // With SIZE_MAX the limit cannot be what refuses the 2 GiB.
    PackedReader small(packed, SIZE_MAX);
    EXPECT_THROW(small.readBytes(1u << 31), DataError); // at once, not after asking for the memory
}

TEST(Packing, Md5) {
    EXPECT_EQ(Packing::md5({}), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(Packing::md5(bytesOf("assets/update/zh_CN/lang.xml")), "9928086985250fed6121b065fcbbd7c8");
}

TEST(ZipArchive, ReadsItsEntries) {
    // The archive gives names as they are written, even "../out". Whoever unpacks to a folder has
    // to ask isSafeName first.
    const Bytes zip = zipOf({{"a/", ""}, {"a/\u7384.txt", std::string(100'000, 'x')}, {"empty", ""}, {"../out", "b"}});
    ZipArchive archive(zip);
    ASSERT_EQ(archive.entries().size(), 4u);
    EXPECT_EQ(archive.entries()[0].size, 0u);
    EXPECT_EQ(archive.entries()[1].name, "a/\u7384.txt");
    EXPECT_EQ(archive.entries()[1].size, 100'000u);
    EXPECT_EQ(textOf(archive.read(1)), std::string(100'000, 'x'));
    EXPECT_TRUE(archive.read(2).empty());
    EXPECT_EQ(archive.entries()[3].name, "../out");
    EXPECT_THROW(archive.read(4), DataError);
}

TEST(ZipArchive, RefusesWhatIsDamaged) {
    const std::string text = "some text, some text, some text";
    const Bytes zip = zipOf({{"a", text}});
    // The directory of a zip stands at its end, so a cut file is already refused by the
    // constructor, before any entry is read.
    for (size_t size = 0; size < zip.size(); ++size)
        EXPECT_THROW(ZipArchive(ByteView(zip).first(size)), DataError) << size;
    // Whatever byte is damaged: an error, or the right content.
    for (size_t at = 0; at < zip.size(); ++at) {
        // The lowest and the highest bit of each byte are flipped in turn. An archive that then
        // shows no entries passes as well, as the loop has nothing to compare.
        for (const int bit : {1, 0x80}) {
            Bytes damaged = zip;
            damaged[at] = static_cast<uint8_t>(damaged[at] ^ bit);
            try {
                ZipArchive archive(damaged);
                for (size_t i = 0; i < archive.entries().size(); ++i)
                    EXPECT_EQ(textOf(archive.read(i)), text) << at;
            } catch (const DataError&) {
            }
        }
    }
    // An archive with a password can be opened and listed; only reading the entry throws.
    const Bytes locked = zipOf({{"a", text}}, "secret");
    ZipArchive archive(locked);
    EXPECT_THROW(archive.read(0), DataError);
}

TEST(ZipArchive, KnowsNamesThatLeaveTheirFolder) {
    // Two dots matter only as a whole part of the path: "a..b/..c" is accepted, "a/.." is not.
    for (const char* name : {"a", "a/b.png", "a/", "a..b/..c", ".hidden", "\u7384"})
        EXPECT_TRUE(ZipArchive::isSafeName(name)) << name;
    for (const char* name : {"", "..", "../a", "a/../b", "a/..", "/a", "C:/a", "c:a", "a\\b", "..\\a", "a\nb", "a\x7F"})
        EXPECT_FALSE(ZipArchive::isSafeName(name)) << name;
    // The explicit length keeps the zero inside the name. As a plain C string it would end after
    // "a", which is a good name.
    EXPECT_FALSE(ZipArchive::isSafeName(std::string_view("a\0b", 3)));
}
