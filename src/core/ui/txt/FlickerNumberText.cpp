/*
 * Shows a number and flashes it for four steps of at least 150 milliseconds when it changes.
 * flickerNum picks the colour, shows the value and joins the frame list; flash then counts the
 * steps, and endFlash leaves the list and restores the usual colour.
 */
#include "core/ui/txt/FlickerNumberText.h"

#include "core/config/FontSizes.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Clock.h"

namespace {

constexpr double STEP = 150; // milliseconds in one colour
constexpr int STEPS = 4;

} // namespace

FlickerNumberText::FlickerNumberText() : textBox(make<BaseTextField>()) {
    setFontSize(FontSizes::FONT_SIZE_SMALLL);
    textBox->fitText("0");
    add(textBox);
}

void FlickerNumberText::setStyleName(const std::string& name) {
    const StyleRecord style = ResourceStore::getStyle(name);
    setPosition(style.place());
    setTextColor(style.textColor());
}

void FlickerNumberText::setFontSize(int size) {
    const TextFormat& format = BaseTextField::getTextFormat(size, textColor_);
    textBox->setDefaultFormat(format);
    textBox->setFormat(format);
}

void FlickerNumberText::setTextColor(uint32_t colour) {
    textColor_ = colour;
    textBox->setTextColor(colour);
}

void FlickerNumberText::flickerNum(double value) {
    // A first value of 0 equals the initial one and ends here, so the value after it still counts
    // as the first.
    if (value == numValue_)
        return;
    flashColor_ = value > numValue_ ? QualityColors::GREEN : QualityColors::RED;
    numValue_ = toInt(value);
    setDisplayText(numberText(value));
    // The exchange returns the old flag while setting it, so the first value only sets it. The
    // step count is not reset, so a value that arrives during a flash takes over the steps that
    // remain.
    if (std::exchange(flicker_, true)) {
        stepTime_ = Clock::milliseconds();
        NotificationBus::addToFrameProcessList({this, &FlickerNumberText::flash});
    }
}

void FlickerNumberText::flash(int now) {
    if (now - stepTime_ < STEP)
        return;
    stepTime_ = now;
    // Odd steps show the flash colour and even ones the usual colour, so the number lights up
    // twice.
    ++steps_;
    // Does not use the format that all fields share, which would hand the flash's colour to the next field.
    textBox->TextField::setTextColor(steps_ % 2 ? flashColor_ : textColor_);
    if (steps_ < STEPS)
        return;
    endFlash();
    // Brings the number back if showText has put another text in its place during the flash.
    textBox->fitText(displayText_);
}

void FlickerNumberText::endFlash() {
    steps_ = 0;
    NotificationBus::removeFromFrameProcessList({this, &FlickerNumberText::flash});
    textBox->TextField::setTextColor(textColor_);
}

void FlickerNumberText::setDisplayText(const std::string& text) {
    displayText_ = text;
    showText(text);
}

void FlickerNumberText::showText(const std::string& text) {
    textBox->fitText(text);
}

void FlickerNumberText::clear() {
    // Ends a running flash first, or it would later write the old number over the 0.
    endFlash();
    flicker_ = false;
    numValue_ = 0;
    showText("0");
}
