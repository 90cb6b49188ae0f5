#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"

// What the run has brought. A tap opens it: BLACKHOUSE_GETBONUS.
class BlackHouseFinishChest : public StyledSprite, public IClickable, public ILongPressTip {
public:
    BlackHouseFinishChest();

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;
};
