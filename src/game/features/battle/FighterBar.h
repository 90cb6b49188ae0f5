#pragma once
#include "core/ui/img/SkinBitmap.h"
#include "runtime/display/Sprite.h"

#include <string>

// The bar of a fighter's health or morale. What is lost stays pale for a moment, so that one sees how much it was.
class FighterBar : public Sprite {
public:
    explicit FighterBar(const std::string& styleName); // names its pictures "bg" and "bar"

    void setValue(double value, double most); // what is left is never quite empty to the eye

private:
    const Ref<SkinBitmap> bar_ = make<SkinBitmap>();
    const Ref<Shape> lost_ = make<Shape>();
    double room_ = 0; // of the full bar
};
