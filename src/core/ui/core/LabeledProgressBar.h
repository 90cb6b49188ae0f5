#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// A thin bar on black with the text " value/maximum". A long press shows its label as well.
class LabeledProgressBar : public Sprite, public ILongPressTip {
public:
    LabeledProgressBar();

    // The style names its picture "icon", the language key of its label "title", and "point", a mark at its end. With
    // align="center" the values stand in the middle; without a height there is no black ground.
    void setStyleName(const std::string& name);
    void setLabel(const std::string& label) { label_ = label; }

    // The first values after the start or `clear` show at once, later ones slowly. With `animate` a smaller value fills
    // the bar from empty again, as after a new level.
    void updateValues(int cur, int max, bool animate = false);
    void clear();

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<Shape> bg_ = make<Shape>();
    const Ref<Bitmap> bar_ = make<Bitmap>();
    Ref<Bitmap> point_;
    const Ref<BaseTextField> text_;
    std::string label_;
    int width_ = 86;
    bool isCentred_ = false;
    int lastValue_ = 0;
    bool isFirst_ = true;
};
