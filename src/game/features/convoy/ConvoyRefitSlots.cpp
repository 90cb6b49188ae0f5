/*
 * Draws the four slots of a refit and the flicker that comes before a result. refit_ holds what
 * the slots should show, while the flicker paints random pictures over the active slot without
 * touching it. A turn ends by calling the callback given to startTurn, which puts the real result
 * in place; new data from setData cancels the turn and its callback.
 */
#include "game/features/convoy/ConvoyRefitSlots.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/utils/StringUtil.h"

#include <algorithm>

namespace {

// Pictures in one flicker. Each takes 0.1 of delay and 0.2 of fading, so a whole turn lasts 7 *
// 0.3 = 2.1.
constexpr int STEPS = 7;
constexpr int LAST_IMAGE = 4;

} // namespace

ConvoyRefitSlots::ConvoyRefitSlots() {
    add(make<SkinBitmap>("convoy_bonus"));
    double x = 40;
    for (Ref<SkinBitmap>& slot : slots_) {
        slot = make<SkinBitmap>();
        slot->setPosition(x, 12);
        add(slot);
        x += 79;
    }
}

void ConvoyRefitSlots::show(int slot, int image) {
    // Slots count from 1. Others are ignored, so that 5, for a finished refit, can be passed on.
    if (slot < 1 || slot > int(slots_.size()))
        return;
    SkinBitmap& picture = *slots_[size_t(slot) - 1];
    picture.setBg("convoy_" + std::to_string(image));
    // The flicker leaves the picture at an alpha of 0.2.
    picture.setAlpha(1);
}

void ConvoyRefitSlots::setData(const ConvoyRefitRecord& refit) {
    // Comes first, because it repaints the active slot from the old record and drops a result that
    // would overwrite the new one.
    stopTurn();
    refit_ = refit;
    setActiveSlot(refit.slot);
    setActiveSlotImage(refit.slotImage);
    // With slot 2 under work, slots 3 and 4 get the default picture. With 5 the loop starts behind
    // the last slot and does nothing.
    for (int slot = std::clamp(refit.slot, 0, int(slots_.size())) + 1; slot <= int(slots_.size()); ++slot)
        show(slot, refit.defaultImage);
}

void ConvoyRefitSlots::setActiveSlot(int slot) {
    refit_.slot = slot;
    // Slot 3 marks 1 and 2 as done; slot 5 marks all four.
    for (int done = 1; done < std::min(slot, int(slots_.size()) + 1); ++done)
        show(done, refit_.successImage);
}

void ConvoyRefitSlots::setActiveSlotImage(int image) {
    refit_.slotImage = image;
    show(refit_.slot, image);
}

void ConvoyRefitSlots::startTurn(const Callback<void()>& done) {
    // Delivers the former result before its callback is replaced.
    endTurn();
    done_ = done;
    stepsLeft_ = STEPS;
    // turn() uses the slot as an index, so it starts only with 1 to 4. Otherwise the result is
    // still delivered, at once.
    if (refit_.slot >= 1 && refit_.slot <= int(slots_.size()))
        turn();
    else
        endTurn(); // there is no picture that could flicker
}

void ConvoyRefitSlots::turn() {
    const auto faded = [this] {
        show(refit_.slot, StringUtil::randRange(0, LAST_IMAGE));
        --stepsLeft_ > 0 ? turn() : endTurn();
    };
    fading_ = Tween::to(slots_[size_t(refit_.slot) - 1], 0.2).delay(0.1).alpha(0.2).done({this, faded});
}

void ConvoyRefitSlots::endTurn() {
    fading_.stop();
    stepsLeft_ = 0;
    // Emptied before the call, so the result comes only once and the callback may itself start a
    // new turn.
    std::exchange(done_, {})();
}

void ConvoyRefitSlots::stopTurn() {
    // Without a callback endTurn() delivers nothing, and the slot then gets its known picture back
    // in place of a random one.
    done_ = {};
    endTurn();
    show(refit_.slot, refit_.slotImage);
}
