#pragma once
#include "core/ui/img/SkinBitmap.h"
#include "runtime/display/Sprite.h"

// A speech bubble that asks the player to touch the beauty.
struct BeautyClickMeBubble : Sprite {
    BeautyClickMeBubble() {
        const Ref<SkinBitmap> clickMe = make<SkinBitmap>("beauty_clickme");
        clickMe->setPosition(5, 25);
        add(make<SkinBitmap>("component_bubble"));
        add(clickMe);
    }
};
