#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Tween.h"

class LoadImage;
class SkinBitmap;
class TypewriterText;
struct StoryStepData;

// The words of a speaker, which appear letter by letter, with a portrait in a lower corner of the screen. The first tap
// shows the whole text, the second one leads on.
class StorySpeakerBox : public Sprite, public IMouseBlocker, public IClickable, public ITalkAnswer {
public:
    StorySpeakerBox();

    Callback<void()> tapped; // a tap after the whole text has been shown

    void showInfo(const StoryStepData& step);
    void clear(); // also leaves the display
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
