#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"

class BaseTextField;
class SkinBitmap;

// An encounter that the player has put off, and how many rounds he may still do so. A tap begins it.
class BlackHouseLeftRoundBadge : public StyledSprite, public IClickable {
public:
    BlackHouseLeftRoundBadge();

    void setLeftRound(int rounds);
    void onClick() override;

private:
    void centre(DisplayObject& object) const;

    const Ref<SkinBitmap> ground_;
    const Ref<BaseTextField> text_;
};
