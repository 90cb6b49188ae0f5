#pragma once
#include "runtime/display/Sprite.h"

class Effect;

// The light around a button of the HUD whose feature has something new. Taps on the light are taps on the button.
class ButtonGlow {
public:
    ButtonGlow(Sprite& button, Point middle) : button_(button), middle_(middle) {}

    void show(bool on);

private:
    Sprite& button_;
    const Point middle_;
    Ref<Effect> effect_;
};
