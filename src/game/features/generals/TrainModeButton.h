#pragma once
#include "core/ui/core/Button.h"

// One way to train a general. While it is the chosen one, its taps do nothing.
class TrainModeButton : public Button {
public:
    static constexpr int COUNT = 5;

    explicit TrainModeButton(int mode); // 1 to 5, the better the dearer

    void setLabel(const std::string& html); // what it costs
};
