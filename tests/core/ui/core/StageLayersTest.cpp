/*
 * Stacks scenes, windows, popups and tips and checks which one is seen and tapped. A scene's
 * layerType decides its layer. switchScene() makes a scene current and shows it, first clearing
 * the current one unless told not to, while setBackGroundLayer() just puts it in place. clear()
 * returns the layers to the state the start screen needs: empty, visible and without a current
 * scene. The tests judge the order by the last of objectsAt(), the top-most object at a point.
 */
#include "core/ui/core/StageLayers.h"

#include "core/config/SceneTypeIds.h"
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/PromptPopup.h"
#include "core/ui/core/SceneBackground.h"
#include "tests/support/LayersFixture.h"

namespace {

struct Scene : SceneBackground {
    explicit Scene(int layer) { layerType = layer; }
    // Counts the call and does nothing else; clear() below also runs the real one, so the scene
    // leaves its layer.
    void show() override { ++shown; }
    void clear() override {
        ++cleared;
        SceneBackground::clear();
    }
    using SceneBackground::addItem;
    int shown = 0;
    int cleared = 0;
};

struct Figure : Sprite, IDisposable {
    void destroy() override { removeFromParent(); }
};

class StageLayersTest : public LayersFixture {
protected:
    // The top-most thing at the middle of the window.
    DisplayObject* seen() { return stage->objectsAt({480, 320}).back(); }

    // Fills the window's area in a layer, so that seen() meets the sheet unless something lies
    // above.
    static Ref<Sprite> cover(Sprite& layer) {
        const Ref<Sprite> sheet = make<Sprite>();
        sheet->drawing().fill(0).rect({0, 0, 960, 640});
        layer.add(sheet);
        return sheet;
    }
};

} // namespace

TEST_F(StageLayersTest, EverythingHasItsHeight) {
    const Ref<Scene> city = make<Scene>(SceneTypeIds::BOTTOM);
    const Ref<Scene> arena = make<Scene>(SceneTypeIds::MIDDLE);
    const Ref<Scene> battle = make<Scene>(SceneTypeIds::TOP);
    // The layers are filled in a mixed order, so the result cannot come from the order of adding.
    const Ref<Sprite> tip = cover(StageLayers::tip());
    const Ref<Sprite> alert = cover(StageLayers::prompt());
    StageLayers::setBackGroundLayer(battle);
    const Ref<Sprite> effect = cover(StageLayers::effect());
    const Ref<Sprite> window = cover(StageLayers::panel());
    StageLayers::setBackGroundLayer(arena);
    const Ref<Sprite> hud = cover(layers->ui());
    StageLayers::setBackGroundLayer(city);

    // Goes from the top down: the highest is checked and then removed, which uncovers the next. A
    // scene of the top layer thus lies above windows and effects but below alerts and tips.
    for (DisplayObject* expected :
         std::initializer_list<DisplayObject*>{tip, alert, battle, effect, window, arena, hud, city}) {
        EXPECT_EQ(seen(), expected);
        expected->removeFromParent();
    }
}

TEST_F(StageLayersTest, WhatASceneOfTheTopLayerCoversIsNotPainted) {
    const Ref<Scene> city = make<Scene>(SceneTypeIds::BOTTOM);
    const Ref<Sprite> hud = cover(layers->ui());
    layers->switchScene(city);
    layers->switchScene(make<Scene>(SceneTypeIds::TOP), false);
    // The parents are the layers themselves; they are switched off as a whole and not object by
    // object.
    EXPECT_FALSE(city->parent()->visible() || hud->parent()->visible());
    // Clears the battle, so both layers must be visible again, with the hud above the city.
    layers->switchScene(city);
    EXPECT_EQ(seen(), hud);

    layers->switchScene(make<Scene>(SceneTypeIds::TOP), false);
    StageLayers::clear();
    const Ref<Sprite> startScreen = cover(layers->ui());
    // Had clear() left the layers hidden, the start screen would be added but not seen.
    EXPECT_EQ(seen(), startScreen);
}

TEST_F(StageLayersTest, APopupDoesNotLieAboveABattleThatBeginsByItself) {
    layers->switchScene(make<Scene>(SceneTypeIds::BOTTOM));
    const Ref<PromptPopup> popup = make<PromptPopup>();
    popup->show();
    layers->switchScene(make<Scene>(SceneTypeIds::TOP), false);
    // The popup's layer is above the battle's, so the popup has to be taken away by the switch.
    EXPECT_FALSE(popup->parent());
}

