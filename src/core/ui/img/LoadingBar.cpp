#include "core/ui/img/LoadingBar.h"

#include "core/ui/txt/BaseTextField.h"

#include <algorithm>
#include <cmath>

LoadingBar::LoadingBar() : totalText(make<BaseTextField>()) {
    bar->setPosition(1, 1);
    totalText->setStyleName("CheckBox.text");
    totalText->setSize(12);
    totalText->setPosition(0, 12);
    add(barBg);
    add(bar);
    add(totalText);
    setProgress(0);
}

void LoadingBar::setProgress(double fraction, double totalBytes) {
    bar->setWidth(std::max(1.0, std::min(fraction, 1.0) * (barBg->width() - 2)));
    if (totalBytes > 0)
        totalText->setText(std::to_string(int(std::ceil(totalBytes / 1024))) + "KB");
}

void LoadingBar::clear() {
    setProgress(0);
    totalText->setText("");
    removeFromParent();
}
