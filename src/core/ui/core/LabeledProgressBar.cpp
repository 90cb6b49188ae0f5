/*
 * Shows a value as text and as a bar whose width is its share of the maximum. `setStyleName`
 * supplies the pictures and the full width that `updateValues` works with, so it should come
 * first. Two fields remember the last update and decide whether the bar jumps, glides or starts
 * again from empty.
 */
#include "core/ui/core/LabeledProgressBar.h"

#include "core/config/FontSizes.h"
#include "core/res/LayoutKeys.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/time/Tween.h"

#include <algorithm>

LabeledProgressBar::LabeledProgressBar() : text_(make<BaseTextField>()) {
    text_->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL));
    text_->setPosition(-6, -6);
    add(bg_);
    add(bar_);
    add(text_);
}

void LabeledProgressBar::setStyleName(const std::string& name) {
    const StyleRecord style = ResourceStore::getStyle(name);
    setPosition(style.place());
    width_ = style.w;
    isCentred_ = style.text(LayoutKeys::ALIGN) == "center";
    label_ = ResourceStore::getHtmlLang(style.text(LayoutKeys::TITLE));
    bar_->setPicture(ResourceStore::getImgData(style.text(LayoutKeys::ICON)));
    // The ground takes its height from the bar, which must therefore have its picture by now.
    DisplayUtil::drawRect(bg_, {0, 0, double(width_), style.h ? bar_->height() + 2 : 0});
    if (const std::string mark = style.text("point"); !mark.empty()) {
        if (!point_)
            point_ = make<Bitmap>();
        point_->setPicture(ResourceStore::getImgData(mark));
        point_->setY((bar_->height() - point_->height()) / 2);
        add(point_);
    }
    // The mark has just been added on top and would cover the values.
    DisplayUtil::bringTop(text_);
    DisplayUtil::drawHitByRect(this, {-30, 0, width_ + 30.0, 35});
}

void LabeledProgressBar::updateValues(int cur, int max, bool animate) {
    text_->fitText(" " + std::to_string(cur) + "/" + std::to_string(max));
    if (isCentred_)
        text_->setPosition((width_ - text_->width()) / 2, (bar_->height() - text_->height()) / 2);
    // Without a maximum, a positive value counts as full and any other as empty.
    const double part = max > 0 ? double(cur) / max : cur > 0;
    // The bar stays between 1 px and its full width: at a width of 86, 30 of 40 gives 64.5, 50 of
    // 40 gives 86 and 0 gives 1.
    const double width = std::max(std::min(part, 1.0) * width_, 1.0);
    if (isFirst_ || (animate && lastValue_ > cur)) {
        // A movement that is still running would overwrite the width set here.
        Tween::stopAll(bar_);
        bar_->setWidth(isFirst_ ? width : 0);
    }
    if (!isFirst_)
        Tween::to(bar_, 0.8).width(width);
    isFirst_ = false;
    lastValue_ = cur;
    // The mark goes to the final place at once, while the bar may still be on its way.
    if (point_)
        point_->setX(width - point_->width() / 2);
}

void LabeledProgressBar::clear() {
    isFirst_ = true;
    lastValue_ = 0;
}

void LabeledProgressBar::showLongPressTip() {
    ToolTip::show(label_ + "  " + text_->text());
}

void LabeledProgressBar::hideLongPressTip() {
    ToolTip::hide();
}
