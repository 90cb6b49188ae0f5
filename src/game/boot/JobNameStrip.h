#pragma once
#include "core/ui/core/StyledSprite.h"

class SkinBitmap;

// The name of the job that is shown, and small beside it those that a swipe leads to.
class JobNameStrip : public StyledSprite {
public:
    JobNameStrip();
    void setJobs(int previous, int current, int next); // jobs are counted from 1

private:
    Ref<SkinBitmap> addNeighbour(double x);

    const Ref<SkinBitmap> previous_;
    const Ref<SkinBitmap> current_;
    const Ref<SkinBitmap> next_;
};
