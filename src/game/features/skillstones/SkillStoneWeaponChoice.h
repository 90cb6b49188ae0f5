#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class Button;
struct ItemTemplateRecord;

// The place where the player chooses the general whose weapon he means, and a line that names both. A tap shows the
// weapons of all his generals, also when one is chosen already.
class SkillStoneWeaponChoice : public Sprite {
public:
    SkillStoneWeaponChoice();

    void choose(const Ref<PetInfoRecord>& pet); // nothing: none any more
    const Ref<PetInfoRecord>& pet() const { return pet_; }
    Ref<ItemInstanceRecord> weapon() const; // that he wears now
    Ref<ItemInstanceRecord> stone() const;  // in it

private:
    void showName(const Ref<ItemTemplateRecord>& kind);

    Ref<PetInfoRecord> pet_;
    const Ref<Button> button_;
    const Ref<BaseTextField> name_;
};
