#include "game/frame/AwaitedWindow.h"

#include "core/config/SceneTypeIds.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowView.h"
#include "game/frame/ViewManager.h"
#include "tests/support/LayersFixture.h"

namespace {

class AwaitedWindowTest : public LayersFixture {
protected:
    static Ref<BasePanel> open(uint32_t id) {
        const Ref<BasePanel> window = make<BasePanel>();
        window->panelId = id;
        window->show();
        return window;
    }

    AwaitedWindow awaited;
};

} // namespace

TEST_F(AwaitedWindowTest, AnAnswerIsWantedOnce) {
    EXPECT_FALSE(awaited.isStillWanted());
    awaited.ask();
    EXPECT_TRUE(awaited.isStillWanted());
    EXPECT_FALSE(awaited.isStillWanted());
}

TEST_F(AwaitedWindowTest, WhoeverHasGoneOnWaitsNoMore) {
    const Ref<BasePanel> first = open(901);
    awaited.ask();
    EXPECT_TRUE(awaited.isStillWanted()) << "the first window may lead to the second";

    awaited.ask();
    const Ref<BasePanel> second = open(902);
    EXPECT_FALSE(awaited.isStillWanted());

    awaited.ask();
    second->hide();
    EXPECT_TRUE(awaited.isStillWanted()) << "many a window closes itself with the request";

    awaited.ask();
    views().curSceneType = SceneTypeIds::BATTLE;
    EXPECT_FALSE(awaited.isStillWanted());
}

TEST_F(AwaitedWindowTest, WhatNobodyHasAskedForOpensWhereThereIsNoWindow) {
    struct Letters : WindowView {
        const Ref<BasePanel> window = own<BasePanel>();
    };
    const Single<Letters> letters;
    EXPECT_TRUE(awaited.isFor(letters));
    letters().show();
    EXPECT_TRUE(awaited.isFor(letters)) << "an open window is told of everything";
    letters.close();
    EXPECT_FALSE(awaited.isFor(letters)) << "what was on its way does not open it again";
    pass(10'000);
    EXPECT_TRUE(awaited.isFor(letters));
    const Ref<BasePanel> other = open(901);
    EXPECT_FALSE(awaited.isFor(letters));
}
