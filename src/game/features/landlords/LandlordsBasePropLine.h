#pragma once
#include "runtime/base/Value.h"
#include "runtime/display/Sprite.h"

class BaseTextField;

// One line of what the player has left for today. Where there can be more for gold, a link offers it at 0.
class LandlordsBasePropLine : public Sprite {
public:
    // `baseProp` is one of LandlordConstants, and the question is a text, too.
    explicit LandlordsBasePropLine(const std::string& textKey, int baseProp = 0, const std::string& questionKey = "");

    void setValues(const Value::List& values); // for {0}, {1} ...; the first one is what is left

private:
    const std::string textKey_;
    const Ref<BaseTextField> content_;
    Ref<BaseTextField> buy_;
};
