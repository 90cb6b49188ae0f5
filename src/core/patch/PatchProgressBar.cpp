#include "core/patch/PatchProgressBar.h"

#include "runtime/display/TextField.h"

namespace {
constexpr double HEIGHT = 18;
constexpr double CORNER = 15 / 2.0;
} // namespace

PatchProgressBar::PatchProgressBar() : bar_(make<Shape>()), number_(make<TextField>()) {
    drawing().fill(0xCCCCCC).roundRect({0, 0, WIDTH, HEIGHT}, CORNER);
    number_->setX(WIDTH / 2.0);
    number_->setHeight(20);
    add(bar_);
    add(number_);
}

void PatchProgressBar::update(uint32_t percent) {
    bar_->drawing().clear().fill(0x0099FF).roundRect({0, 0, WIDTH * percent / 100.0, HEIGHT}, CORNER);
    number_->setText(std::to_string(percent) + " % ");
}
