#pragma once
#include "game/features/convoy/ConvoyRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Tween.h"

#include <array>

class SkinBitmap;

// The four slots of a refit, each with a picture of what has become of it. Before a result is shown, pictures flicker
// in the slot that is worked on.
class ConvoyRefitSlots : public Sprite {
public:
    ConvoyRefitSlots();

    void setData(const ConvoyRefitRecord& refit);
    void setActiveSlot(int slot); // those before it are done
    void setActiveSlotImage(int image);
    void startTurn(const Callback<void()>& done); // one that still runs is over at once
    void clear();                                 // nothing flickers any more

private:
    void show(int slot, int image);
    void turn();
    void endTurn();

    std::array<Ref<SkinBitmap>, 4> slots_;
    ConvoyRefitRecord refit_;
    Tween fading_;
    int stepsLeft_ = 0;
    Callback<void()> done_;
};
