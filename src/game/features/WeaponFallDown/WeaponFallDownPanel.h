#pragma once
#include "core/ui/core/WindowView.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/WeaponFallDown/WeaponFallDownValueRecord.h"

#include <vector>

class ShenbingMainView;

// The window of divine weapons. A general wears up to four of them, each in its own place; pieces make them stronger.
class WeaponFallDownPanel : public WindowView {
public:
    WeaponFallDownPanel();

    int universalPieces() const;         // those that fit any weapon
    int universalCost(int colour) const; // how many of them a weapon takes for a level

    // ---- What has changed. The window is filled anew if it is open.

    void setHeadInfo(const std::vector<Ref<PetInfoRecord>>&) { refresh(); }
    void updateItemSlot(int, int, const Ref<ItemInstanceRecord>&, const Long64&) { refresh(); }
    void setFallDownValues(const std::vector<WeaponFallDownValueRecord>& values);

    void clear() override;

private:
    void onShow() override;
    void onClose() override;
    void refresh();
    void onProps();
    void onPetChosen(const Notification& note);
    void onDoubleTap(const Notification& note);
    void onDrop(const Notification& note);

    Long64 petId_; // of the general whom it shows
    std::vector<WeaponFallDownValueRecord> values_;
    const Ref<ShenbingMainView> window_;
};
