#pragma once
#include "core/ui/txt/BaseTextField.h"
#include "runtime/time/Tween.h"

// A short message that drifts away and fades, such as whether a speech has inspired the troops.
class FadeDriftText : public BaseTextField {
public:
    static constexpr int UP = 0;
    static constexpr int DOWN = 1;

    using BaseTextField::BaseTextField;

    // Begins where the text stands now. Afterwards the text is invisible and stays where it has drifted to.
    void move(int seconds, int direction);

    Callback<void()> doneCallBack;

private:
    Tween tween_;
};
