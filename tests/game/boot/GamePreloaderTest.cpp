/*
 * Runs a GamePreloader on a package of files made by each test, and checks what its loading screen
 * says, when its callbacks run and which resources are ready afterwards. The fixture first takes
 * one start as far as it gets, so that the tests begin with the settings read and the screen
 * hidden. A test then adds its files, calls a load method with note() as the callback and lets the
 * loop run through until() or pass(). What happened is read from events, from text() and from the
 * caches that the loaders share.
 */
#include "game/boot/GamePreloader.h"

#include "core/ani/FrameAnimation.h"
#include "core/config/ResourcePaths.h"
#include "core/load/ResourceLoader.h"
#include "core/res/PackedImages.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "game/boot/LoadingScreen.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Text.h"
#include "runtime/display/TextField.h"
#include "tests/support/HttpServer.h"
#include "tests/support/PackageFiles.h"
#include "tests/support/Resources.h"
#include "tests/support/StageFixture.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

// A phone whose package holds the start-up settings but no login pictures, so the start ends behind the loading screen.
class GamePreloaderTest : public StageFixture {
protected:
    // Members are initialised before this body runs, so the texts, the package and the preloader
    // exist by now. The files must be added before loadConfigRes(), which reads them.
    GamePreloaderTest() {
        package.add("config.xml", bytesOf("<config><language>zh_CN</language><mobile>ipad</mobile></config>"));
        package.add(ResourcePaths::getEffectPath(ResourcePaths::BATTLE_GO_EFFECT), bytesOf("effect"));
        for (const char* name : {"one", "two"})
            package.add(story(name), bytesOf("<story/>"));
        preloader->loadConfigRes(*stage);
        until([this] { return text().find("login") != std::string::npos; });
        pass(100); // nothing is on its way any more
        preloader->hide();
    }

