#pragma once
#include "core/config/QualityColors.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// A number that flashes green when it rises and red when it falls.
class FlickerNumberText : public Sprite {
public:
    FlickerNumberText();

    void setStyleName(const std::string& name); // the place and the colour
    void setFontSize(int size);
    uint32_t textColor() const { return textColor_; }
    void setTextColor(uint32_t colour);

    void flickerNum(double value); // the first value does not flash
    int num() const { return numValue_; }
    void setNum(int value) { numValue_ = value; } // the next value is compared with this one; the text stays
    const std::string& displayText() const { return displayText_; }
    virtual void setDisplayText(const std::string& text);
    void showText(const std::string& text); // shows this text until the number changes
    void clear();                           // shows 0, and the next value does not flash

protected:
    const Ref<BaseTextField> textBox;

private:
    void flash(int now);
    void endFlash();

    std::string displayText_ = "0";
    uint32_t textColor_ = QualityColors::WHITE;
    uint32_t flashColor_ = 0;
    int numValue_ = 0;
    bool flicker_ = false; // a value has been shown
    int steps_ = 0;        // steps that the running flash has taken
    double stepTime_ = 0;
};
