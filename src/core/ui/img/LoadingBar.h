#pragma once
#include "core/ui/img/SkinBitmap.h"
#include "runtime/display/Sprite.h"

class BaseTextField;

// How far a picture has arrived, and how large its file is.
class LoadingBar : public Sprite {
public:
    LoadingBar();
    void setProgress(double fraction, double totalBytes = 0); // 0 bytes: the size is not known
    void clear();                                             // takes the bar off the display

private:
    const Ref<SkinBitmap> barBg_ = make<SkinBitmap>("battle_f_bar");
    const Ref<SkinBitmap> bar_ = make<SkinBitmap>("battle_f_hp");
    const Ref<BaseTextField> totalText_;
};
