#pragma once
#include "game/features/beauty/BeautySignView.h"

// The visits to the beauty who comes along after 25 days.
struct BeautySign25View : BeautySignView {
    explicit BeautySign25View(int type) : BeautySignView(type, "beautyThree", "beauty_sign25") {}
};
