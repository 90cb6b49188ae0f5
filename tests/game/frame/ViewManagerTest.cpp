/*
 * Checks how the view manager changes between scenes. It keeps a row of opened scenes:
 * changeScene() puts one on top or replaces the row, and leaveScene() takes one out and brings
 * back what lies below. A battle or a story holds its place on top while other kinds of scene are
 * opened. The tests look at what is hit in the middle of the stage, at the parent of a scene and
 * at how often it was cleared, as a scene that merely waits must keep its contents.
 */
#include "game/frame/ViewManager.h"

#include "core/config/SceneTypeIds.h"
#include "core/ui/core/SceneBackground.h"
#include "game/features/guild/GuildMainPanel.h"
#include "tests/support/LayersFixture.h"

namespace {

// A scene with a free choice of kind and layer, which counts how often it is cleared and still
// does the real clearing.
struct Scene : SceneBackground {
    Scene(int sceneId, int layer) {
        id = sceneId;
        layerType = layer;
    }
    void clear() override {
        ++clears;
        SceneBackground::clear();
    }
    int clears = 0;
};

class SceneChangeTest : public LayersFixture {
protected:
    // The manager is shared by the whole program, so it must be pointed at the layers of this test
    // before any scene is changed.
    SceneChangeTest() { views().stageLayers = layers; }

    // The scene that the player sees at the middle of the window.
    DisplayObject* seen() {
        // The last of the objects hit is the topmost, so a scene that is still on the stage but
        // covered does not count as seen.
        const auto objects = stage->objectsAt({480, 320});
        return objects.empty() ? nullptr : objects.back().get();
    }

    const Ref<Scene> city = make<Scene>(SceneTypeIds::CITY, SceneTypeIds::BOTTOM);
    const Ref<Scene> boss = make<Scene>(SceneTypeIds::BOSS, SceneTypeIds::MIDDLE);
    const Ref<Scene> battle = make<Scene>(SceneTypeIds::BATTLE, SceneTypeIds::TOP);
    const Ref<Scene> story = make<Scene>(SceneTypeIds::STROY, SceneTypeIds::TOP);
};

} // namespace

TEST(ViewManager, HasOneViewOfEachKind) {
    // Addresses are compared, so a view built anew on each call would fail.
    EXPECT_EQ(&views().guild(), &views().guild());
}

TEST_F(SceneChangeTest, ABattleLeavesTheCityInItsPlace) {
    views().changeScene(city);
    views().changeScene(battle);
    EXPECT_EQ(views().curSceneType, SceneTypeIds::BATTLE);
    EXPECT_EQ(layers->currentScene(), battle);
    EXPECT_TRUE(city->parent());
    // A clear here would empty a city that the player is about to come back to.
    EXPECT_EQ(city->clears, 0);

    views().leaveScene(battle);
    EXPECT_EQ(layers->currentScene(), city);
    EXPECT_TRUE(city->parent());
    EXPECT_FALSE(battle->parent());
    EXPECT_EQ(battle->clears, 1);
}

TEST_F(SceneChangeTest, TheWorldMapAndTheHolyCityReplaceTheCity) {
    for (const int other : {SceneTypeIds::WORLDMAP, SceneTypeIds::HEGEMONCITY}) {
        // The city is shared by both rounds, so its clears are counted from the start of each. The
        // one clear must come from being replaced, not from being shown.
        const int before = city->clears;
        views().changeScene(city);
        views().changeScene(make<Scene>(other, SceneTypeIds::BOTTOM));
        EXPECT_EQ(city->clears, before + 1);
        EXPECT_FALSE(city->parent());
    }
}

TEST_F(SceneChangeTest, ASceneOfAnUnknownKindIsNotShown) {
    views().changeScene(city);
    const auto mission = make<Scene>(SceneTypeIds::MISSION, SceneTypeIds::TOP);
    views().changeScene(mission);
    // The kind is noted even though nothing is shown for it, so curSceneType and the scene on the
    // layers differ after this call.
    EXPECT_EQ(views().curSceneType, SceneTypeIds::MISSION);
    EXPECT_EQ(layers->currentScene(), city);
    EXPECT_FALSE(mission->parent());
}

TEST_F(SceneChangeTest, WhoeverLeavesASceneIsBackInTheOneBelow) {
    for (Scene* scene : {city.get(), boss.get(), battle.get()})
        views().changeScene(scene);
    EXPECT_EQ(seen(), battle);
    views().leaveScene(battle);
    EXPECT_EQ(seen(), boss);
    EXPECT_EQ(views().curSceneType, SceneTypeIds::BOSS);
    EXPECT_FALSE(battle->parent());
    // The battle is no longer in the row, so leaving it once more must not take the boss scene
    // away.
    views().leaveScene(battle); // again
    EXPECT_EQ(seen(), boss);
    views().leaveScene(boss);
    EXPECT_EQ(seen(), city);
    EXPECT_EQ(city->clears, 0);
}

