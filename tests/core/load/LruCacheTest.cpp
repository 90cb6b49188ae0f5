/*
 * Checks which entry a full cache drops, and that one without room keeps nothing.
 */
#include "core/load/LruCache.h"

#include <gtest/gtest.h>

TEST(LruCacheTest, ForgetsWhatWasNotUsedForTheLongestTime) {
    LruCache<int> cache(3);
    for (int i = 1; i <= 3; ++i)
        cache.put(std::to_string(i), i);
    EXPECT_EQ(cache.find("1"), 1);
    cache.put("2", 20); // there already: neither changed nor used
    cache.put("4", 4);
    // Finding "1" made "2" the oldest, so "4" pushed it out; a miss gives 0. Finding "3" next
    // leaves "1" oldest.
    EXPECT_EQ(cache.find("2"), 0);
    EXPECT_EQ(cache.find("3"), 3);
    cache.put("5", 5);
    EXPECT_FALSE(cache.contains("1"));
    std::string order;
    for (const auto& entry : cache.entries())
        order += entry.key;
    EXPECT_EQ(order, "534");
    cache.clear();
    cache.put("1", 10);
    EXPECT_EQ(cache.find("1"), 10);

    LruCache<int> none(0);
    none.put("1", 1);
    EXPECT_FALSE(none.contains("1"));
}
