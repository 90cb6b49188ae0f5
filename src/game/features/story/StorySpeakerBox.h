#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Tween.h"

class LoadImage;
class SkinBitmap;
class TypewriterText;
struct StoryStepData;

// What somebody says, letter by letter, with his portrait in a lower corner of the window. The first tap shows all of
// it, the second leads on.
class StorySpeakerBox : public Sprite, public IMouseBlocker, public IClickable {
public:
    StorySpeakerBox();

    Callback<void()> tapped; // all has been said

    void showInfo(const StoryStepData& step);
    void clear(); // leaves the display
    void onClick() override;

private:
    void onPortrait();
    void layout();

    const Ref<SkinBitmap> bg_;
    const double boxWidth_;
    const Ref<LoadImage> portrait_;
    const Ref<TypewriterText> name_;
    const Ref<TypewriterText> desc_;
    const Ref<SkinBitmap> next_;
    Tween bob_;
    int dir_ = 0;
};
