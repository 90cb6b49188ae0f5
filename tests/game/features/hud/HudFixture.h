#pragma once
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/MainToolBar.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "tests/support/GameServer.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

#include <initializer_list>

// A player who has just come into the city, with the HUD around it. Nothing is open to him yet.
class HudFixture : public LayersFixture {
protected:
    HudFixture();
    ~HudFixture() override;

    static void sayRights(std::initializer_list<int> rights); // all of them, by FunctionRightIds
    static void sayRight(int right);                          // one more
    static void sayLevel(int level, const std::string& name = "Zhao Yun");
    void leave(); // back to the start screen

    void tapAt(const DisplayObject& object) { tap(middleOf(object)); }
    static Point middleOf(const DisplayObject& object);
    bool isSeen(const DisplayObject* object) const; // on the stage, and inside the window

    const Resources resources;
    GameServer server;
    MainHudView& hud;
};
