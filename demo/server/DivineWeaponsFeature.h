#pragma once
#include "core/data/Long64.h"
#include "demo/server/DemoFeature.h"

// Weapons that fell from the sky: generals wear them, pieces make them whole and strong. Whatever brings pieces may let
// the player choose ("pieces").
class DivineWeaponsFeature : public DemoFeature {
public:
    explicit DivineWeaponsFeature(DemoPlayer& owner);

    void wear(int bag, int slot, const Long64& general); // in its own place
    void assemble(int slot);                             // ten pieces become a weapon

    void enter() override;

private:
    void CG_SHENBING_ENHANCE(ByteReader& body);
    void CG_DQ_SELECT_DEBRIS(ByteReader& body);
    void offerPieces();
};
