/*
 * Masks buffers of three sizes and unmasks them again.
 */
#include "core/load/ResourceDescrambler.h"

#include "core/config/BuildSettings.h"
#include "runtime/base/Bytes.h"

#include <gtest/gtest.h>

TEST(ResourceDescramblerTest, MasksWholeWordsAtTheBeginning) {
    // Only whole words of four bytes are masked, and at most 400 bytes: of 10 bytes the first 8,
    // of 3 none, of 1000 the first 400.
    for (const auto& [size, masked] : {std::pair<size_t, size_t>{3, 0}, {10, 8}, {1000, 400}}) {
        SCOPED_TRACE(size);
        Bytes bytes(size);
        ResourceDescrambler::decode(bytes); // zeros turn into the mask itself
        ByteReader reader(bytes);
        for (size_t word = 0; word < masked / 4; ++word)
            EXPECT_EQ(reader.readUnsignedInt(), BuildSettings::RESOURCE_MASK[word % 9]);
        while (reader.remaining() > 0)
            EXPECT_EQ(reader.readByte(), 0);
        ResourceDescrambler::decode(bytes);
        EXPECT_EQ(bytes, Bytes(size));
    }
}
