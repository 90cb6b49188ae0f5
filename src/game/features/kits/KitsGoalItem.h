#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/hud/ButtonGlow.h"

// The button of the HUD that leads to the bonus bags. It glows when the newest bag can be claimed.
class KitsGoalItem : public Sprite, public IClickable, public IDisposable {
public:
    KitsGoalItem();

    void showStatus(int status); // KitsStatus of the newest bag; an unknown one changes nothing

    double width() const override { return SIZE; }
    double height() const override { return SIZE; }
    void onClick() override;
    void destroy() override { glow_.show(false); }

private:
    static constexpr double SIZE = 88;

    ButtonGlow glow_;
};
