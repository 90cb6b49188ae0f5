#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/friends/FriendRecord.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Timer.h"
#include "runtime/time/Tween.h"

class BaseTextField;
class Button;
class SkinBitmap;

// Another player in the friend window. He is grey while he is not in the game, and flashes while a message of his
// waits. A tap opens a menu, and two taps begin to talk.
class FriendListItem : public Sprite, public IClickable, public IDoubleClickable, public IDragScrollSurface {
public:
    FriendListItem();

    void setData(const Ref<FriendRecord>& player);

    void onClick() override;
    void doubleClick() override;

private:
    void flash();
    void showLook();
    void showMenu(const Ref<FriendRecord>& player);
    void readMessage();
    void givePresent();
    bool isSettled() const; // whether the player can have seen who stands here

    const Ref<SkinBitmap> picture_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> level_;
    const Ref<Button> present_;
    Ref<FriendRecord> player_;
    double changedAt_ = -1e9; // when somebody else has come to this place
    Timer flashing_;
    Tween menuComes_; // a moment after a tap, unless a second one follows
};
