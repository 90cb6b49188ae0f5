#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"

// The chest with the reward of a run. A tap opens it, by BLACKHOUSE_GETBONUS.
class BlackHouseFinishChest : public StyledSprite, public IClickable, public ILongPressTip {
public:
    BlackHouseFinishChest();

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;
};
