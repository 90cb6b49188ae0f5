#pragma once
#include "runtime/base/Ref.h"
#include "runtime/display/Geometry.h"

class Effect;
class Sprite;

// Two moving arrows, before and behind what can be seen, that show where there is more. Neither shows at first.
class ScrollArrows {
public:
    ScrollArrows(Sprite& on, bool horizontal);
    ~ScrollArrows(); // takes the arrows off the display
    ScrollArrows(const ScrollArrows&) = delete;
    ScrollArrows& operator=(const ScrollArrows&) = delete;

    void place(double width, double height, double distance); // puts the arrows around a view of this size
    void update(bool back, bool forward);                     // says which arrows show

private:
    const bool horizontal_;
    const Ref<Effect> backArrow_;
    const Ref<Effect> forwardArrow_;
};
