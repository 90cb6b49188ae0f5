#pragma once
#include "core/ui/core/StyledSprite.h"

#include <map>

class Button;

// What the player can do as what he is. Most buttons ask for a list of players, the others are for a labourer and
// concern his landlord.
class LandlordsActionButtonBar : public StyledSprite {
public:
    LandlordsActionButtonBar();

    void showButtons(int identity); // LandlordConstants::LANDLORD ...; none for others
    void choose(int button);        // LandlordConstants::CATCHBTN ..., as a tap on it

    int listKind = 0; // which list has been asked for last

private:
    const std::map<int, Ref<Button>> buttons_;
    int identity_ = 0; // whose buttons are shown
};
