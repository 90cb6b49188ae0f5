#pragma once
#include "game/features/formation/DeployPetHead.h"

class SkinBitmap;

// The head of one of the player's generals, beside the formation. A mark tells whether he stands in the formation;
// while a finger holds the head, a tip tells what he can do. Whoever is dropped here leaves the formation.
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
