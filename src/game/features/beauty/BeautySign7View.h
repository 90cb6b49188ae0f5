#pragma once
#include "game/features/beauty/BeautySignView.h"

// The visits to the beauty who comes along after seven days.
struct BeautySign7View : BeautySignView {
    explicit BeautySign7View(int type) : BeautySignView(type, "beautyTwo", "beauty_sign7") {}
};
