#pragma once
#include "runtime/display/Sprite.h"

class Effect;

// Words in the middle of the screen, which say that the hero finds his way by himself.
class AutoPathTipIndicator : public Sprite {
public:
    void show();
    void close();

    double width() const override { return 80; }
    double height() const override { return 41; }

private:
    Ref<Effect> clip_;
};
