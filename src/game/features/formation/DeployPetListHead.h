#pragma once
#include "game/features/formation/DeployPetHead.h"

class SkinBitmap;

// One of the player's generals beside the formation. It tells whether he stands there, and while it is held, what he
// can do. Whoever is dropped here leaves the formation.
class DeployPetListHead : public DeployPetHead, public DeployPlace, public ILongPressTip {
public:
    enum Mark { FREE, STANDS, SUBSTITUTE };

    DeployPetListHead();

    void setBattleMark(Mark mark);

    void onDropPet(const Long64& petId) override { send(petId, -1); }
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<SkinBitmap> mark_;
};
