/*
 * Draws a fraction as the width of a bar inside its background and writes the file size as text.
 */
#include "core/ui/img/LoadingBar.h"

#include "core/ui/txt/BaseTextField.h"

#include <algorithm>
#include <cmath>

LoadingBar::LoadingBar() : totalText_(make<BaseTextField>()) {
    bar_->setPosition(1, 1);
    totalText_->setStyleName("CheckBox.text");
    totalText_->setSize(12);
    totalText_->setPosition(0, 12);
    add(barBg_);
    add(bar_);
    add(totalText_);
    setProgress(0);
}

void LoadingBar::setProgress(double fraction, double totalBytes) {
    // One pixel stays free at either end: on a background 102 wide, 0.5 gives 50.
    bar_->setWidth(std::max(1.0, std::min(fraction, 1.0) * (barBg_->width() - 2)));
    // Rounded up, so 1025 bytes read 2KB.
    if (totalBytes > 0)
        totalText_->setText(std::to_string(int(std::ceil(totalBytes / 1024))) + "KB");
}

void LoadingBar::clear() {
    setProgress(0);
    totalText_->setText("");
    removeFromParent();
}
