#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <string>

class Button;

// What all windows that end a battle share: the ways out of the battle, and how its outcome is greeted. A window is
// made and filled for one battle and goes with it. Whatever the window starts ends with the window.
class BattleResultWindow : public Sprite, public IMouseBlocker {
protected:
    // The ways out. Each takes the window away first; a window that has gone already does nothing.
    void leave();
    void watchAgain();
    void fightAgain();
    virtual void onLeft() {} // the player has left the battle: a window can open another one here

    // Brings in the title: a victory with a flash.
    static void greet(DisplayObject& title, bool hasWon);

    // A round button with its name below, which is easy to hit.
    Ref<Button> addChoice(Sprite& on, const std::string& key, const std::string& skin, const std::string& style,
                          const Callback<void(Button&)>& tapped);

private:
    bool goAway();
};
