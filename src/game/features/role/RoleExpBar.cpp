/*
 * Draws a general's experience as a bar with a percentage, and keeps the exact points ready as tip
 * text for a long press.
 */
#include "game/features/role/RoleExpBar.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/base/Numbers.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double WIDTH = 123; // of the full bar

// With one decimal, and none where that is 0.
std::string percentOf(double current, double needed) {
    // Cut, not rounded, so 100% appears only when the goal is reached: 9999 of 10000 gives 999
    // tenths, hence 99.9%. A goal of 0 gives 0%.
    const double tenths = needed > 0 ? std::trunc(current * 1000 / needed) : 0;
    return numberText(tenths / 10) + "%";
}

} // namespace

RoleExpBar::RoleExpBar() : fill_(make<SkinBitmap>("role_exp")), percent_(BaseTextField::styled("RoleInfo.expText")) {
    setChildrenTakePointer(false);
    setStyleName("RoleInfo.exp");
    add(make<SkinBitmap>("component_bg_basebg", "RoleInfo.expBg"));
    const StyleRecord ground = ResourceStore::getStyle("RoleInfo.expBg");
    fill_->setPosition(ground.x + 3, ground.y + 1);
    fill_->setHeight(ground.h - 2);
    add(fill_);
    add(percent_);
}

void RoleExpBar::update(double current, double needed) {
    percent_->fitText(percentOf(current, needed));
    // The inner limit prevents a division by zero, the outer one keeps surplus points inside the
    // frame: 50 of 200 gives 30.75 units.
    fill_->setWidth(std::min(current / std::max(needed, 1.0), 1.0) * WIDTH);
    tip_ = ResourceStore::getLang("roleinfo_exp_num", {current, needed});
}

void RoleExpBar::showLongPressTip() {
    ToolTip::show(tip_);
}

void RoleExpBar::hideLongPressTip() {
    ToolTip::hide();
}
