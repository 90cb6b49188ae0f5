#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/hud/ButtonGlow.h"
#include "game/features/hud/TopFunctionButtonData.h"
#include "runtime/display/Sprite.h"

class SkinBitmap;

// A button of the HUD that opens a feature. It glows while the feature has something new. A tap sends TOPFUNC_BUTTON
// with the button's id.
class TopFunctionButton : public Sprite, public IClickable, public IDragScrollSurface, public IDisposable {
public:
    static constexpr double SIZE = 88; // of a button whose picture has not been loaded

    TopFunctionButton();

    int id() const { return data_ ? data_->id : -1; }
    // Shows a function; nullptr empties the button. A record that has changed is to be set again.
    void setData(const Ref<TopFunctionButtonData>& data);
    void stopGlow() { glow_.show(false); }

    Callback<void()> btnClickHandler; // called after each tap

    // The size of the picture, without the glow.
    double width() const override;
    double height() const override;
    void onClick() override;
    void destroy() override { stopGlow(); }

private:
    Ref<TopFunctionButtonData> data_;
    const Ref<SkinBitmap> image_;
    ButtonGlow glow_;
};
