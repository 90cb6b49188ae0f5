#pragma once
#include "game/features/landlords/LandlordOwnerRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class HeroAvatar;

// Shows the landlord for whom the player works, before his fields. The player can praise him or grumble.
class LandlordsOwnerCard : public Sprite {
public:
    LandlordsOwnerCard();

    void setOwner(const LandlordOwnerRecord& owner);
    void tick(); // once a second: writes the countdown

private:
    void talk(int action); // LandlordConstants::HAPPY or CURSE

    const Ref<HeroAvatar> figure_;
    const Ref<BaseTextField> role_, level_, guild_;
    const Ref<BaseTextField> wait_; // until the landlord has time to talk again
    LandlordOwnerRecord owner_;
};
