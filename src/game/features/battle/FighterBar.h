#pragma once
#include "core/ui/img/SkinBitmap.h"
#include "runtime/display/Sprite.h"

#include <string>

// The bar of a fighter's health or morale. What is lost stays visible for a moment, in a pale colour.
class FighterBar : public Sprite {
public:
    explicit FighterBar(const std::string& styleName); // the style names the pictures "bg" and "bar"

    void setValue(double value, double most); // above 0, some of the bar can always be seen

private:
    const Ref<SkinBitmap> bar_ = make<SkinBitmap>();
    const Ref<Shape> lost_ = make<Shape>();
    double room_ = 0; // of the full bar
};
