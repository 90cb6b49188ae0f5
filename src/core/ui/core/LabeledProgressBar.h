#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// A thin bar on black with the text " value/maximum". Held, it shows its label as well.
class LabeledProgressBar : public Sprite, public ILongPressTip {
public:
    LabeledProgressBar();

    // The style names its picture "icon", the language key of its label "title", and "point", a mark at its end.
    void setStyleName(const std::string& name);
    void setLabel(const std::string& label) { labelText = label; }

    // The first values after the start or `clear` show at once, later ones slowly. With `animate` a smaller value fills
    // the bar from empty again, as after a new level.
    void updateValues(int cur, int max, bool animate = false);
    void clear();

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<Shape> bg = make<Shape>();
    const Ref<Bitmap> bar = make<Bitmap>();
    Ref<Bitmap> point;
    const Ref<BaseTextField> text;
    std::string labelText;
    int w = 86;
    int lastcur = 0;
    bool isFrist = true;
};