TEST_F(SceneChangeTest, ASceneThatEndsDuringABattleIsNotReturnedTo) {
    for (Scene* scene : {city.get(), boss.get(), battle.get()})
        views().changeScene(scene);
    // The boss scene is taken out from under the battle, which goes on undisturbed. Leaving the
    // battle then leads past the gap to the city.
    views().leaveScene(boss);
    EXPECT_EQ(seen(), battle);
    EXPECT_EQ(battle->clears, 0);
    views().leaveScene(battle);
    EXPECT_EQ(seen(), city);
}

TEST_F(SceneChangeTest, ASceneThatIsOpenedAgainStandsInTheRowOnce) {
    const Ref<Scene> arena = make<Scene>(SceneTypeIds::ARENA, SceneTypeIds::MIDDLE);
    // Boss is opened twice running and once more after the arena. If the row held it several
    // times, leaving it once would show another boss or the arena in place of the city.
    for (Scene* scene : {city.get(), boss.get(), boss.get(), arena.get(), boss.get()})
        views().changeScene(scene);
    EXPECT_EQ(seen(), boss);
    EXPECT_FALSE(arena->parent());
    views().leaveScene(boss);
    EXPECT_EQ(seen(), city);
}

TEST_F(SceneChangeTest, ASceneOfALowerLayerIsSeenAboveAHigherOne) {
    const Ref<Scene> wheel = make<Scene>(SceneTypeIds::GOD_DART, SceneTypeIds::TOP);
    for (Scene* scene : {city.get(), wheel.get(), boss.get()})
        views().changeScene(scene);
    // The order of opening decides, not the layer type: the boss scene is MIDDLE and the wheel
    // TOP, but the boss came later.
    EXPECT_EQ(seen(), boss);
    views().leaveScene(boss);
    EXPECT_EQ(seen(), wheel);
}

TEST_F(SceneChangeTest, TheCityComesInPlaceOfAllOthers) {
    for (Scene* scene : {city.get(), boss.get(), city.get()})
        views().changeScene(scene);
    EXPECT_EQ(seen(), city);
    // Opening the city ends the row, so a scene above it is removed and not kept for later.
    EXPECT_FALSE(boss->parent());
}

// Whatever the server opens meanwhile. The scene may be in the row already, be new, or replace the row.
TEST_F(SceneChangeTest, ABattleOrAStoryIsSeenToItsEnd) {
    const Ref<Scene> wheel = make<Scene>(SceneTypeIds::GOD_DART, SceneTypeIds::TOP);
    const Ref<Scene> map = make<Scene>(SceneTypeIds::WORLDMAP, SceneTypeIds::TOP);
    for (const Ref<Scene>& play : {battle, story})
        for (const Ref<Scene>& opened : {boss, wheel, city, map}) {
            // Battle and story are each played four times with the same object, so their clears
            // are compared with the count before the round.
            const int clears = play->clears;
            // Each round begins with the city, which replaces whatever the round before left in
            // the row.
            for (const Ref<Scene>& scene : {city, boss, play, opened})
                views().changeScene(scene);
            EXPECT_EQ(seen(), play);
            EXPECT_EQ(views().curSceneType, play->id);
            EXPECT_EQ(play->clears, clears);
            views().leaveScene(play);
            // The scene that came meanwhile was held below and appears as soon as the play is
            // left.
            EXPECT_EQ(seen(), opened);
            EXPECT_EQ(play->clears, clears + 1);
            // Boss and wheel leave the row as it is, so the boss scene is still on the stage. City
            // and map replace the row, and the boss scene goes with it.
            EXPECT_EQ(bool(boss->parent()), opened == boss || opened == wheel);
        }
}

// A new player sees a story before he has been anywhere.
TEST_F(SceneChangeTest, ACityThatComesDuringTheFirstSceneIsThereAfterwards) {
    views().changeScene(story);
    // A city otherwise replaces the row, but here it has to go beneath the story that is playing.
    views().changeScene(city);
    EXPECT_EQ(seen(), story);
    views().leaveScene(story);
    EXPECT_EQ(seen(), city);
}

TEST_F(SceneChangeTest, AStoryGoesOnAfterABattleThatCameMeanwhile) {
    // The second battle is the same object as the first and moves above the story. That leaves
    // city, story, battle, so leaving twice ends in the city and not in an old battle.
    for (const Ref<Scene>& scene : {city, battle, story, battle})
        views().changeScene(scene);
    EXPECT_EQ(seen(), battle);
    views().leaveScene(battle);
    EXPECT_EQ(seen(), story);
    views().leaveScene(story);
    EXPECT_EQ(seen(), city);
}
