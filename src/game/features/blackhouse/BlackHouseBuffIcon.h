#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>

struct BlackHouseCardRecord;

// A charm or fright that stays with the player. Holding the icon tells what it does.
class BlackHouseBuffIcon : public Sprite, public ILongPressTip {
public:
    explicit BlackHouseBuffIcon(const BlackHouseCardRecord& card);

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const std::string desc_;
};
