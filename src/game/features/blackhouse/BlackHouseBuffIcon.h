#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>

struct BlackHouseCardRecord;

// A buff of the black house. It says what it is good for as long as it is held.
class BlackHouseBuffIcon : public Sprite, public ILongPressTip {
public:
    explicit BlackHouseBuffIcon(const BlackHouseCardRecord& card);

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const std::string desc_;
};
