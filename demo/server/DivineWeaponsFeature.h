#pragma once
#include "core/data/Long64.h"
#include "demo/server/DemoFeature.h"

// Weapons that fell from the sky: generals wear them, pieces make them whole and strong.
class DivineWeaponsFeature : public DemoFeature {
public:
    explicit DivineWeaponsFeature(DemoPlayer& owner);

    void wear(int bag, int slot, const Long64& general); // in its own place
    void assemble(int slot);                             // ten pieces become a weapon

    void enter() override;

private:
    void CG_SHENBING_ENHANCE(ByteReader& body);
};
