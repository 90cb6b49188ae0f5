/*
 * Follows a 64-bit id, held as a high and a low word of 32 bits, through bytes, hex digits and
 * doubles. Bits must survive each way there and back, and input that is no proper id must still
 * give a definite value.
 */
#include "core/data/Long64.h"

#include <cmath>
#include <gtest/gtest.h>

TEST(Long64, KeepsItsBitsOnEveryWay) {
    const Bytes wires[] = {{0, 0, 0, 1, 0, 0, 0, 2},
                           {0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF},
                           {0x80, 0, 0, 0, 0, 0, 0, 1},
                           {0, 0, 0, 0, 0, 0, 0, 0}};
    const char* keys[] = {"0000000100000002", "ffffffffffffffff", "8000000000000001", "0000000000000000"};
    for (size_t i = 0; i < std::size(wires); ++i) {
        ByteReader reader(wires[i]);
        const Long64 id = Long64::read(reader);
        EXPECT_EQ(id.toHexString(), keys[i]);
        EXPECT_EQ(Long64::hexToLong(keys[i]), id);
        EXPECT_EQ(ByteWriter().write(id).bytes(), wires[i]);
        // An id equals itself, except that zero equals nothing, not even zero.
        EXPECT_EQ(Long64::compare(id, id), !id.isZero());
    }
    EXPECT_FALSE(Long64::compare({1, 0}, {0, 1}));
    EXPECT_EQ(Long64(0x12345678, 0x9ABCDEF0).unitHex(0), "1234");
    // Units are 16 bits wide, counted from the top, and keep their leading zeros.
    EXPECT_EQ(Long64(0x12345678, 0x9ABC00F0).unitHex(3), "00f0");
}

TEST(Long64, ReadsWhatLooksLikeAnId) {
    EXPECT_EQ(Long64::hexToLong("00AB00CD000000EF"), Long64(0xAB00CD, 0xEF));
    EXPECT_EQ(Long64::hexToLong("ff"), Long64(255, 0)); // the first digits are those of the high word
    EXPECT_EQ(Long64::hexToLong("ffffffffffffffff99"), Long64(UINT32_MAX, UINT32_MAX));
    EXPECT_EQ(Long64::hexToLong(""), Long64());
    // A character that is no hex digit counts as 0 but keeps its place: 1, 0, 2, 0, 0.
    EXPECT_EQ(Long64::writeIntByStr("1g2-z"), 0x10200u);
}

TEST(Long64, TurnsIntoNumbersAndBack) {
    // A double cannot hold 2^64 - 1 and rounds it up.
    EXPECT_EQ(Long64(UINT32_MAX, UINT32_MAX).toNumber(), std::pow(2.0, 64));
    const double largest = std::pow(2.0, 53) - 1;
    EXPECT_EQ(Long64::numberToLong(largest).toNumber(), largest);
    // Doubles just below 2^64 lie 2048 apart, so this is the largest that fits.
    EXPECT_EQ(Long64::numberToLong(std::pow(2.0, 64) - 2048), Long64(UINT32_MAX, 0xFFFFF800));
    EXPECT_EQ(Long64::numberToLong(5.7), Long64(0, 5));
    // The sign does not spread into the high word.
    EXPECT_EQ(Long64::numberToLong(-1), Long64(0, UINT32_MAX));
    EXPECT_EQ(Long64::numberToLong(std::nan("")), Long64());
    EXPECT_EQ(Long64::numberToLong(INFINITY), Long64());
}
