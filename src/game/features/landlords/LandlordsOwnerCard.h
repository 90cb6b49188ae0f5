#pragma once
#include "game/features/landlords/LandlordOwnerRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class HeroAvatar;

// The landlord for whom the player works, and how he can be talked to.
class LandlordsOwnerCard : public Sprite {
public:
    LandlordsOwnerCard();

    void setOwner(const LandlordOwnerRecord& owner);
    void tick(); // once a second

private:
    Ref<BaseTextField> addText(const std::string& style);
    void addButton(const std::string& key, const std::string& style, int action);

    const Ref<HeroAvatar> figure_;
    const Ref<BaseTextField> role_, level_, guild_;
    const Ref<BaseTextField> wait_; // until he can be talked to again
    LandlordOwnerRecord owner_;
};
