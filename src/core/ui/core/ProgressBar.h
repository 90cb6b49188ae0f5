#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/img/SkinBitmap.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// A bar with a background and, if wanted, the text "value/maximum". The style names its pictures "bg" and "bar".
class ProgressBar : public Sprite, public ILongPressTip {
public:
    // With `effect` the bar grows slowly and glows for a while.
    explicit ProgressBar(const std::string& styleName, bool withText = true, int fontSize = 24, bool effect = false);

    // A value above 0 always shows at least a little of the bar. A maximum of 0 changes nothing.
    void setData(double value, double max);
    void setDataInstant(double value, double max); // without growing; the text may show more than the maximum

    Callback<void()> overCallBack; // a long press begins
    Callback<void()> outCallBack;  // the long press ends

    void showLongPressTip() override { overCallBack(); }
    void hideLongPressTip() override { outCallBack(); }

private:
    void showText(double value, double max);
    void flash(int now);

    const Ref<SkinBitmap> background_ = make<SkinBitmap>();
    const Ref<SkinBitmap> bar_ = make<SkinBitmap>();
    Ref<BaseTextField> text_;
    int width_; // width of the full bar
    const bool showEffect_;
    int flashSteps_ = 0; // steps that the glow has taken
    int lastFlash_ = 0;
};
