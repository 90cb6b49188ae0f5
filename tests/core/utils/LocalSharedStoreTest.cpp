/*
 * Stores values in fresh folders and reads them back, also after a simulated restart and a failed
 * write.
 */
#include "core/utils/LocalSharedStore.h"

#include "core/log/DebugLogConsole.h"
#include "runtime/base/Log.h"
#include "tests/runtime/files/FreshFolders.h"
#include "tests/runtime/files/FullDisk.h"

#include <gtest/gtest.h>

TEST(LocalSharedStore, AbsentNumbersAreOne) {
    const FreshFolders fresh;
    EXPECT_TRUE(LocalSharedStore::getData("volume").isNone());
    EXPECT_EQ(LocalSharedStore::getNumber("volume"), 1u);
    // A stored 0 stays 0; only an absent value reads as 1. Fractions are cut off, and -1 wraps
    // round to the largest number of 32 bits.
    const std::pair<Value, uint32_t> numbers[] = {{0, 0}, {2.9, 2}, {-1, 4294967295}, {"12", 12}, {true, 1}};
    for (const auto& [value, number] : numbers) {
        LocalSharedStore::addData("volume", value);
        EXPECT_EQ(LocalSharedStore::getNumber("volume"), number);
    }
    LocalSharedStore::delData("volume");
    EXPECT_TRUE(LocalSharedStore::getData("volume").isNone());
}

TEST(LocalSharedStore, ValuesSurviveARestart) {
    const Value versions = Value::Map{{"map/city.jpg", "7"}, {"list", Value::List{1, true, "x"}}};
    std::optional<Bytes> device;
    {
        const FreshFolders fresh;
        LocalSharedStore::addData("_modified", versions);
        // The bytes are taken while the first folders are still in use, then written into new ones
        // as if the device had kept them.
        device = Files::read(Files::folders().storage + "/objects.db");
    }
    ASSERT_TRUE(device);
    const FreshFolders restarted;
    ASSERT_TRUE(Files::write(Files::folders().storage + "/objects.db", *device));
    EXPECT_EQ(LocalSharedStore::getData("_modified"), versions);
}

TEST(LocalSharedStore, AValueThatCannotBeWrittenStaysForThisRun) {
    const FreshFolders fresh;
    LocalSharedStore::addData("a", 1);
    // An empty sink keeps the expected error out of the output, while the console's own log still
    // records it.
    Log::setSink([] {});
    {
        // The scope limits the full disk to this one write.
        const FullDisk full;
        LocalSharedStore::addData("a", 2);
    }
    Log::setSink(nullptr);
    EXPECT_TRUE(DebugLogConsole::getLog().ends_with("[ERROR ] sharedObject error!"));
    EXPECT_EQ(LocalSharedStore::getData("a"), Value(2));
}
