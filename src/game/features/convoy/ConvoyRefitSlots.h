#pragma once
#include "game/features/convoy/ConvoyRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Tween.h"

#include <array>

class SkinBitmap;

// The four slots of a refit, each with a picture of its result. Before a new result is shown, pictures flicker in the
// slot under work.
class ConvoyRefitSlots : public Sprite {
public:
    ConvoyRefitSlots();

    void setData(const ConvoyRefitRecord& refit);
    void setActiveSlot(int slot); // the slots before it are done
    void setActiveSlotImage(int image);
    void startTurn(const Callback<void()>& done); // ends a former flicker at once
    bool isDone() const { return refit_.slot > int(slots_.size()); }

private:
    void show(int slot, int image);
    void turn();
    void endTurn();
    void stopTurn(); // without its result

    std::array<Ref<SkinBitmap>, 4> slots_;
    ConvoyRefitRecord refit_;
    Tween fading_;
    int stepsLeft_ = 0;
    Callback<void()> done_;
};
