#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <string>

class InputBox;
class SkinBitmap;

// Asks for the name of a new guild, on a band above the list of guilds. Every answer closes it, and so does a tap above
// or below the band.
class GuildCreatePopup : public Sprite, public IMouseBlocker, public IClickable {
public:
    GuildCreatePopup();

    void show(Sprite& window);
    void close(); // the name is forgotten, too

    Callback<void(const std::string& name)> confirmCallBack; // as it was typed; it may be empty

    void onClick() override;

private:
    void onSure();

    const Ref<Sprite> layout_ = make<Sprite>(); // the band
    const Ref<SkinBitmap> background_;
    const Ref<InputBox> input_;
};
