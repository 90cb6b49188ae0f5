#pragma once
#include "core/data/Long64.h"
#include "demo/server/DemoFeature.h"

// The stones that give weapons a skill: set in and taken out, merged, and quenched where they are.
class SkillStonesFeature : public DemoFeature {
public:
    explicit SkillStonesFeature(DemoPlayer& owner);

    void embed(int slot, const Long64& general); // a stone of the bag, into the weapon that he wears
    void takeOut(const Long64& general);         // the one in his weapon

    void enter() override;

private:
    void CG_PUT_MERGE_SKILL_STONE(ByteReader& body);
    void CG_MERGE_SKILL_STONE(ByteReader& body);
    void CG_BATCH_MERGE_STONE(ByteReader& body);
    void CG_WEAPON_REFINE_INFO(ByteReader&);
    void CG_REFINE_WEAPON(ByteReader& body);

    int stoneOf(const Long64& general) const; // the slot of the stone in his weapon, or -1
    int& level(const Long64& general) const;
    int& experience(const Long64& general) const;
    void write(ByteWriter& body, const Long64& general) const;
};
