#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/hud/ButtonGlow.h"

#include <string>

class BaseTextField;
class SkinBitmap;

// The button of the HUD that counts down to the next time reward, and glows when that can be claimed.
class TimeAwardTopButton : public Sprite, public IClickable, public IDisposable {
public:
    TimeAwardTopButton();

    void setCaption(const std::string& text, uint32_t colour);
    void showGlow(bool on) { glow_.show(on); }

    // The size of the picture and its caption, without the glow.
    double width() const override;
    double height() const override { return 110; }
    void onClick() override;
    void destroy() override { showGlow(false); }

private:
    const Ref<SkinBitmap> image_;
    const Ref<BaseTextField> caption_;
    ButtonGlow glow_;
};
