/*
 * Checks where copies of files are kept, that packed files stay untouched, and how versions are
 * remembered. setPath() picks the edition and setDir() the folder within it; save(), find() and
 * del() then work on that choice. The choice is static, so each case sets it before it saves
 * anything.
 */
#include "core/load/LocalFileCache.h"

#include "core/utils/LocalSharedStore.h"
#include "tests/core/load/LoaderFixture.h"

namespace {
class LocalFileCacheTest : public LoaderFixture {};
} // namespace

TEST_F(LocalFileCacheTest, KeepsCopiesWhereTheEditionSaysSo) {
    const Files::Folders& folder = Files::folders();
    struct Case {
        const char* edition;
        int choice;
        std::string kept; // empty when nothing is
    };
    // The android edition ignores the choice and uses its storage folder. On the ipad each choice
    // has its own folder, while NOCACHE and an unknown number such as 7 keep nothing.
    const Case cases[] = {
        {"android", LocalFileCache::NOCACHE, folder.storage + "/ombrix_qx_cache/"},
        {"android", LocalFileCache::TMEP, folder.storage + "/ombrix_qx_cache/"},
        {"ipad", LocalFileCache::NOCACHE, ""},
        {"ipad", LocalFileCache::DOC, folder.documents + "/ombrix_qx_cache/"},
        {"ipad", LocalFileCache::CACHE, folder.caches + "/"},
        {"ipad", LocalFileCache::TMEP, folder.temporary + "/"},
        {"ipad", 7, ""},
    };
    const std::string name = "assets/res/0a/0a1b";
    for (const Case& each : cases) {
        SCOPED_TRACE(testing::Message() << each.edition << " " << each.choice);
        LocalFileCache::setPath(each.edition);
        LocalFileCache::setDir(each.choice);
        EXPECT_EQ(LocalFileCache::path(), Files::urlOf(each.kept.empty() ? folder.package + "/" : each.kept));
        LocalFileCache::save(name, bytesOf("copy"));
        // An empty name must delete nothing; the check below finds the copy still there.
        LocalFileCache::del(""); // as when a file fails that has no copy
        EXPECT_EQ(Files::exists(each.kept + name), !each.kept.empty());
        EXPECT_EQ(LocalFileCache::find(name), each.kept.empty() ? LoadConstants::WEB : LoadConstants::CACHE);
        LocalFileCache::del(name);
        EXPECT_EQ(LocalFileCache::find(name), LoadConstants::WEB);
    }
}

TEST_F(LocalFileCacheTest, LeavesThePackageAlone) {
    Files::write("assets/res/0a/0a1b", bytesOf("packed"));
    for (const char* edition : {"android", "ipad"}) {
        LocalFileCache::setPath(edition);
        // The package already has this name, so no copy is written, and del() leaves the packed
        // file in place. find() says PACK for both editions.
        LocalFileCache::save("assets/res/0a/0a1b", bytesOf("copy"));
        LocalFileCache::del("assets/res/0a/0a1b");
        EXPECT_EQ(LocalFileCache::find("assets/res/0a/0a1b"), LoadConstants::PACK);
    }
    EXPECT_FALSE(Files::exists(folders.path() + "/storage/ombrix_qx_cache"));
}

TEST_F(LocalFileCacheTest, KnowsTheVersionOfACopy) {
    EXPECT_FALSE(LocalFileCache::holds("a", 5));
    LocalFileCache::expect("a", 5);
    LocalFileCache::expect("b", 0);
    // An expected version is marked as modified until the file arrives, yet holds() already says
    // yes to it.
    EXPECT_TRUE(LocalFileCache::isModified("a"));
    EXPECT_TRUE(LocalFileCache::holds("a", 5));
    LocalFileCache::arrived("a");
    LocalFileCache::arrived("b");
    EXPECT_FALSE(LocalFileCache::isModified("a"));
    EXPECT_TRUE(LocalFileCache::holds("a", 5));
    EXPECT_FALSE(LocalFileCache::holds("a", 6));
    // Version 0 is not remembered, even after the file has arrived.
    EXPECT_FALSE(LocalFileCache::holds("b", 0));
    // Versions reach the shared store only after a delay, which this lets pass.
    storeVersions();
    EXPECT_EQ(LocalSharedStore::getData("_modified").map().at("a"), 5);
}
