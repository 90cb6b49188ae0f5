/*
 * Builds one line of a name, a ground and a value, and shows its tip while it is held. The owner
 * sets value and tip at any time; the tip is read only when a press begins.
 */
#include "game/features/role/RolePropertyRow.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"

namespace {

constexpr double VALUE_X = 100;
constexpr double NAME_GAP = 4;

} // namespace

RolePropertyRow::RolePropertyRow(int shownProperty, double valueWidth)
    : property(shownProperty), value_(BaseTextField::styled("prop2_prop")) {
    // The press must land on the row itself, which has the tip.
    setChildrenTakePointer(false);
    const auto ground = make<SkinBitmap>("component_bg_numBg");
    ground->setX(VALUE_X);
    if (valueWidth > 0)
        ground->setWidth(valueWidth);
    add(ground);
    const auto name = BaseTextField::styled("prop2_name");
    name->setTextColor(QualityColors::PROPERTY_NAME);
    name->fitText(ResourceStore::getLang("prop_" + std::to_string(property)));
    // Leaves the name 96 wide, so that a long one does not run into the value.
    narrow(*name, VALUE_X - NAME_GAP);
    add(name);
    add(value_);
}

void RolePropertyRow::setValue(const std::string& text) {
    value_->fitText(text);
}

void RolePropertyRow::showLongPressTip() {
    ToolTip::show(tip);
}

void RolePropertyRow::hideLongPressTip() {
    ToolTip::hide();
}
