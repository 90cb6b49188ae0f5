#pragma once
#include "core/data/Long64.h"
#include "demo/server/DemoFeature.h"

struct DemoItem;

// Makes equipment better against coins and time, and one item of several by a blueprint.
class ForgeFeature : public DemoFeature {
public:
    explicit ForgeFeature(DemoPlayer& owner);

    // What a blueprint makes, or what becomes of a piece of equipment by its blueprint.
    void showRecipe(int bag, int slot, const Long64& owner);

private:
    void CG_EQUIP_ENHANCE(ByteReader& body);
    void CG_OPEN_ITEM(ByteReader& body);
    void CG_MERGE_ITEM(ByteReader& body);

    int blueprintOf(const DemoItem& item) const;
    int priceOfMissing(int blueprint, int worn) const;
    void refuse(const std::string& why);
};
