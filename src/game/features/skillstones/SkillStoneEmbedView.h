#pragma once
#include "game/features/skillstones/SkillStonePage.h"

class BagItemCell;
class SkillStoneWeaponChoice;
class SkinBitmap;

// Sets a stone into a general's weapon, and takes it out again.
class SkillStoneEmbedView : public SkillStonePage {
public:
    SkillStoneEmbedView();

    void choosePet(const Ref<PetInfoRecord>& pet) override;
    void takeStone(const Ref<ItemInstanceRecord>& fromTheBag) override;
    void refresh() override;

private:
    void clear() override;
    void takeOff();

    const Ref<BagItemCell> weaponCell_;
    const Ref<BagItemCell> stoneCell_;
    const Ref<SkinBitmap> success_; // the light between them
    const Ref<SkillStoneWeaponChoice> choice_;
};
