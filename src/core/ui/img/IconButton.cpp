/*
 * A picture button that glows during a long press and shows its tip if there is one. tip asks
 * tipFun_ afresh where it is set and keeps the answer in tip_.
 */
#include "core/ui/img/IconButton.h"

#include "core/ui/core/ToolTip.h"
#include "core/utils/ColorStateFilters.h"

IconButton::IconButton(const std::string& skin, const Callback<void(int id)>& clicked) : callBackFun_(clicked) {
    add(make<SkinBitmap>(skin));
}

std::string IconButton::tip() {
    if (tipFun_)
        tip_ = tipFun_();
    return tip_;
}

void IconButton::showLongPressTip() {
    ColorStateFilters::setGlow(this);
    if (const std::string text = tip(); !text.empty())
        ToolTip::show(text, true, false, false);
}

void IconButton::hideLongPressTip() {
    ColorStateFilters::setGlow(this, false);
    // Reads the kept text, as calling tip again could give another answer than the one shown.
    if (!tip_.empty())
        ToolTip::hide();
}
