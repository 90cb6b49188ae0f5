#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowView.h"

class ItemCell;
class ShenbingMainView;

// The window of divine weapons. A general wears up to four of them, each in its own place; pieces make them stronger.
// The messages are those of items/ItemMessages.
class WeaponFallDownPanel : public WindowView {
public:
    WeaponFallDownPanel();

    void refresh(); // weapons, pieces or generals have changed; it matters only while the window is open

private:
    void onShow() override;
    void onClose() override;
    void onProps();
    void onPetChosen(const Notification& note);
    void onDoubleTap(const Notification& note);
    void onDrop(const Notification& note);
    void move(const ItemCell& from, int toBag, int toSlot);

    Long64 petId_; // of the general whom the window shows
    const Ref<ShenbingMainView> window_;
};
