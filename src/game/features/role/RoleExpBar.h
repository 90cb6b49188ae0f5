#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"

#include <string>

class BaseTextField;
class SkinBitmap;

// How far a general has come on the way to the next level: in percent, and in points while a finger holds the bar.
class RoleExpBar : public StyledSprite, public ILongPressTip {
public:
    RoleExpBar();

    void update(double current, double needed);

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<SkinBitmap> fill_;
    const Ref<BaseTextField> percent_;
    std::string tip_;
};
