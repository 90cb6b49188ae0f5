/*
 * Shows a value against a maximum as the width of one picture over another, with an optional
 * centred text. Both setters work out a width from the style's inner width and then renew the
 * text. With the effect on, setData lets a tween carry the width there and has flash called from
 * the frame process list until the glow has run out.
 */
#include "core/ui/core/ProgressBar.h"

#include "core/mvc/NotificationBus.h"
#include "core/res/LayoutKeys.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

constexpr int PADDING = 1;
// Smallest share of the full width for a value above 0: at a width of 200, 1 of 100 gives 10, not
// 2.
constexpr double LEAST = 0.05;
// Nine runs of five steps. The first and the ninth both fade, so the glow is at its weakest when
// it is switched off.
constexpr int FLASH_STEPS = 45;

} // namespace

ProgressBar::ProgressBar(const std::string& styleName, bool withText, int fontSize, bool effect) : showEffect_(effect) {
    const StyleRecord style = ResourceStore::getStyle(styleName);
    setPosition(style.place());
    width_ = std::max(style.w - 2 * PADDING, 0);
    background_->setBg(style.text(LayoutKeys::BACKGROUND));
    background_->setSize(style.w, style.h);
    bar_->setBg(style.text(LayoutKeys::BAR));
    bar_->setX(PADDING);
    bar_->setSize(0, style.h);
    add(background_);
    add(bar_);
    if (!withText)
        return;
    text_ = make<BaseTextField>();
    text_->setDefaultFormat(BaseTextField::getTextFormat(fontSize));
    text_->setY((style.h - fontSize) / 2.0 - 3);
    add(text_);
}

void ProgressBar::setData(double value, double max) {
    if (max == 0)
        return;
    // std::clamp needs an upper bound no lower than the lower one, hence the inner max for a
    // negative maximum.
    value = std::clamp(value, 0.0, std::max(max, 0.0));
    const double width = value == 0 ? 0 : width_ * std::max(value / max, LEAST);
    if (showEffect_) {
        Tween::to(bar_, 0.8).width(width);
        NotificationBus::addToFrameProcessList({this, &ProgressBar::flash});
    } else {
        bar_->setWidth(width);
    }
    showText(value, max);
}

void ProgressBar::setDataInstant(double value, double max) {
    if (max == 0)
        return;
    value = std::max(value, 0.0);
    // A tween still running from setData would go on changing the width after it is set here.
    Tween::stopAll(bar_);
    bar_->setWidth(width_ * std::min(value / max, 1.0));
    showText(value, max);
}

void ProgressBar::showText(double value, double max) {
    if (!text_)
        return;
    text_->fitText(numberText(value) + "/" + numberText(max));
    text_->setX((width_ - text_->width()) / 2);
}

// The glow swells and fades, five steps each way.
void ProgressBar::flash(int now) {
    // Leaving the stage ends the glow too. The count returns to 0 so that the next setData starts
    // a full run.
    if (flashSteps_ == FLASH_STEPS || !stage()) {
        flashSteps_ = 0;
        NotificationBus::removeFromFrameProcessList({this, &ProgressBar::flash});
        ColorStateFilters::setGlow(bar_, false);
    } else if (now - lastFlash_ > 100) {
        lastFlash_ = now;
        const int step = flashSteps_ % 5;
        const bool swells = flashSteps_ / 5 % 2 == 1;
        // Steps 0 to 4 give 30, 24, 18, 12, 6, and steps 5 to 9 give 0, 6, 12, 18, 24.
        ColorStateFilters::setGlow(bar_, true, 0xECE56F, 1, (swells ? step : 5 - step) * 6);
        ++flashSteps_;
    }
}
