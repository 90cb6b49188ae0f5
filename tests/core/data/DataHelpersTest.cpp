/*
 * Tries three small helpers at their edges: a bit set that ignores indexes outside its size,
 * distances in whole numbers, and map functions that accept a null map.
 */
#include "core/data/BitSet.h"
#include "core/utils/DictionaryUtil.h"
#include "core/utils/DistanceUtil.h"

#include <gtest/gtest.h>
#include <map>

TEST(BitSet, HoldsWhatFitsIn) {
    BitSet rights;
    EXPECT_EQ(rights.size(), 120);
    for (const int index : {-1, 0, 9, 119, 120})
        rights.set(index);
    for (const int index : {0, 9, 119})
        EXPECT_TRUE(rights.get(index)) << index;
    for (const int index : {-1, 1, 8, 118, 120, 1 << 30})
        EXPECT_FALSE(rights.get(index)) << index;
    rights.clear(9);
    rights.clear(120);
    EXPECT_FALSE(rights.get(9));

    // Bits count from the lowest of each byte: 5 sets 0 and 2, and -128, which is 0x80, sets bit 7
    // of the second byte, index 15.
    rights.setBytes(Bytes{5, uint8_t(-128)});
    EXPECT_EQ(rights.size(), 16);
    EXPECT_TRUE(rights.get(0) && !rights.get(1) && rights.get(2) && rights.get(15));
    BitSet small(1);
    EXPECT_EQ(small.size(), 8);
    // Merging never changes the size: the small set takes only the first byte.
    small.merge(rights);
    EXPECT_EQ(small.getBytes(), Bytes{5});
    rights.merge(BitSet(1000));
    EXPECT_EQ(rights.size(), 16);
}

TEST(DistanceUtil, CutsToWholeUnits) {
    // dist is the squared distance, 9 + 16, and dist2 its root, so 1.41 becomes 1 below.
    EXPECT_EQ(DistanceUtil::dist(0, 0, 3, 4), 25);
    EXPECT_EQ(DistanceUtil::dist2(0, 0, 3, 4), 5);
    EXPECT_EQ(DistanceUtil::dist(1, 0, 0, 1), 2);
    EXPECT_EQ(DistanceUtil::dist2(1, 0, 0, 1), 1);
}

TEST(DictionaryUtil, ToleratesMissingMaps) {
    std::map<int, void*> map = {{1, nullptr}, {2, nullptr}};
    EXPECT_EQ(DictionaryUtil::getDictionaryLength(&map), 2);
    DictionaryUtil::clearDictionary(&map);
    EXPECT_TRUE(map.empty());
    std::map<int, int>* missing = nullptr;
    DictionaryUtil::clearDictionary(missing);
    EXPECT_EQ(DictionaryUtil::getDictionaryLength(missing), 0);
}
