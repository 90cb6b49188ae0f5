/*
 * Checks reading, writing, moving and removing files on the real file system, and the translation
 * between paths and addresses. Tests that touch the disk first make a FreshFolders, work below its
 * path and leave the deleting to its destructor. Failures are provoked for real, by a limit on
 * file size or by folder permissions, and the old content has to survive them.
 */
#include "runtime/files/Files.h"

#include "tests/runtime/files/FreshFolders.h"
#include "tests/runtime/files/FullDisk.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <unistd.h>

namespace {

std::string textIn(const std::string& path) {
    const std::optional<Bytes> bytes = Files::read(path);
    return bytes ? textOf(*bytes) : "(none)";
}

// Counts direct entries only, folders among them, and does not look inside those.
int filesIn(const std::string& folder) {
    const std::filesystem::directory_iterator all(folder);
    return static_cast<int>(std::distance(begin(all), end(all)));
}

} // namespace

TEST(Files, WriteReadAppendMoveAndRemove) {
    const FreshFolders fresh;
    const std::string file = fresh.path() + "/new/\u7384 1/a.txt";
    EXPECT_FALSE(Files::exists(file));
    EXPECT_FALSE(Files::read(file));
    // None of the folders on the way exists yet, so write has to make them.
    EXPECT_TRUE(Files::write(file, bytesOf("long first text")));
    // Shorter than the first text on purpose: anything left of the old content would show behind
    // "one".
    EXPECT_TRUE(Files::write(file, bytesOf("one")));
    EXPECT_TRUE(Files::append(file, bytesOf(",two")));
    EXPECT_EQ(textIn(file), "one,two");
    EXPECT_EQ(Files::sizeOf(file), 7);
    EXPECT_TRUE(Files::append(fresh.path() + "/other/b.txt", bytesOf("b")));
    // The target exists already and is replaced.
    EXPECT_TRUE(Files::move(file, fresh.path() + "/other/b.txt"));
    EXPECT_EQ(textIn(fresh.path() + "/other/b.txt"), "one,two");
    EXPECT_FALSE(Files::exists(file));
    EXPECT_FALSE(Files::move(file, fresh.path() + "/c"));

    EXPECT_FALSE(Files::read(fresh.path())); // a folder is no file
    EXPECT_FALSE(Files::sizeOf(fresh.path()));
    EXPECT_TRUE(Files::remove(fresh.path() + "/other"));
    // Removing what is already gone counts as success.
    EXPECT_TRUE(Files::remove(fresh.path() + "/other"));
    EXPECT_FALSE(Files::exists(fresh.path() + "/other"));
}

TEST(Files, MoveToAnotherDisk) {
    const FreshFolders fresh;
    // /dev/shm is a file system in memory, apart from the one that holds /tmp, so a plain rename
    // cannot reach it and the tree has to be copied. The process id keeps test runs at the same
    // time apart.
    const std::string away = "/dev/shm/client-test-" + std::to_string(::getpid());
    EXPECT_TRUE(Files::write(fresh.path() + "/folder/sub/a", bytesOf("a")));
    EXPECT_TRUE(Files::move(fresh.path() + "/folder", away));
    EXPECT_EQ(textIn(away + "/sub/a"), "a");
    EXPECT_FALSE(Files::exists(fresh.path() + "/folder"));
    EXPECT_TRUE(Files::remove(away));
}

TEST(Files, KeepTheOldFileWhenTheDiskIsFull) {
    const FreshFolders fresh;
    const std::string file = fresh.path() + "/a";
    ASSERT_TRUE(Files::write(file, bytesOf("old")));
    {
        // The limit holds for the whole process, so the inner block ends it before the results are
        // examined. Both calls need more than 1000 bytes and must fail.
        const FullDisk full(1000);
        EXPECT_FALSE(Files::write(file, Bytes(5000)));
        EXPECT_FALSE(Files::append(file, Bytes(5000)));
    }
    EXPECT_EQ(textIn(file), "old");
    EXPECT_EQ(filesIn(fresh.path()), 5); // the four folders and the file: nothing half-written is left
}

TEST(Files, KeepTheOldFileInAReadOnlyFolder) {
    const FreshFolders fresh;
    const std::string folder = fresh.path() + "/fixed";
    ASSERT_TRUE(Files::write(folder + "/a", bytesOf("old")));
    const uid_t user = ::geteuid();
    // The temporary folder is open to its owner alone. Another user must be able to pass through
    // it, or the calls below would fail for the wrong reason.
    std::filesystem::permissions(fresh.path(), std::filesystem::perms(0755));
    std::filesystem::permissions(folder, std::filesystem::perms(0555));
    ASSERT_EQ(::seteuid(user == 0 ? 65534 : user), 0); // nothing is read-only for root
    EXPECT_FALSE(Files::write(folder + "/a", bytesOf("new")));
    EXPECT_FALSE(Files::write(folder + "/b/c", bytesOf("new")));
    EXPECT_FALSE(Files::remove(folder + "/a"));
    EXPECT_EQ(textIn(folder + "/a"), "old");
    // The former user has to be back before the permissions are, as only the owner or root may
    // change them. Without write permission the folder could not be emptied at the end.
    ASSERT_EQ(::seteuid(user), 0);
    std::filesystem::permissions(folder, std::filesystem::perms(0755));
}

TEST(Files, RelativePathsBelongToThePackage) {
    const FreshFolders fresh;
    const std::string package = Files::folders().package;
    Files::setFolders({.package = fresh.path() + "/package/"});
    EXPECT_FALSE(Files::exists(fresh.path() + "/package"));
    // Only the package was given, so the other folders stay as they were.
    EXPECT_EQ(Files::folders().storage, fresh.path() + "/storage");
    ASSERT_TRUE(Files::write(fresh.path() + "/package/assets/a.txt", bytesOf("a")));
    EXPECT_EQ(textIn("assets/a.txt"), "a");
    EXPECT_FALSE(Files::remove(""));
    EXPECT_TRUE(Files::exists("assets/a.txt"));
    Files::setFolders({.package = package});
}

TEST(Files, AddressesNamePaths) {
    // The name itself contains "%25", so the percent sign must be escaped too: otherwise "50%25"
    // would come back as "50%".
    const std::string path = "/cache/\u7384 50%25?#.png";
    EXPECT_EQ(Files::urlOf("/a/b-1.png"), "file:///a/b-1.png");
    EXPECT_EQ(Files::pathOf(Files::urlOf(path)), path);
    EXPECT_EQ(Files::urlOf("a.png"), Files::urlOf(Files::folders().package + "/a.png"));

    // A query is cut off, and a "file:" inside it does not make a file of a web address. A colon
    // after a slash belongs to the path and starts no scheme. Other schemes, a host and an encoded
    // zero byte give no path.
    const std::pair<const char*, std::optional<std::string>> cases[] = {
        {"file:///a/b.png?t=file:///c", "/a/b.png"},
        {"FILE:///a", "/a"},
        {"assets/a.png?t=1", "assets/a.png"},
        {"/a/b:c.png", "/a/b:c.png"},
        {"http://host/a.png", std::nullopt},
        {"https://host/a?file:///b", std::nullopt},
        {"data:text/plain,a", std::nullopt},
        {"file://host/a", std::nullopt},
        {"file:///a%00b", std::nullopt},
    };
    for (const auto& [url, expected] : cases)
        EXPECT_EQ(Files::pathOf(url), expected) << url;
}
