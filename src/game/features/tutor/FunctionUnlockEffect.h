#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Tween.h"

#include <deque>
#include <optional>
#include <string>

// How a feature shows itself when it opens.
struct FunctionUnlock {
    static constexpr int NO_BAR = -1;

    int rightId = 0;
    int iconId = 0; // whose picture flies: the right itself, or another button
    std::string image;
    int flyTo = 0;    // the right on whose button it lands
    int bar = NO_BAR; // TutorConstants::TOOLBAR or TOPBAR
};

// The announcement of new features, one after the other. Meanwhile nothing below it can be touched. Each button has its
// circle until it is tapped or another one arrives.
class FunctionUnlockEffect : public Sprite, public IMouseBlocker {
public:
    FunctionUnlockEffect();

    void play(const FunctionUnlock& unlock); // after those that are under way
    void clear();                            // nothing is under way, and all buttons are as they were

    Callback<void(int id)> opened; // its button was tapped for the first time; without a button: it has been announced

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
    int calmFrames_ = 0;        // without a window
    Ref<DisplayObject> hidden_; // the button to which its picture flies
    Tween flight_;
    const Ref<Bitmap> circle_;
    Ref<DisplayObject> marked_; // the button that has it
};
