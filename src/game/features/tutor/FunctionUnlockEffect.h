#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/tutor/TutorCircle.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Tween.h"

#include <deque>
#include <optional>
#include <string>

// How a feature shows itself when it opens.
struct FunctionUnlock {
    static constexpr int NO_BAR = -1;

    int rightId = 0;
    int iconId = 0; // the button whose picture flies: that of the right itself, or another one
    std::string image;
    int flyTo = 0;    // the right on whose button the picture lands
    int bar = NO_BAR; // TutorConstants::TOOLBAR or TOPBAR
};

// Announces new features, one after the other. Meanwhile nothing else can be touched. A new button has a circle until
// it is tapped, or until the next one arrives.
class FunctionUnlockEffect : public Sprite, public IMouseBlocker {
public:
    FunctionUnlockEffect();

    void play(const FunctionUnlock& unlock); // when the announcements before it are over
    void clear();                            // ends all announcements, and takes the circle away

    // The new button was tapped for the first time. A feature without a button: its announcement is over.
    Callback<void(int id)> opened;

private:
    void next();
    void begin();
    void fly();
    void land();
    void finish();
    DisplayObject* button(int rightId) const;
    Ref<DisplayObject> makeIcon() const;
    void mark(DisplayObject& button, int rightId);
    void unmark();

    std::deque<FunctionUnlock> waiting_;
    FunctionUnlock now_;
    bool isBusy_ = false;
    int calmFrames_ = 0;        // how long no window has been open
    Ref<DisplayObject> hidden_; // the button to which the picture flies
    Tween flight_;
    const Ref<TutorCircle> circle_;
    Ref<DisplayObject> marked_; // the button that has the circle
};
