#pragma once
#include "core/ui/core/StyledSprite.h"

#include <string>

class BaseTextField;
class SkinBitmap;

// A card with a word on it that lies over a hero's head. The word says what the next tap does.
class TavernCardButton : public StyledSprite {
public:
    static constexpr int OPEN = 1;    // a card lies there
    static constexpr int CLOSE = 2;   // there is no card
    static constexpr int DISABLE = 3; // a grey card lies there: the player has too few coins

    TavernCardButton(); // CLOSE

    int btnState() const { return btnState_; }
    void setBtnState(int state);
    void setBtnLabel(const std::string& text);

private:
    int btnState_ = CLOSE;
    const Ref<SkinBitmap> card_;
    const Ref<BaseTextField> label_;
};
