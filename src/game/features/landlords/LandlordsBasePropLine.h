#pragma once
#include "game/widgets/PriceQuestion.h"
#include "runtime/display/Sprite.h"

class BaseTextField;

// One line of what the player has left for today. When nothing is left and gold buys one more, a link offers it.
class LandlordsBasePropLine : public Sprite {
public:
    // `baseProp` is what the link buys, one of LandlordConstants. Both keys are those of texts.
    explicit LandlordsBasePropLine(const std::string& textKey, int baseProp = 0, const std::string& questionKey = "");

    void setValues(const Value::List& values); // for {0}, {1} ... of the text; the first one is what is left

private:
    Offer another(int baseProp, const std::string& questionKey) const;

    const std::string textKey_;
    const Ref<BaseTextField> content_;
    Ref<BaseTextField> buy_;
};
