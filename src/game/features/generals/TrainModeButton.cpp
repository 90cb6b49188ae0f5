#include "game/features/generals/TrainModeButton.h"

namespace {

constexpr int LABEL_HEIGHT = 35;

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
    setLabelY(skinHeight() - LABEL_HEIGHT);
}
