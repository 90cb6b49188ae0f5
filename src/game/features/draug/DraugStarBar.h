#pragma once
#include "runtime/display/Bitmap.h"

// Up to three small stars side by side.
class DraugStarBar : public Bitmap {
public:
    static constexpr int MAXSTAR = 3;

    void update(int count);
};
