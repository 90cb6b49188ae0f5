#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/hud/ButtonGlow.h"
#include "game/features/hud/TopFunctionButtonData.h"
#include "runtime/display/Sprite.h"

class SkinBitmap;

// A button of the HUD that opens a feature, glowing while that has something new. A tap sends TOPFUNC_BUTTON with its
// id.
class TopFunctionButton : public Sprite, public IClickable, public IDragScrollSurface, public IDisposable {
public:
    static constexpr double SIZE = 88; // until there is a picture

    TopFunctionButton();

    int id() const { return data_ ? data_->id : -1; }
    void setData(const Ref<TopFunctionButtonData>& data); // nothing leaves it empty; the same again shows its changes
    void stopGlow() { glow_.show(false); }

    Callback<void()> btnClickHandler; // after each tap

    // Those of its picture, however wide it glows.
    double width() const override;
    double height() const override;
    void onClick() override;
    void destroy() override { stopGlow(); }

private:
    Ref<TopFunctionButtonData> data_;
    const Ref<SkinBitmap> image_;
    ButtonGlow glow_;
};
