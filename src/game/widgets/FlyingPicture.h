#pragma once
#include "runtime/base/Callback.h"

class DisplayObject;

// Shows where something has gone: its picture leaves its place, flies to the target above everything else, and fades
// away there. The object itself may be gone as soon as this returns.
//
//   FlyingPicture::fly(*card->gridCell, *heroesButton, 1.2);
struct FlyingPicture {
    static void fly(DisplayObject& object, DisplayObject& target, double seconds, double delay = 0,
                    const Callback<void()>& arrived = {});
    // The same for what belongs into the target: it shines, gets small on its way, and is gone when it arrives.
    static void flyInto(DisplayObject& object, DisplayObject& target, double seconds, double delay = 0,
                        const Callback<void()>& arrived = {});
};
