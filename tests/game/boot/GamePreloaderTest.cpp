#include "game/boot/GamePreloader.h"

#include "core/config/ResourcePaths.h"
#include "core/res/PackedImages.h"
#include "runtime/app/Loop.h"
#include "runtime/display/TextField.h"
#include "tests/support/PackageFiles.h"
#include "tests/support/Resources.h"
#include "tests/support/StageFixture.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// A phone whose package holds the start-up settings but no login pictures, so the start ends behind the loading screen.
class GamePreloaderTest : public StageFixture {
protected:
    GamePreloaderTest() {
        package.add("config.xml", bytesOf("<config><language>zh_CN</language><mobile>ipad</mobile></config>"));
        package.add(ResourcePaths::getEffectPath(ResourcePaths::BATTLE_GO_EFFECT), bytesOf("effect"));
        for (const char* name : {"one", "two"})
            package.add(story(name), bytesOf("<story/>"));
        preloader->loadConfigRes(*stage);
        until([this] { return text().find("login") != std::string::npos; });
        preloader->hide();
    }

    template <class Condition> bool until(const Condition& condition) {
        return Loop::advanceUntil({this, condition}, 5'000);
    }
    static std::string story(const std::string& name) { return "assets/update/zh_CN/resource/story/" + name + ".xml"; }
    Callback<void()> note(const std::string& event) {
        return {this, [this, event] { events.push_back(event + (screen() ? " behind the loading screen" : "")); }};
    }
    Sprite* screen() const { return stage->childCount() ? dynamic_cast<Sprite*>(stage->childAt(0)) : nullptr; }
    // All that the loading screen says.
    std::string text() const {
        std::string all;
        if (screen())
            for (const Ref<DisplayObject>& child : screen()->children())
                if (const Ref<TextField> field = child.as<TextField>())
                    all += field->text() + "|";
        return all;
    }

    const Resources resources{"", "<loadingBattle text='to arms'/><loadingStory text='a story'/>"
                                  "<loadingError text='something is missing'/>"};
    const PackageFiles package;
    const Ref<GamePreloader> preloader = make<GamePreloader>();
    std::vector<std::string> events;
};

} // namespace

TEST_F(GamePreloaderTest, TheClientStartsWithoutADamagedPictureOfItsOwn) {
    package.add("assets/update/application/loadingBar.png", bytesOf("damaged"));
    EXPECT_NO_THROW(make<GamePreloader>());
}

TEST_F(GamePreloaderTest, ListsWaitForEachOther) {
    std::vector<std::string> battle = {story("one")};
    preloader->loadBattleRes(note("battle"), battle);
    EXPECT_THAT(text(), HasSubstr("to arms"));
    preloader->loadStoryRes(note("story"), {story("two")});
    ASSERT_TRUE(until([this] { return events.size() == 2; }));
    EXPECT_THAT(events, ElementsAre("battle", "story"));
    EXPECT_THAT(battle, ElementsAre(story("one"), ResourcePaths::getEffectPath(ResourcePaths::BATTLE_GO_EFFECT)));
    EXPECT_FALSE(screen());
}

TEST_F(GamePreloaderTest, AListWithAMissingFileOpensNothingButTheNextOneDoes) {
    preloader->loadStoryRes(note("broken"), {story("none"), story("one")});
    ASSERT_TRUE(until([this] { return text().find("load error") != std::string::npos; }));
    EXPECT_THAT(text(), HasSubstr("something is missing"));
    EXPECT_THAT(text(), HasSubstr("load error: " + story("none")));
    preloader->loadStoryRes(note("story"), {story("two")});
    ASSERT_TRUE(until([this] { return !events.empty(); }));
    EXPECT_THAT(events, ElementsAre("story"));
}

TEST_F(GamePreloaderTest, NothingOpensAfterTheReturnToTheStartScreen) {
    preloader->loadStoryRes(note("one"), {story("one")});
    preloader->loadStoryRes(note("two"), {story("two")});
    preloader->forget();
    ASSERT_TRUE(until([this] { return !screen(); }));
    pass(100);
    EXPECT_THAT(events, IsEmpty());
}

TEST_F(GamePreloaderTest, TheNextPlayerDoesNotWaitForTheFilesOfTheLastOne) {
    preloader->loadStoryRes(note("one"), {story("one")});
    preloader->forget();
    EXPECT_FALSE(screen());
    std::vector<std::string> battle = {story("two")};
    preloader->loadBattleRes(note("battle"), battle);
    EXPECT_THAT(text(), HasSubstr("to arms"));
    ASSERT_TRUE(until([this] { return !events.empty(); }));
    EXPECT_THAT(events, ElementsAre("battle"));
}

TEST_F(GamePreloaderTest, TheGameIsLoadedOnce) {
    package.add("assets/update/zh_CN/text.res", PackedImages::write({{"text_go", make<Picture>(2, 2)}}));
    package.add("assets/update/common/tutor.xml", bytesOf("<tutor/>"));
    preloader->loadGameRes(note("first"));
    EXPECT_THAT(events, IsEmpty());
    ASSERT_TRUE(until([this] { return !events.empty(); }));
    preloader->hide();
    preloader->loadGameRes(note("second"));
    EXPECT_THAT(events, ElementsAre("first behind the loading screen", "second"));
}
