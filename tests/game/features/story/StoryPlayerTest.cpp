/*
 * Plays short stories written as XML and checks what is read on the stage, which scene is shown
 * and when the end is reported with 1085 and the id of the story. Steps with the same number form
 * a group, and groups follow each other by number from 0 on. A tap first completes a line that is
 * still being typed, and the next tap leads on, so the tests count their taps exactly. When a
 * story ends, is cut short by another one or has nothing to wait for, it is reported and the
 * player returns to the scene beneath it.
 */
#include "core/interactive/keyboard/KeyboardShortcuts.h"
#include "core/ui/core/SceneBackground.h"
#include "game/features/player/PlayerBriefData.h"
#include "game/features/story/StoryPlayerView.h"
#include "game/features/story/StoryScript.h"
#include "tests/game/features/scene/SceneFixture.h"

namespace {

// A player in his city, where stories come and go.
class StoryPlayerTest : public SceneFixture {
protected:
    StoryPlayerTest() {
        arrive();
        // Arriving in the city sends requests of its own; they are taken out so that the tests see
        // those of the story.
        asked();
    }

    static Ref<StoryScript> story(int id, const std::string& steps) {
        const std::string text =
            "<s><role><hero id='1' name='x'/><pet id='2' name='Zhang Fei' img='b'/></role><movie>" + steps +
            "</movie></s>";
        return make<StoryScript>(id, Xml::parse(text), PlayerBriefData{{}, 1, "Zhao Yun", "", "a"});
    }
    static void play(int id, const std::string& steps) { views().story().playSteps(story(id, steps)); }
    // A line spoken by target 2, who is Zhang Fei in the cast that story() writes.
    static std::string talk(int step, const std::string& words) {
        return "<a step='" + std::to_string(step) + "' type='21' target='2' dir='1' msg='" + words + "'/>";
    }
    void tapGround() { tap({480, 200}); }
    int shownScene() const { return layers->currentScene()->id; }
};

} // namespace

TEST_F(StoryPlayerTest, ATapCompletesWhatIsSaidAndTheNextOneLeadsOn) {
    play(7, talk(0, "Who are you?") + talk(1, "Answer!"));
    EXPECT_EQ(shownScene(), SceneTypeIds::STROY);
    EXPECT_FALSE(reads("Who are you?"));
    tapGround();
    EXPECT_TRUE(reads("Who are you?"));
    EXPECT_TRUE(reads("Zhang Fei"));
    tapGround();
    EXPECT_FALSE(reads("Who are you?"));
    pass(2000); // it is typed by now
    EXPECT_TRUE(reads("Answer!"));
    EXPECT_EQ(asked(), "");
    stage->key({.code = KeyCode::SPACE});
    EXPECT_EQ(asked(), "1085(7)");
    EXPECT_EQ(shownScene(), SceneTypeIds::CITY);
    // Once the story is over, neither taps nor time may report it a second time.
    tapGround();
    pass(5000);
    EXPECT_EQ(asked(), "");
}

TEST_F(StoryPlayerTest, StepsThatTakeNoTimeLeadOnAtOnceBeforeTheRestOfTheirGroup) {
    play(7, "<a step='0' type='0' img='m'/>" + talk(0, "A") + talk(1, "B") + talk(2, "C"));
    // Three taps reach C: one completes A, one leads on, one completes C. The step of type 0 has
    // already led on to group 1 before A was shown, so B takes no taps; otherwise C would need
    // five.
    tapGround();
    EXPECT_TRUE(reads("A"));
    tapGround();
    tapGround();
    EXPECT_TRUE(reads("C"));

    // Both steps of group 0 lead on at once, yet the end of story 8 is reported a single time.
    play(8, "<a step='0' type='41' target='2'/><a step='0' type='41' target='2'/><a step='1' type='43' target='2'/>");
    EXPECT_EQ(asked(), "1085(7) 1085(8)"); // the one that was playing, and one that has nothing to wait for
    EXPECT_EQ(shownScene(), SceneTypeIds::CITY);
}

TEST_F(StoryPlayerTest, WhateverHappensThePlayerComesBackToHisScene) {
    const auto elsewhere = make<SceneBackground>();
    for (const int scene : {SceneTypeIds::ARENA, SceneTypeIds::HEGEMONCITY}) {
        elsewhere->id = scene;
        views().changeScene(elsewhere);
        asked();
        play(1, "<a step='0' type='4' time='1000' msg='Long ago'/>");
        play(2, "<a step='0' type='4' time='1000' msg='Long ago'/>");
        EXPECT_EQ(shownScene(), SceneTypeIds::STROY);
        pass(1100);
        // Story 2 has cut into story 1, and still the way back leads to the scene before both of
        // them.
        EXPECT_EQ(shownScene(), scene);
        // These are the 15 characters of the two reports; the scene that comes back may ask for
        // more after them.
        EXPECT_EQ(asked().substr(0, 15), "1085(1) 1085(2)");
    }

    play(3, talk(0, "A"));
    // The scene beneath was HEGEMONCITY until now, so ending in CITY shows that the change is kept
    // until the story is over.
    city().show(); // the server leads him elsewhere in the middle of it
    EXPECT_EQ(shownScene(), SceneTypeIds::STROY);
    tapGround();
    tapGround();
    EXPECT_EQ(asked(), "1085(3)");
    EXPECT_EQ(shownScene(), SceneTypeIds::CITY);
}

