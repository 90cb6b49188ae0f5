#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class Button;
struct ItemTemplateRecord;

// The place where the player chooses a general's weapon, and a line that names the general and the weapon. A tap shows
// the weapons of all generals, also when one is chosen already.
class SkillStoneWeaponChoice : public Sprite {
public:
    SkillStoneWeaponChoice();

    void choose(const Ref<PetInfoRecord>& pet); // nothing: no weapon is chosen any more
    const Ref<PetInfoRecord>& pet() const { return pet_; }
    Ref<ItemInstanceRecord> weapon() const; // the one that the chosen general wears now
    Ref<ItemInstanceRecord> stone() const;  // the stone in that weapon

private:
    void showName(const Ref<ItemTemplateRecord>& kind);

    Ref<PetInfoRecord> pet_;
    const Ref<Button> button_;
    const Ref<BaseTextField> name_;
};
