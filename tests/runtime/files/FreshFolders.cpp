/*
 * Points the application's folders to a new temporary folder, once around the whole test run and
 * again for each FreshFolders, which puts the former ones back.
 */
#include "tests/runtime/files/FreshFolders.h"

#include <cstdlib>
#include <gtest/gtest.h>

namespace {

std::string enterNewFolder() {
    std::string path = "/tmp/client-test-XXXXXX";
    // Fills in the X's in place, so path then holds the real name.
    if (!::mkdtemp(path.data()))
        throw std::runtime_error("no temporary folder");
    Files::setFolders({.storage = path + "/storage",
                       .documents = path + "/documents",
                       .caches = path + "/caches",
                       .temporary = path + "/temporary"});
    return path;
}

struct AllTests : testing::Environment {
    void SetUp() override { path = enterNewFolder(); }
    void TearDown() override { Files::remove(path); }
    std::string path;
};
// The test framework takes ownership and deletes the environment.
const testing::Environment* const ALL_TESTS = testing::AddGlobalTestEnvironment(new AllTests);

} // namespace

// The old folders must be saved first, because enterNewFolder replaces them; the order of the
// members ensures it.
FreshFolders::FreshFolders() : before_(Files::folders()), path_(enterNewFolder()) {}

FreshFolders::~FreshFolders() {
    Files::remove(path_);
    Files::setFolders(before_);
}
