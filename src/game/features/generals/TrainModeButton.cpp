#include "game/features/generals/TrainModeButton.h"

#include "core/ui/txt/BaseTextField.h"

#include <algorithm>

namespace {

constexpr int LABEL_HEIGHT = 35;
constexpr double COIN_WIDTH = 26; // of the picture, at the left
constexpr double GUTTER = 12;     // around the letters

} // namespace

TrainModeButton::TrainModeButton(int mode)
    : Button("", "train_d_" + std::to_string(mode), "train_d_" + std::to_string(mode),
             "train_" + std::to_string(mode)) {
    id = uint32_t(mode);
    glowOnPress = true;
    setStyleName("train_shell_" + std::to_string(mode));
}

void TrainModeButton::setLabel(const std::string& html) {
    setHtmlText(html);
    if (!labelField) // the price is not known yet
        return;
    setLabelY(skinHeight() - LABEL_HEIGHT);
    // Beside the coin of the picture, and smaller when the price is a long one.
    const double room = width() - COIN_WIDTH, needed = labelField->textWidth() + GUTTER;
    labelField->setScale(std::min(1.0, room / needed));
    labelField->setX(std::max((width() - labelField->width()) / 2, COIN_WIDTH));
}
