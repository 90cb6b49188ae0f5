#pragma once
#include "core/ui/core/StyledSprite.h"

class BeautyFollowerClip;
class Effect;
struct BeautyRecord;

// A beauty as she stands in the middle of the window.
class BeautyStageFigure : public StyledSprite {
public:
    BeautyStageFigure();

    void setData(const BeautyRecord& beauty);
    void greet();   // she moves, and flowers fall
    void destroy(); // takes the figure away

private:
    void endFlowers();

    const Ref<BeautyFollowerClip> figure_;
    Ref<Effect> flowers_; // only while they fall
};
