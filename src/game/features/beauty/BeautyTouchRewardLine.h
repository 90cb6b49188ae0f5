#pragma once
#include "runtime/display/Sprite.h"

#include <string>

// A line for something that gifts bring: "Coins 450", or with what the next gift adds, "Coins 450 ^ 150".
class BeautyTouchRewardLine : public Sprite {
public:
    BeautyTouchRewardLine(const std::string& label, const std::string& value, const std::string& increment);

    void showUp(bool show) { next_->setVisible(show); }

private:
    const Ref<Sprite> next_ = make<Sprite>();
};