TEST_F(StageLayersTest, NothingShowsOutsideTheWindow) {
    const Ref<Sprite> wide = make<Sprite>();
    wide->drawing().fill(0).rect({-500, -500, 3000, 3000});
    StageLayers::prompt().add(wide);
    // 959, 639 is the last point inside the 960 by 640 window. The sheet reaches far beyond, so
    // the layers must be cut off at its edge.
    EXPECT_EQ(stage->objectsAt({959, 639}).size(), 1u);
    EXPECT_EQ(stage->objectsAt({960, 640}).size(), 0u);
    EXPECT_EQ(stage->objectsAt({-1, 100}).size(), 0u);
}

TEST_F(StageLayersTest, ScenesAreSwitchedWithAndWithoutClearing) {
    const Ref<Scene> first = make<Scene>(SceneTypeIds::MIDDLE);
    const Ref<Scene> second = make<Scene>(SceneTypeIds::MIDDLE);
    layers->switchScene(first);
    layers->switchScene(second, false);
    // Without clearing, the first scene stays in the layer below the second.
    EXPECT_EQ(first->parent(), second->parent());
    EXPECT_EQ(seen(), second.get());
    EXPECT_EQ(layers->currentScene(), second.get());

    // Switching to the current scene is no exception: it is cleared and then shown again.
    layers->switchScene(second);
    EXPECT_EQ(second->cleared, 1);
    EXPECT_EQ(second->shown, 2);
    EXPECT_EQ(seen(), second.get());

    layers->switchScene(nullptr);
    EXPECT_EQ(second->parent(), nullptr);
    // Without a next scene the old one is cleared but stays the current one, so the second null
    // clears it once more: 1 + 1 + 1 = 3.
    EXPECT_EQ(layers->currentScene(), second.get());
    layers->switchScene(nullptr);
    EXPECT_EQ(second->cleared, 3);

    // No layer has the number 7. The scene becomes current and is shown, yet has no parent.
    const Ref<Scene> nowhere = make<Scene>(7);
    layers->switchScene(nowhere);
    EXPECT_EQ(nowhere->shown, 1);
    EXPECT_EQ(nowhere->parent(), nullptr);
    EXPECT_EQ(layers->currentScene(), nowhere.get());
}

TEST_F(StageLayersTest, TheStartScreenFindsEmptyLayers) {
    layers->switchScene(make<Scene>(SceneTypeIds::BOTTOM));
    cover(layers->ui());
    cover(StageLayers::effect());
    StageLayers::clear();
    EXPECT_EQ(stage->objectsAt({480, 320}).size(), 0u);
    EXPECT_EQ(layers->currentScene(), nullptr);
}

class LargeStageLayersTest : public LayersFixture {
protected:
    LargeStageLayersTest() : LayersFixture(1200, 640) {}
};

TEST_F(LargeStageLayersTest, NothingBesideACoveredOverlayTakesTaps) {
    const Ref<TappedGround> ground = addGround();
    const Ref<Sprite> chat = make<Sprite>();
    chat->drawing().fill(0).rect({0, 0, 600, 640});
    chat->setPosition(300, 0);
    StageLayers::prompt().add(chat);
    // The chat is 600 wide in a window of 1200, so this tap passes to its left and reaches the
    // ground.
    tap({100, 100});
    EXPECT_EQ(ground->taps, 1);
    StageLayers::cover(*chat);
    chat->setX(200);
    // After the move the cover has to be fitted anew. It must replace the old one, hence a single
    // child, and again span 0 to 1200.
    StageLayers::cover(*chat);
    EXPECT_EQ(chat->childCount(), 1);
    EXPECT_EQ(chat->bounds(StageLayers::rootLayout), (Rect{0, 0, 1200, 640}));
    tap({100, 100});
    tap({1100, 100});
    EXPECT_EQ(ground->taps, 1);
    // The cover is a child of the chat and goes with it, so the ground gets taps again.
    chat->removeFromParent();
    tap({100, 100});
    EXPECT_EQ(ground->taps, 2);
}
