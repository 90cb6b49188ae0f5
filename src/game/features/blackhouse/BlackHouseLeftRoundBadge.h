#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"

class BaseTextField;
class SkinBitmap;

// An encounter that the player has put off, with the number of rounds that it still waits. A tap begins it.
class BlackHouseLeftRoundBadge : public StyledSprite, public IClickable {
public:
    BlackHouseLeftRoundBadge();

    void setLeftRound(int rounds);
    void onClick() override;

private:
    const Ref<SkinBitmap> ground_;
    const Ref<BaseTextField> text_;
};
