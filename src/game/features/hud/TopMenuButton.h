#pragma once
#include "core/ui/core/Button.h"

#include <vector>

class Effect;
class TopFunctionButton;

// The handle of the board at the top right. It hangs from the upper edge of the screen and bears the two functions that
// are wanted most. A tap or a pull on it brings the board down.
class TopMenuButton : public Button {
public:
    static constexpr int HIDDEN = 30; // so much of the handle lies above the screen while the board is up

    TopMenuButton();

    // The size of the picture, without the functions and the reach.
    double width() const override { return skinWidth_; }
    double height() const override;
    void showArrow();         // shows a moving arrow: there is more
    void pointArrow(bool up); // up while the board is down
    void setShortcuts(const std::vector<Ref<TopFunctionButton>>& buttons);

    void onClick() override;

private:
    const double skinWidth_;
    const double skinHeight_;
    const Ref<Sprite> shortcuts_ = make<Sprite>();
    Ref<Effect> arrow_;
};
