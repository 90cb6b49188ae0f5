#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"
#include "game/features/convoy/ConvoyRecords.h"

class HeroAvatar;

// The player who keeps watch over the river. Holding his picture tells for how long.
class ConvoyProwessBuffIcon : public StyledSprite, public ILongPressTip, public IMouseBlocker {
public:
    ConvoyProwessBuffIcon();

    void setData(const ConvoyHelpAskRecord& guard);
    bool hasEnded() const;

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<HeroAvatar> figure_;
    ConvoyHelpAskRecord data_;
};
