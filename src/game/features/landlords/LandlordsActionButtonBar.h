#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/widgets/PriceQuestion.h"

#include <map>

class Button;

// The buttons for what a landlord, a labourer or a free player can do. Most of them ask for a list of players. With the
// others a labourer revolts against his landlord, or buys himself free.
class LandlordsActionButtonBar : public StyledSprite {
public:
    LandlordsActionButtonBar();

    void showButtons(int identity); // LandlordConstants::LANDLORD, MOIL or FREEDOM; any other has no buttons
    void choose(int button);        // the same as a tap on LandlordConstants::CATCHBTN ...

    int listKind = 0; // the list that was asked for last

private:
    Offer againstOwner(int button) const; // to revolt, or to buy the player free

    const std::map<int, Ref<Button>> buttons_;
    int identity_ = 0; // whose buttons are shown
};
