#pragma once
#include "core/ui/core/Button.h"

#include <vector>

class Effect;
class TopFunctionButton;

// The handle of the board at the top right. It hangs from the screen's upper edge, bears the two functions that are
// wanted most, and a tap or a pull brings the board down.
class TopMenuButton : public Button {
public:
    static constexpr int HIDDEN = 30; // so much of it lies above the edge while the board is up

    TopMenuButton();

    // Those of its picture, whatever else it bears.
    double width() const override { return skinWidth_; }
    double height() const override;
    void showArrow();         // moving: there is more
    void pointArrow(bool up); // while the board is down
    void setShortcuts(const std::vector<Ref<TopFunctionButton>>& buttons);

    void onClick() override;

private:
    const double skinWidth_;
    const double skinHeight_;
    const Ref<Sprite> shortcuts_ = make<Sprite>();
    Ref<Effect> arrow_;
};
