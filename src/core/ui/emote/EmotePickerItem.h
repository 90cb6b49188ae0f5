#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>

class EmoteBitmap;

// A face that the player can choose. A long press shows its name, and a tap hands out its code.
class EmotePickerItem : public Sprite, public IClickable, public ILongPressTip {
public:
    EmotePickerItem(const std::string& code, const Callback<void(const std::string&)>& addEmote);

    void play();
    void stop();

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<EmoteBitmap> emoteBitmap_;
    const Callback<void(const std::string&)> addEmoteCallBack_;
};