TEST_F(StoryPlayerTest, NothingIsToldWhileABattleLiesAboveTheStory) {
    const auto battle = make<SceneBackground>();
    battle->id = SceneTypeIds::BATTLE;
    battle->layerType = SceneTypeIds::TOP;
    play(7, "<a step='0' type='4' time='1000' msg='Long ago'/><a step='1' type='4' time='3000' msg='There was'/>");
    views().changeScene(battle);
    // Both texts together last 1000 + 3000 ms and would be over by now if the time under the
    // battle counted.
    pass(5'000);
    EXPECT_EQ(asked(), "");
    views().leaveScene(battle);
    EXPECT_EQ(shownScene(), SceneTypeIds::STROY);
    // The second text stands from 1000 to 4000 ms of story time: it is there at 3000 and gone at
    // 4500.
    pass(3'000);
    EXPECT_TRUE(reads("There was"));
    pass(1'500);
    EXPECT_EQ(asked(), "1085(7)");
}

TEST_F(StoryPlayerTest, AStoryWithoutItsBeginningDoesNotBeginAndAGapIsPassedWithATap) {
    play(7, talk(1, "A"));
    EXPECT_EQ(shownScene(), SceneTypeIds::CITY);
    EXPECT_EQ(asked(), "");
    // Five taps pass through: A is completed, the gap at 1 is entered with A still in view, C
    // begins, C is completed, the story ends. The steps at -1 and 2'000'000'000 are not reached.
    play(8, talk(0, "A") + talk(2, "C") + talk(-1, "never") + talk(2'000'000'000, "never"));
    tapGround();
    tapGround();
    EXPECT_TRUE(reads("A"));
    tapGround();
    tapGround();
    EXPECT_TRUE(reads("C"));
    tapGround();
    EXPECT_EQ(asked(), "1085(8)");
}

TEST_F(StoryPlayerTest, SomeStepsWantToBeTappedAtAPlaceOfTheirMap) {
    play(7, "<a step='0' type='1' condtion='2' rect='600,300,50,50' img='e' loop='-1'/>");
    // The rectangle is given in places of the map and has to be converted. Its corner belongs to
    // it, while one pixel further left or 50 further down is outside.
    const Point corner = layers->currentScene()->toStage({600, 300});
    tap(corner + Point{-1, 10});
    tap(corner + Point{10, 50});
    EXPECT_EQ(asked(), "");
    tap(corner);
    EXPECT_EQ(asked(), "1085(7)");

    play(8, "<a step='0' type='1' condtion='2' img='e' loop='-1'/>"); // its file does not say where
    tap(corner);
    EXPECT_EQ(asked(), "1085(8)");
}

TEST_F(StoryPlayerTest, AFilmIsSkippedByItsButtonOnlyAndPassedWhenItCannotBePlayed) {
    play(7, "<a step='0' type='3' img='nobody has it' time='600000'/>" + talk(1, "A"));
    // A tap on the ground does not skip the film, but a film that cannot be loaded is given up
    // within 5000 ms, whatever its time says.
    tapGround();
    EXPECT_EQ(asked(), "");
    pass(5000);
    EXPECT_TRUE(reads("A"));

    play(8, "<a step='0' type='3' img='nobody has it' time='600000'/>" + talk(2, "C"));
    pass(5000); // to a gap
    tapGround();
    tapGround();
    EXPECT_TRUE(reads("C"));
}

TEST(StoryScriptTest, KnowsItsCastAndEachFileOnce) {
    const Xml file = Xml::parse("<s><role><hero id='1' name='x' img='x'/><pet id='2' name='Zhang Fei' img='b'/></role>"
                                "<movie><a step='0' type='0' img='m'/><a step='0' type='0' img='m'/>"
                                "<a step='1' type='21' target='1'/><a step='1' type='41' target='2' x='7.9' y='-3'/>"
                                "<a step='1' type='42' target='3'/><a step='1' type='6' img='../../secret'/>"
                                "</movie></s>");
    const auto story = make<StoryScript>(1, file, PlayerBriefData{{}, 1, "Zhao Yun", "", "a"});
    ASSERT_EQ(story->groups.at(1).size(), 4u);
    // Name and picture of the hero come from the player's data: Zhao Yun instead of x, and a0.png
    // below.
    EXPECT_EQ(story->groups.at(1)[0].target->name, "Zhao Yun");
    // The fraction is cut off, as rounding 7.9 would give 8.
    EXPECT_EQ(story->groups.at(1)[1].x, 7);
    EXPECT_FALSE(story->groups.at(1)[2].target);
    // The map is used by two steps and listed once. The path that climbs out of its folder adds no
    // file, though its step stays among the four of the group.
    ASSERT_EQ(story->files.size(), 3u);
    EXPECT_TRUE(story->files[0].ends_with("map/m.jpg"));
    EXPECT_TRUE(story->files[1].ends_with("npcHead/body/a0.png"));
    EXPECT_TRUE(story->files[2].ends_with("char/b.img"));
}
