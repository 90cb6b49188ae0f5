#pragma once
#include "runtime/display/Sprite.h"

// Banners along the upper and the lower edge of the screen.
class BlackHouseBannerFrame : public Sprite {
public:
    BlackHouseBannerFrame();
};
