/*
 * Checks how paths are made from a name, the language and the resource root, which files the
 * start-up lists contain, and that a name which could lead out of its folder gives an empty path.
 * The fixture points the package at a fresh folder and sets the static values that go into the
 * paths. Tests of the lists then put files into that folder and ask again, as the lists depend on
 * what is there.
 */
#include "core/config/ResourcePaths.h"

#include "core/Host.h"
#include "core/load/LoadPaths.h"
#include "core/res/ResourceStore.h"
#include "tests/runtime/files/FreshFolders.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::ElementsAre;

namespace {

class ResourcePathsTest : public testing::Test {
protected:
    ResourcePathsTest() {
        Files::setFolders({.package = folders.path() + "/package"});
        ResourceStore::LANGUAGE = "en_US";
        ResourceStore::OPERATION_COM = "north";
    }
    // The settings are static, so a value left behind would reach the tests that run later in the
    // same process.
    ~ResourcePathsTest() override {
        ResourceStore::LANGUAGE = "zh_CN";
        ResourceStore::OPERATION_COM.clear();
        LoadPaths::RES_ROOT_PATH.clear();
        Host::instance().platform = Host::IPHONE;
    }
    // One byte will do: the lists go by whether a file is there, not by its content.
    void pack(const std::string& file) { ASSERT_TRUE(Files::write(folders.path() + "/package/" + file, Bytes{1})); }

    const FreshFolders folders;
};

} // namespace

TEST_F(ResourcePathsTest, FollowTheKindOfFile) {
    EXPECT_EQ(ResourcePaths::getItemIcon("105"), "assets/resource/item/105.jpg");
    // The second argument is the folder and the first the file, as with getTextIcon below.
    EXPECT_EQ(ResourcePaths::getDraugImg("a", "b"), "assets/resource/draug/b/a.png");
    EXPECT_EQ(ResourcePaths::getBuildImgPath("gate"), "assets/resource/lang/en_US/build/gate.png");
    EXPECT_EQ(ResourcePaths::getTextIcon("win", "battle"), "assets/update/en_US/resource/image/battle/win.png");
    EXPECT_EQ(ResourcePaths::getEffectPath("10016"), "assets/resource/effect/10016.img");
    EXPECT_EQ(ResourcePaths::getEffectPath("10012"), "assets/update/en_US/resource/effect/10012.img"); // has words
    LoadPaths::RES_ROOT_PATH = "https://files.example/s1/";
    // The root is put in front as it stands, so it has to end with a slash. It takes the place of
    // the local folders.
    EXPECT_EQ(ResourcePaths::getSoundPath(20001), "https://files.example/s1/sound/20001.mp3");
}

TEST_F(ResourcePathsTest, StartUpListsNameWhatIsThere) {
    const std::string map = "assets/resource/map/60003.jpg";
    // Nothing is packed yet, so what follows is listed in any case.
    EXPECT_THAT(ResourcePaths::getConfigRes(), ElementsAre("config.xml"));
    EXPECT_THAT(ResourcePaths::getLoginRes(),
                ElementsAre("assets/update/en_US/login.res", "assets/update/en_US/lang.xml",
                            "assets/update/en_US/style.xml", "assets/update/modified.xml",
                            "assets/update/common/common.res", map));

    pack("platformLogo/logo.jpg");
    pack("platformLogo/logo.png");
    pack("assets/update/en_US/north/com.xml");
    EXPECT_THAT(ResourcePaths::getConfigRes(),
                ElementsAre("platformLogo/logo.png", "platformLogo/logo.jpg", "config.xml"));
    // Found under the value of OPERATION_COM and put last, after the map.
    EXPECT_EQ(ResourcePaths::getLoginRes().back(), "assets/update/en_US/north/com.xml");

    EXPECT_THAT(ResourcePaths::getGameRes(),
                ElementsAre("assets/update/en_US/text.res", "assets/update/common/tutor.xml"));
}

TEST_F(ResourcePathsTest, NamesCannotLeadOutOfTheirFolder) {
    // Steps upward, absolute paths, backslashes, drives, escapes, queries, fragments and line
    // breaks: the name is refused as a whole, not trimmed to its harmless part.
    for (const char* name :
         {"../../secret", "a/../../b", "/etc/passwd", "..\\b", "C:b", "%2e%2e/b", "a?b", "a#b", "a\nb"})
        EXPECT_EQ(ResourcePaths::getItemIcon(name), "") << name;
    EXPECT_EQ(ResourcePaths::getDraugImg("/a", ".."), "");
    EXPECT_EQ(ResourcePaths::getCgPath("../a"), "");
    // Subfolders, hyphens and single dots remain allowed.
    EXPECT_EQ(ResourcePaths::getItemIcon("sets/a-1.b"), "assets/resource/item/sets/a-1.b.jpg");
}
