#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// A property's name and value. While a finger holds the row, a tip says what the property is good for.
class RolePropertyRow : public Sprite, public ILongPressTip {
public:
    explicit RolePropertyRow(int property, double valueWidth = 0); // 0: as wide as the picture behind the value

    const int property; // one of GamePropertyKeys
    void setValue(const std::string& text);
    std::string tip;

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<BaseTextField> value_;
};
