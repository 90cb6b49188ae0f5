/*
 * Installs zip archives into fresh folders and checks which entries reach the patch folder, and
 * that an archive over the size limit or blocked by a plain file ends in an exception.
 */
#include "core/patch/PatchInstaller.h"

#include "core/patch/PatchConstants.h"
#include "demo/tools/ZipMaker.h"
#include "runtime/files/Files.h"
#include "runtime/files/Packing.h"
#include "tests/runtime/files/FreshFolders.h"

#include <gtest/gtest.h>

TEST(PatchInstallerTest, WritesFilesIntoThePatchFolderOnly) {
    const FreshFolders folders;
    const std::string folder = PatchConstants::path();
    const auto contentOf = [](const std::string& path) { return textOf(Files::read(path).value_or(Bytes())); };
    Files::write(folder + "assets/res/0a/0a1b", bytesOf("old"));

    // The entries whose names lead out of the folder stand before "last", so its arrival shows
    // that they are skipped without ending the installation.
    const Bytes bytes = zipOf({{"assets/", ""},
                               {"assets/res/0a/0a1b", "new"},
                               {"empty", ""},
                               {"../outside", "x"},
                               {"assets/../../outside", "x"},
                               {folders.path() + "/outside", "x"},
                               {"last", "y"}});
    ZipArchive archive(bytes);
    PatchInstaller::install(archive);
    EXPECT_EQ(contentOf(folder + "assets/res/0a/0a1b"), "new");
    EXPECT_EQ(contentOf(folder + "last"), "y");
    EXPECT_FALSE(Files::exists(folder + "empty"));
    EXPECT_FALSE(Files::exists(folders.path() + "/outside"));

    // No entry is longer than three bytes, but "new" and "y" alone make four together.
    EXPECT_THROW(PatchInstaller::install(archive, 3), DataError) << "the files are larger together";

    Files::write(folder + "file", bytesOf("x"));
    // A plain file stands where this entry needs a folder, so it cannot be written.
    const Bytes blocked = zipOf({{"file/below", "x"}});
    ZipArchive second(blocked);
    EXPECT_THROW(PatchInstaller::install(second), std::runtime_error);
}
