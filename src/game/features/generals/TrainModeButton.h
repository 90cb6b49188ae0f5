#pragma once
#include "core/ui/core/Button.h"

// One way to train a general. A tap on the chosen way does nothing.
class TrainModeButton : public Button {
public:
    static constexpr int COUNT = 5;

    explicit TrainModeButton(int mode); // 1 to 5; higher ones cost more and change more

    void setLabel(const std::string& html); // the price
};
