#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/player/BuffRecord.h"
#include "runtime/display/Sprite.h"

class Button;
class PlayerBuffIcon;

// The row of the player's buffs at the left edge of the screen. Only its end can be seen, with an arrow. A tap on the
// arrow draws the row out, or puts it away.
class PlayerBuffBar : public Sprite, public IMouseBlocker {
public:
    PlayerBuffBar();

    void showBuffs(const std::vector<Ref<BuffRecord>>& buffs); // also puts the row away
    void show();                                               // draws the row out
    void clear();

private:
    void toggleShow();
    double homeX() const;

    const Ref<Sprite> buffView_ = make<Sprite>(); // the row itself, on the display only while there are buffs
    const Ref<Button> menuBtn_;
    std::vector<Ref<PlayerBuffIcon>> icons_;
    int rowWidth_ = 0;
    bool isShowing_ = false;
};
