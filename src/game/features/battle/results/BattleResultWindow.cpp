/*
 * Gives the result windows their ways out of a battle and the entrance of their title. Each way
 * out begins with goAway(), and only the call that really takes the window away sends
 * notifications, so a double tap cannot leave the battle twice.
 */
#include "game/features/battle/results/BattleResultWindow.h"

#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/battle/BattleConstants.h"
#include "runtime/time/Tween.h"

// Having a parent is the sign that the window is still open. The result tells the caller whether
// it may go on.
bool BattleResultWindow::goAway() {
    if (!parent())
        return false;
    removeFromParent();
    return true;
}

void BattleResultWindow::leave() {
    // Removing the window can drop the last reference to it, and onLeft() is still to be called on
    // it.
    const Ref<BattleResultWindow> keep = this;
    if (!goAway())
        return;
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE);
    onLeft();
}

// The same notification as in leave(), but with a value that asks for the replay. onLeft() is not
// called, so no other window opens over it.
void BattleResultWindow::watchAgain() {
    const Ref<BattleResultWindow> keep = this;
    if (goAway())
        NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE, BattleConstants::REPLAY_BTN);
}

void BattleResultWindow::fightAgain() {
    const Ref<BattleResultWindow> keep = this;
    if (!goAway())
        return;
    // The old battle must be left before the next one is asked for.
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE);
    NotificationBus::sendNotification(NotificationIds::BATTLE_AGAIN);
}

// The title must already have its final place and a parent: the place is where the movement ends,
// and the parent carries the flash.
void BattleResultWindow::greet(DisplayObject& title, bool hasWon) {
    const Point place = title.position();
    title.setAlpha(0);
    // After a defeat the title only sinks 24 into its place while it appears.
    if (!hasWon) {
        title.setY(place.y - 24);
        Tween::to(&title, 0.6).y(place.y).alpha(1);
        return;
    }
    constexpr double FAR = 3;
    const Point middle{place.x + title.width() / 2, place.y + title.height() / 2};
    Sprite* const around = title.parent();
    // Scaling starts from the upper left corner, so the corner is moved to keep the middle where
    // it is. A title 100 wide at x 200 has its middle at 250: it starts at 250 - 50 * 3 = 100, 300
    // wide, and shrinks back to 200.
    title.setPosition(middle.x - title.width() / 2 * FAR, middle.y - title.height() / 2 * FAR);
    title.setScale(FAR);
    Tween::to(&title, 0.3)
        .x(place.x)
        .y(place.y)
        .scale(1)
        .alpha(1)
        .ease(Ease::inOut)
        .done({around, [around, middle, &title] {
                   // A view can hide its title after greet() has begun, as the replay of an arena
                   // duel does; then there is no flash.
                   if (title.visible()) // it lives as long as it moves
                       Effect::play(*around, ResourcePaths::UPGRADE, middle);
               }});
}

Ref<Button> BattleResultWindow::addChoice(Sprite& on, const std::string& key, const std::string& skin,
                                          const std::string& style, const Callback<void(Button&)>& tapped) {
    // Both states have the same skin, so the picture does not change when the button is pressed.
    const auto button = make<Button>(ResourceStore::getLang(key), skin, skin);
    button->setLabelY(60);
    button->setStyleName(style);
    DisplayUtil::drawHitBySpace(button, 40);
    button->clickCallBack = tapped;
    on.add(button);
    return button;
}