    // Lets the loop run until the condition holds and returns false if it does not within the
    // limit. Tests that build on the result therefore wrap it in ASSERT_TRUE.
    template <class Condition> bool until(const Condition& condition) {
        return Loop::advanceUntil({this, condition}, 5'000);
    }
    static std::string story(const std::string& name) { return "assets/update/zh_CN/resource/story/" + name + ".xml"; }
    // The suffix is chosen when the callback runs, not when note() is called. An entry "game" thus
    // says that the screen was already gone at that moment, and "game behind the loading screen"
    // that it was still up.
    Callback<void()> note(const std::string& event) {
        return {this, [this, event] { events.push_back(event + (screen() ? " behind the loading screen" : "")); }};
    }
    // Takes the lowest child of the stage for the loading screen. It gives null on an empty stage
    // or when that child is no Sprite.
    Sprite* screen() const { return stage->childCount() ? dynamic_cast<Sprite*>(stage->childAt(0)) : nullptr; }
    // All that the loading screen says.
    std::string text() const {
        // The bar after each field keeps the end of one text and the beginning of the next from
        // forming a word that neither holds. Without a screen the result is empty, so a search in
        // it finds nothing.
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
    // The fixture's own preloader was made before the damaged file was there, so it takes a second
    // one to meet it.
    EXPECT_NO_THROW(make<GamePreloader>());
}

TEST_F(GamePreloaderTest, TheStartScreenLoadsWhileTheOperatorsLogoShows) {
    const Ref<Picture> picture = make<Picture>(2, 2);
    package.add("platformLogo/logo.png", picture->png());
    preloader->loadConfigRes(*stage);
    // The limit is shorter than that of until(), because the logo must still be up when it is
    // checked below.
    ASSERT_TRUE(Loop::advanceUntil({this, [this] { return hasPart(text(), "login"); }}, 1'000));
    // The last child of the stage is drawn on top. It is looked up anew at each call, and once the
    // logo is gone the cast to Bitmap no longer succeeds, whatever lies there instead.
    const auto isLogoOnTop = [&] {
        const Ref<Bitmap> top = Ref<DisplayObject>(stage->childAt(stage->childCount() - 1)).as<Bitmap>();
        return top && top->picture();
    };
    EXPECT_TRUE(isLogoOnTop());
    pass(2'000);
    EXPECT_FALSE(isLogoOnTop());
    EXPECT_THAT(text(), HasSubstr("login"));
}

TEST_F(GamePreloaderTest, TheCommonPicturesAreReadBehindTheStartScreen) {
    // Goes through a whole start with the given common pack. The start must not mention that pack
    // even when it is damaged, which shows that reading it is left to a later step.
    const auto start = [this](ByteView commonPack) {
        package.add("assets/update/common/common.res", commonPack);
        preloader->hide();
        preloader->loadConfigRes(*stage);
        EXPECT_TRUE(until([this] { return hasPart(text(), "login"); }));
        EXPECT_THAT(text(), Not(HasSubstr("common")));
        preloader->hide();
    };
    start(PackedImages::write({{"common_late", make<Picture>(2, 2)}}));
    // The start alone has not unpacked the picture; it takes readAhead() to bring it into the
    // store.
    EXPECT_FALSE(ResourceStore::imgDataList.contains("common_late"));
    preloader->readAhead();
    pass(500);
    EXPECT_TRUE(ResourceStore::imgDataList.contains("common_late"));
    // Reading ahead goes on unseen as long as it succeeds. Only the damaged pack below brings up
    // the screen with its error.
    EXPECT_FALSE(screen());

    start(bytesOf("damaged"));
    preloader->readAhead();
    pass(500);
    EXPECT_THAT(text(), HasSubstr("load error: assets/update/common/common.res"));
}

TEST_F(GamePreloaderTest, WhoTapsAtOnceHasTheCommonPicturesToo) {
    package.add("assets/update/zh_CN/text.res", PackedImages::write({{"text_go", make<Picture>(2, 2)}}));
    package.add("assets/update/common/tutor.xml", bytesOf("<tutor/>"));
    // Calls loadGameRes() right after the start without readAhead() in between, so the common pack
    // has to come with the game's own files. It passes a fixed time instead of waiting for an
    // event, since with a damaged pack none may come.
    const auto enter = [this](ByteView commonPack) {
        package.add("assets/update/common/common.res", commonPack);
        preloader->hide();
        preloader->loadConfigRes(*stage);
        EXPECT_TRUE(until([this] { return hasPart(text(), "login"); }));
        preloader->hide();
        preloader->loadGameRes(note("game"));
        pass(1'000);
    };
    enter(bytesOf("damaged"));
    EXPECT_THAT(events, IsEmpty());
    EXPECT_THAT(text(), HasSubstr("load error: assets/update/common/common.res"));
    enter(PackedImages::write({{"common_hasty", make<Picture>(2, 2)}}));
    // Two callbacks named "game" were handed over, but there is one entry: the callback of the
    // failed attempt is not made up for when the second one succeeds.
    EXPECT_THAT(events, ElementsAre("game behind the loading screen"));
    EXPECT_TRUE(ResourceStore::getImgData("common_hasty"));
}

TEST_F(GamePreloaderTest, ListsWaitForEachOther) {
    std::vector<std::string> battle = {story("one")};
    preloader->loadBattleRes(note("battle"), battle);
    // The text is there as soon as the call returns, before the loop has moved on.
    EXPECT_THAT(text(), HasSubstr("to arms"));
    // Asked for while the battle's files are still on their way. It must neither replace that load
    // nor overtake it, so "battle" comes first below.
    preloader->loadStoryRes(note("story"), {story("two")});
    ASSERT_TRUE(until([this] { return events.size() == 2; }));
    EXPECT_THAT(events, ElementsAre("battle", "story"));
    // The caller's list is not used up by the loading.
    EXPECT_THAT(battle, ElementsAre(story("one")));
    EXPECT_FALSE(screen());
}

TEST_F(GamePreloaderTest, TheGameNeedsAllItsFiles) {
    preloader->loadGameRes(note("game"));
    // The package has no tutor.xml here. Unlike a battle, the game does not open without it: the
    // error stays on the screen and the callback does not run.
    ASSERT_TRUE(until([this] { return text().find("tutor") != std::string::npos; }));
    EXPECT_THAT(text(), HasSubstr("load error: assets/update/common/tutor.xml"));
    EXPECT_THAT(events, IsEmpty());
}

TEST_F(GamePreloaderTest, ALongListOfMissingFilesStaysOnTheScreen) {
    LoadingScreen screen;
    // Reports the failures straight to a screen of its own, without a preloader. Fifty lines have
    // to fit into the height of the stage.
    for (int i = 0; i < 50; ++i) {
        LoadItem missing("assets/update/" + std::to_string(i) + ".res", true, LoadConstants::RES_TEXT);
        screen.errorHandler(missing);
    }
    EXPECT_LE(screen.bounds(&screen).bottom(), StageLayers::WIN_HEIGHT);
}

TEST_F(GamePreloaderTest, ABattleBeginsWithoutWhatCannotBeHad) {
    // The list mixes a file that does not exist, an empty path and a good one. The first two must
    // not keep the battle from beginning.
    preloader->loadBattleRes(note("battle"), {story("none"), "", story("one")});
    ASSERT_TRUE(until([this] { return !events.empty(); }));
    EXPECT_THAT(events, ElementsAre("battle"));
    EXPECT_FALSE(screen());

    HttpServer server;
    // The server takes the request but sends nothing, so the load neither fails nor ends by
    // itself.
    server.answer("/" + story("slow"), {.stopAfter = 0, .hangs = true});
    LoadPaths::RES_ROOT_PATH = server.url("/");
    preloader->loadBattleRes(note("next battle"), {story("slow")});
    pass(4'000);
    // Still waiting after 4'000, but given up by 6'000, so the limit for a load that stands still
    // lies between the two.
    EXPECT_TRUE(screen());
    pass(2'000); // long enough for a player who sees nothing move
    // The path is shared by all loads, so it is emptied before the checks and later loads look in
    // the package again.
    LoadPaths::RES_ROOT_PATH.clear();
    EXPECT_THAT(events, ElementsAre("battle", "next battle"));
}

TEST_F(GamePreloaderTest, ABattlesAnimationsAreReadyUntilItIsOver) {
    const Bytes film = AnimationFile::write({{FrameAnimation::STAND, 100, {{0, 0, make<Picture>(2, 2)}}}});
    std::vector<std::string> paths;
    for (int i = 0; i < 38; ++i) // more than the loader remembers
        package.add(paths.emplace_back(ResourcePaths::getCharPath("fighter" + std::to_string(i))), film);
    // Counts the animations whose callback runs within load() itself, as the number is returned
    // right after the loop. One that must first be read again does not count.
    const auto countReady = [&] {
        int ready = 0;
        for (const std::string& path : paths)
            AnimationData::load(path, {this, [&] { ++ready; }}, {});
        return ready;
    };
    preloader->loadBattleRes(note("battle"), paths);
    ASSERT_TRUE(until([this] { return !events.empty(); }));
    for (const std::string& path : paths)
        EXPECT_TRUE(ResourceLoader::Instance().loadFile(path, {})->decoded);
    EXPECT_EQ(countReady(), 38);
    preloader->releaseScene();
    // Fewer than 38 is all that can be asked, since the loader may still remember some of the
    // files by itself.
    EXPECT_LT(countReady(), 38);
}

TEST_F(GamePreloaderTest, NothingOpensAfterTheReturnToTheStartScreen) {
    const std::string fighter = ResourcePaths::getCharPath("fighter");
    package.add(fighter, AnimationFile::write({{FrameAnimation::STAND, 100, {{0, 0, make<Picture>(2, 2)}}}}));
    preloader->loadBattleRes(note("battle"), {fighter});
    preloader->loadStoryRes(note("story"), {story("one")});
    // Drops both the load that is under way and the one that waits behind it, so neither callback
    // may run.
    preloader->forget();
    ASSERT_TRUE(until([this] { return !screen(); }));
    // The file still arrives after forget(). The test waits for just that, because it is the
    // moment at which a forgotten callback could still be called.
    until([&] { return bool(ResourceLoader::Instance().loadFile(fighter, {})); }); // comes all the same
    pass(100);
    EXPECT_THAT(events, IsEmpty());
}

TEST_F(GamePreloaderTest, TheNextPlayerDoesNotWaitForTheFilesOfTheLastOne) {
    preloader->loadStoryRes(note("one"), {story("one")});
    preloader->forget();
    // The screen goes at once, and the next load puts up its own text without waiting for the
    // dropped one.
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
    // No loop step lies between the call and this check, so the second callback ran inside
    // loadGameRes(). Its suffix shows that the screen came up again after hide().
    EXPECT_THAT(events, ElementsAre("first behind the loading screen", "second behind the loading screen"));
}
