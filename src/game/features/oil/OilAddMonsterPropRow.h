#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// A property of the chosen piece: its value now, and after oiling.
class OilAddMonsterPropRow : public Sprite {
public:
    OilAddMonsterPropRow(const std::string& name, const std::string& value);

    void setNextValue(const std::string& value);

private:
    Ref<BaseTextField> addValue(const std::string& styleName);

    const Ref<BaseTextField> next_;
};
