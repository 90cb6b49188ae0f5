#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/WeaponFallDown/WeaponFallDownValueRecord.h"
#include "game/frame/NotBuilt.h"

class WeaponFallDownPanel : public UnbuiltView {
public:
    int getSelectedPetLevel() const { // of the general that it shows
        notBuilt("WeaponFallDownPanel::getSelectedPetLevel");
        return 0;
    }
    void setHeadInfo(const std::vector<Ref<PetInfoRecord>>&) { notBuilt("WeaponFallDownPanel::setHeadInfo"); }
    void updateItemSlot(int, int, const Ref<ItemInstanceRecord>&, const Long64&) {
        notBuilt("WeaponFallDownPanel::updateItemSlot");
    }
    void setFallDownValues(const std::vector<WeaponFallDownValueRecord>&) {
        notBuilt("WeaponFallDownPanel::setFallDownValues");
    }
};
