#pragma once
#include "core/ui/txt/BaseTextField.h"
#include "runtime/time/Tween.h"

// A short message that drifts away and fades: whether a speech has inspired the troops.
class FadeDriftText : public BaseTextField {
public:
    static constexpr int UP = 0;
    static constexpr int DOWN = 1;

    using BaseTextField::BaseTextField;

    // From where it is now. It stays where it has gone, invisible, until the next time.
    void move(int seconds, int direction);

    Callback<void()> doneCallBack;

private:
    Tween tween_;
};
